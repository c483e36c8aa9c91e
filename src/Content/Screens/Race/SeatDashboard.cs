using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>Shrinks the round instrument to one line in the driver's seat, where the car's own dials show speed and revs.</summary>
internal sealed class SeatDashboard : SeatLayout
{
    /// <summary>Leaves more of a rival to see that drives beside the player.</summary>
    private const float GaugeScale = 0.88f;

    /// <summary>A part of the instrument with its place in the line, from the middle of the instrument.</summary>
    public sealed record Reading(RectTransform Part, Vector2 PlaceInLine, float ScaleInLine)
    {
        public Vector2 PlaceOnGauge { get; } = Part.AnchoredPosition;
    }

    public required SceneObject Gauge { get; init; }
    public required SceneObject Plate { get; init; }
    public required IReadOnlyList<Reading> Readings { get; init; }

    protected override void Arrange(bool isInSeat)
    {
        Transform.LocalScale = new Vector3(isInSeat ? 1 : GaugeScale);
        Gauge.SetActive(!isInSeat);
        Plate.SetActive(isInSeat);
        foreach (var reading in Readings)
        {
            reading.Part.AnchoredPosition = isInSeat ? reading.PlaceInLine : reading.PlaceOnGauge;
            reading.Part.LocalScale = new Vector3(isInSeat ? reading.ScaleInLine : 1);
        }
    }
}
