using Slipline.Engine.Entities;
using Slipline.Game.Presentation;

namespace Slipline.Game.Driving;

/// <summary>Requests the object visibility of the current camera mode for a new player car.</summary>
public sealed class EnableSceneObjectActivationFromCameraModeRequestSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _newPlayers = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.View, GameMatcher.ViewSpawnedCallback)
    );

    public void Execute()
    {
        foreach (var player in _newPlayers)
        foreach (var part in player.View.SceneObject.GetAllInChildren<UpdateSceneObjectActivationFromGameCameraMode>())
            part.StartListen();
    }
}
