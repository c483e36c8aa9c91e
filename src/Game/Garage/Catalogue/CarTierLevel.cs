namespace Slipline.Game.Garage;

/// <summary>A car's class. There is no class B.</summary>
public enum CarTierLevel
{
    Level1 = 0,
    Level2 = 1,
    Level3 = 2,
    Level4 = 3,
}

public static class CarTierLevelExtensions
{
    public static string ToFormattedString(this CarTierLevel level) =>
        level switch
        {
            CarTierLevel.Level1 => "E",
            CarTierLevel.Level2 => "D",
            CarTierLevel.Level3 => "C",
            CarTierLevel.Level4 => "A",
            _ => "C1",
        };
}

/// <summary>The cars that the store shows: one class, or all.</summary>
public readonly record struct CarTierLevelFilter(bool HasTierLevel, CarTierLevel TierLevel)
{
    public bool ShowsAllTiers => !HasTierLevel;

    public static CarTierLevelFilter CreateAllTiers() => default;

    public static CarTierLevelFilter CreateOnlyTier(CarTierLevel level) => new(true, level);

    public bool Includes(CarTierLevel level) => ShowsAllTiers || level == TierLevel;
}
