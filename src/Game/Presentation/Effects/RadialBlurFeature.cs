using Slipline.Engine.Entities;

namespace Slipline.Game.Presentation;

/// <summary>The rush at the edges of the picture at speed.</summary>
public sealed class RadialBlurFeature : Feature
{
    public RadialBlurFeature(ISystemFactory systems)
        : base(systems) => Add<ApplyRadialBlurFromPlayerSpeedSystem>();
}

/// <summary>Off the throttle it is half as strong. With the race it ends.</summary>
public sealed class ApplyRadialBlurFromPlayerSpeedSystem(GameContext game, IRadialBlurService blur) : IExecuteSystem, ITearDownSystem
{
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.SpeedKmh, GameMatcher.RadialBlurSpeedRangeKmh, GameMatcher.ThrottleInput)
    );

    public void Execute()
    {
        foreach (var player in _players)
            blur.SetBlurIntensity01(
                player.SpeedKmh.RemapClampedTo01(player.RadialBlurSpeedRangeKmh) * (0.5f + 0.5f * player.ThrottleInput)
            );
    }

    public void TearDown() => blur.SetBlurIntensity01(0);
}
