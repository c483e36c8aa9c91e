using Slipline.Engine;
using Slipline.Engine.Entities;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Presentation;

/// <summary>Lets smoke, flames and debris go on while the game stands still behind a wreck's repair offer or the result.</summary>
public sealed class KeepParticlesMovingSystem(GameContext game, IFullScreenUIService ui, GameHost host) : IExecuteSystem, ITearDownSystem
{
    private const float TimeScale = 0.65f;

    private readonly Group<GameEntity> _wrecks = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.HpBelowZero));

    public void Execute() => host.Drawing.MinParticleTimeScale = _wrecks.Count > 0 || ui.ShowsResult() ? TimeScale : 0;

    public void TearDown() => host.Drawing.MinParticleTimeScale = 0;
}
