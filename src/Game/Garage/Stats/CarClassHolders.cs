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

/// <summary>The badge of the class and the points, or one of the two where a screen has no room for the other.</summary>
public sealed record ImageCarClassHolder(ICarTierHolder? Badge, Label? PerformancePointsLabel) : ICarClassHolder
{
    public void SetClass(CarTierLevel tierLevel, int performancePoints)
    {
        Badge?.SetTier(tierLevel);
        PerformancePointsLabel?.Text = performancePoints.ToString(CultureInfo.InvariantCulture);
    }
}

public readonly record struct CarTierColor(CarTierLevel Tier, Color Color);

/// <summary>The letter of the class on a plate in its colour. The first colour stands in for those that are missing.</summary>
public sealed record PaintableCarTierHolder(Image CarTierImage, Label CarTierLabel, IReadOnlyList<CarTierColor> CarTierColors)
    : ICarTierHolder
{
    public void SetTier(CarTierLevel tierLevel)
    {
        CarTierImage.Color = CarTierColors.FirstOrDefault(entry => entry.Tier == tierLevel, CarTierColors[0]).Color;
        CarTierLabel.Text = tierLevel.ToFormattedString();
    }
}
