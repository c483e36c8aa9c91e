namespace Slipline.Game.Race;

/// <summary>Removes the revive callback at the end of its frame.</summary>
public sealed class ReviveFeature : Feature
{
    public ReviveFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<CleanupReviveCallbackSystem>();
    }
}
