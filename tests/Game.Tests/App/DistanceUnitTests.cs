/*
 * Tests how the unit for distances and speeds is chosen and written. A stored value wins over the
 * country; without one, "us" gives miles in any case of letters, and so does a region lookup that
 * throws. The length 1609.344 m is one mile, which is 5280 ft.
 */
using System.Text;
using Slipline.Game.App;
using Slipline.Game.Ui;

namespace Slipline.Game.Tests.App;

public class DistanceUnitTests
{
    [Theory]
    [InlineData("us", null, "1.00 mi, 5280 ft, 62 mph")]
    [InlineData("IE", null, "1.61 km, 1609 m, 100 kmh")]
    [InlineData(null, null, "1.00 mi, 5280 ft, 62 mph")]
    [InlineData("GB", 1, "1.61 km, 1609 m, 100 kmh")]
    [InlineData("DE", 7, "1.61 km, 1609 m, 100 kmh")]
    public async Task The_saved_unit_is_used_or_else_that_of_the_players_country(string? region, int? stored, string expected)
    {
        var country = new UserInfoService(() => region ?? throw new ArgumentException("No region is known."));
        await country.LoadAsync();
        var settings = new PreferencesSaveLoad(new Engine.Saving.ValueStore(), new DefaultJsonParser());
        if (stored is { } unit)
            settings.SetInt("sv.unt", unit);
        var units = new DistanceUnitService(settings, country, Stub.Of<ILocalizationProvider>(static (_, _) => null));

        var text = new StringBuilder();
        units.AppendFromMetersToUnitKMString(text, 1609.344f);
        units.AppendFromMetersToUnitStringShort(text.Append(", "), 1609.344f);
        units.AppendFromKilometersPerHourToUnitString(text.Append(", "), 100);
        Assert.Equal(expected, text.ToString());
        // Choosing by country must not save the choice, or a later change of country would have no
        // effect.
        Assert.Equal(stored != null, settings.HasKey("sv.unt"));
    }
}
