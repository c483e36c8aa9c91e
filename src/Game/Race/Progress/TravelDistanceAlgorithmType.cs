namespace Slipline.Game.Race;

/// <summary>How travel distance is measured: by progress along the road, or by movement in any direction.</summary>
public enum TravelDistanceAlgorithmType
{
    Spline = 0,
    PositionChange = 1,
}
