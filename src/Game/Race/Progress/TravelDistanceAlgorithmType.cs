namespace Slipline.Game.Race;

/// <summary>What counts as distance travelled: new road, or any way driven.</summary>
public enum TravelDistanceAlgorithmType
{
    Spline = 0,
    PositionChange = 1,
}
