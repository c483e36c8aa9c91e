namespace Slipline.Game.Scoring;

/// <summary>Updates the label of close passes.</summary>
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
