namespace Slipline.Game.Race;

/// <summary>Tells when hit points run out, and shows on the cars how many are left.</summary>
public sealed class HpUpdateFeature : Feature
{
    public HpUpdateFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<NotifyAboutHpBellowZeroSystem>();
        Add<CleanupHpBellowZeroProcessSystem>();
        Add<ShowCarSmokeSystem>();
    }
}
