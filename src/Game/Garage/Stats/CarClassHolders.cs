using System.Globalization;
using Slipline.Engine.Ui;

namespace Slipline.Game.Garage;

/// <summary>Shows a car's class and its performance points.</summary>
public interface ICarClassHolder
{
    void SetClass(CarTierLevel tierLevel, int performancePoints);
}

/// <summary>Shows a class.</summary>
public interface ICarTierHolder
{
    void SetTier(CarTierLevel tierLevel);
}

/// <summary>Shows the class badge, the points, or both. A screen may lack either.</summary>
public sealed record ImageCarClassHolder(ICarTierHolder? Badge, Label? PerformancePointsLabel) : ICarClassHolder
{
    public void SetClass(CarTierLevel tierLevel, int performancePoints)
    {
        Badge?.SetTier(tierLevel);
        PerformancePointsLabel?.Text = performancePoints.ToString(CultureInfo.InvariantCulture);
    }
}

public readonly record struct CarTierColor(CarTierLevel Tier, Color Color);

/// <summary>Shows the letter of the class on a plate in its colour. Classes without a colour get the first one.</summary>
public sealed record PaintableCarTierHolder(Image CarTierImage, Label CarTierLabel, IReadOnlyList<CarTierColor> CarTierColors)
    : ICarTierHolder
{
    public void SetTier(CarTierLevel tierLevel)
    {
        CarTierImage.Color = CarTierColors.FirstOrDefault(entry => entry.Tier == tierLevel, CarTierColors[0]).Color;
        CarTierLabel.Text = tierLevel.ToFormattedString();
    }
}
