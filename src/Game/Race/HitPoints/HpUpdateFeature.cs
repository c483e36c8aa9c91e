namespace Slipline.Game.Race;

/// <summary>Tells when hit points run out.</summary>
public sealed class HpUpdateFeature : Feature
{
    public HpUpdateFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<NotifyAboutHpBellowZeroSystem>();
        Add<CleanupHpBellowZeroProcessSystem>();
    }
}
