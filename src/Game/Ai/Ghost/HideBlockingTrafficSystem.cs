using Slipline.Engine.Drawing;
using Slipline.Engine.Entities;

namespace Slipline.Game.Ai;

/// <summary>
/// Hides a traffic vehicle that encloses the camera or hides the player's car from it, such as a lorry behind the player after a
/// crash. Half faded it would still fill the screen.
/// </summary>
public sealed class HideBlockingTrafficSystem(GameContext game, DrawingWorld drawing) : IExecuteSystem
{
    /// <summary>Metres from the camera to the player while it follows the drive, and to the middle of the longest vehicle in between.</summary>
    private const float Reach = 14;

    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.View));
    private readonly Group<GameEntity> _traffic = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.View, GameMatcher.Size3D)
    );

    public void Execute()
    {
        if (_players.First is not { } player)
            return;
        var eye = drawing.Viewpoint.Position;
        var followsPlayer = IsNear(eye, player) && !LineOfSight.IsInside(eye, player);
        foreach (var vehicle in _traffic)
        {
            var visibility = vehicle.View.SceneObject.Require<CarVisibility>();
            if (followsPlayer && IsNear(eye, vehicle) && LineOfSight.Blocks(eye, player, vehicle, visibility.IsHidden))
                visibility.Hide();
            else if (visibility.IsHidden)
                visibility.Show();
        }
    }

    private static bool IsNear(Vector3 eye, GameEntity car) =>
        Vector3.DistanceSquared(eye, car.View.SceneObject.Transform.Position) < Reach * Reach;
}
