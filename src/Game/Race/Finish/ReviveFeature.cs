namespace Slipline.Game.Race;

/// <summary>Ends the signal of a revive.</summary>
public sealed class ReviveFeature : Feature
{
    public ReviveFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<CleanupReviveCallbackSystem>();
    }
}
