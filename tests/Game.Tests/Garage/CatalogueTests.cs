using Slipline.Game.Garage;

namespace Slipline.Game.Tests.Garage;

public class CatalogueTests
{
    [Fact]
    public void A_variant_that_names_no_first_car_has_none_and_an_unknown_one_is_the_first()
    {
        var variants = new FirstCarAbVariants(new(FirstCarHash: 4), new());

        Assert.False(variants.HasDefaultCar(1));
        Assert.Equal(4, variants.GetDefaultCarHash(2));
    }

    [Fact]
    public void A_filter_for_the_lowest_class_is_not_the_one_for_all()
    {
        var classes = Enum.GetValues<CarTierLevel>();

        Assert.Equal(
            ["E", "D", "C", "A"],
            classes.Where(default(CarTierLevelFilter).Includes).Select(static level => level.ToFormattedString())
        );
        Assert.Equal([CarTierLevel.Level1], classes.Where(CarTierLevelFilter.CreateOnlyTier(CarTierLevel.Level1).Includes));
    }
}
