namespace Slipline.Game.Scoring;

/// <summary>Shows close passes.</summary>
public sealed class CloseCallUIFeature_FixedUpdate : Feature
{
    public CloseCallUIFeature_FixedUpdate(ISystemFactory systems)
        : base(systems)
    {
        Add<ShowCloseCallSystem>();
        Add<UpdateCloseCallComboCountSystem>();
        Add<UpdateCloseCallComboDurationSystem>();
        Add<HideFailedCloseCallSystem>();
        Add<HideExpiredCloseCallSystem>();
    }
}
