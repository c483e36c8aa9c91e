using Slipline.Engine.Entities;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Presentation;

/// <summary>Shows a wreck and the result from outside, and returns to the driver's seat after a repair.</summary>
public sealed class LeaveSeatSystem(GameContext game, IFullScreenUIService ui, IGameCameraService camera) : IExecuteSystem
{
    private readonly Group<GameEntity> _wrecks = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.HpBelowZero));

    public void Execute() => camera.LeaveSeat(_wrecks.Count > 0 || ui.ShowsResult());
}
