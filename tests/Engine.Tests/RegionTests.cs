using System.Globalization;

namespace Slipline.Engine.Tests;

/// <summary>Runs alone, since .NET remembers one region for the whole process.</summary>
[Collection(nameof(RegionTests))]
[CollectionDefinition(nameof(RegionTests), DisableParallelization = true)]
public class RegionTests
{
    [Fact]
    public void The_players_region_survives_the_culture_in_which_the_game_writes_numbers()
    {
        // As on a system with LANG=en_GB.UTF-8. On Windows, the region is a setting of its own.
        CultureInfo.CurrentCulture = new CultureInfo("en-GB");
        CultureInfo.CurrentCulture.ClearCachedData();
        var region = RegionInfo.CurrentRegion.Name;
        CultureInfo.CurrentCulture.ClearCachedData();

        Assert.Equal(region, new GameHost().Region.Name);
        Assert.Equal("1.5", $"{1.5f}");
    }
}
