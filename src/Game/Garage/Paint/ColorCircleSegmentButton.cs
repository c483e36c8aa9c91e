using Slipline.Engine.Ui;

namespace Slipline.Game.Garage;

/// <summary>Shows a body part's colour on the button that selects the part.</summary>
public sealed class ColorCircleSegmentButton : Component
{
    public required IReadOnlyList<Image> Images { get; init; }

    public void UpdateColor(Color color)
    {
        foreach (var image in Images)
            image.Color = color;
    }
}
