namespace Slipline.Content.Maps;

/// <summary>
/// The evenly spaced places at which the road's cross-section is set: close enough for bends and crests to feel round
/// under the wheels, and as long as a dash of the lane lines.
/// </summary>
internal sealed class RoadStations
{
    /// <summary>Stations of one drawn piece of road. The loop has a whole number of pieces.</summary>
    public const int PerPiece = 24;

    private const float WantedStep = 5;

    public RoadStations(float roadLength)
    {
        Count = Math.Max(1, (int)MathF.Round(roadLength / WantedStep / PerPiece)) * PerPiece;
        Step = roadLength / Count;
    }

    public int Count { get; }
    public float Step { get; }

    public float this[int station] => station * Step;

    /// <summary>The station nearest to a distance.</summary>
    public int At(float distance) => (int)MathF.Round(distance / Step);
}
