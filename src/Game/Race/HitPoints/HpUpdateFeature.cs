namespace Slipline.Game.Race;

/// <summary>Flags cars whose hit points run out, and shows the damage on them.</summary>
public sealed class HpUpdateFeature : Feature
{
    public HpUpdateFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<NotifyAboutHpBellowZeroSystem>();
        Add<CleanupHpBellowZeroProcessSystem>();
        Add<ShowCarConditionSystem>();
    }
}
