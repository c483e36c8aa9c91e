namespace Slipline.Content.Maps;

/// <summary>
/// Evenly spaced distances at which the road's cross-section is set. The step is short enough for smooth bends and crests,
/// and as long as a dash of the lane lines.
/// </summary>
internal sealed class RoadStations
{
    /// <summary>Stations in one drawn piece of road. The loop has a whole number of pieces.</summary>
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
