/*
 * Connects a newly spawned player car to the camera, dashboard and HP display, and puts the car
 * back on the road after a revive. Both systems wait for a callback component, one on the player
 * and one in the lifecycle context, and do nothing without it. The traction and HP choices made in
 * PlayerCarFactory take effect here.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Entities;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline.Game.Driving;

/// <summary>Passes the spawned car to cameras, HUD and effects.</summary>
public sealed class RegisterPlayerSystem(
    GameContext game,
    IGameCameraService camera,
    ICarDashboardUIController dashboard,
    IPlayerHP_UI_Service hpUI
) : IExecuteSystem
{
    private readonly Group<GameEntity> _newPlayers = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.ViewSpawnedCallback, GameMatcher.CarController, GameMatcher.PlayerSpawnParams)
    );

    public void Execute()
    {
        foreach (var player in _newPlayers)
        {
            var car = player.CarController;
            camera.SetCameraTarget(car);
            dashboard.SetCarController(car);
            car.InitializeDriftModule(player.PlayerSpawnParams.IsDriftModeTurnedOnWhenSpawn);
            // The features that run the car controllers update the car after the steering systems.
            // An automatic update as well would break that order.
            car.DisableAutomaticUpdate();
            // Motion blur applies to the world, but not to the car and its driver.
            foreach (var part in car.Transform.SceneObject.GetAllInChildren<MeshRenderer>(includeInactive: true))
                part.MovesWithViewer = true;
            foreach (var lamp in car.Transform.SceneObject.GetAllInChildren<Lamp>(includeInactive: true))
                lamp.MovesWithViewer = true;
            // HP is optional, so the display is also told to hide for a car without it.
            hpUI.SetHpVisible(player.hasHp);
        }
    }
}

public sealed class RevivePlayerSystem(
    GameContext game,
    GameLifecycleContext lifecycle,
    IRaceMapSpawnPointService spawnPoints,
    IGameCameraService camera
) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _revives = lifecycle.GetGroup(GameLifecycleMatcher.ReviveCallback);
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController, GameMatcher.SplineTravelDistanceInLoop)
    );

    public void Execute()
    {
        // Revive callbacks are only a signal: several at once still revive each player once.
        if (_revives.Count == 0)
            return;
        foreach (var player in _players)
        {
            player.isHpBelowZero = false;
            // Cars without HP are only moved.
            if (player.hasMaxHp)
                player.ReplaceHp(player.MaxHp);
            // Uses the distance within the current loop of the road, so the car returns near where
            // it was and not at the start.
            var place = spawnPoints.CalculatePlayerSpawnPoint(player.SplineTravelDistanceInLoop);
            player.CarController.Teleport(place.position, place.rotation);
            // Marks the jump for other systems, as TeleportCarControllerSystem does. The camera is
            // reset because its target has just changed place.
            player.isRelocated = true;
            camera.ResetCamera();
        }
    }
}
