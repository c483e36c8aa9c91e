/*
 * Looks up the region code in a fixed set of countries once, during loading. Until then, and if
 * the region cannot be read, miles are assumed.
 */
using Slipline.Engine;

namespace Slipline.Game.App;

public interface IUserCountrySpeedUnitsInfo
{
    bool IsCountryWithMph { get; }
}

/// <summary>Whether the player's region uses miles per hour.</summary>
public sealed class UserInfoService(Func<string> regionCode) : IFirstPassLoader, IUserCountrySpeedUnitsInfo
{
    private static readonly HashSet<string> MphCountries = ["US", "GB", "LR", "MM"];

    /// <summary>
    /// The region is read only when LoadAsync calls the function, not during construction.
    /// </summary>
    public UserInfoService(GameHost host)
        : this(() => host.Region.TwoLetterISORegionName) { }

    public bool IsCountryWithMph { get; private set; } = true;
    public int LoadPriority => -505;

    public Task LoadAsync()
    {
        try
        {
            // Upper case makes the match independent of the code's case: "gb" counts as "GB".
            IsCountryWithMph = MphCountries.Contains(regionCode().ToUpperInvariant());
        }
        catch
        {
            IsCountryWithMph = true;
        }
        return Task.CompletedTask;
    }
}
