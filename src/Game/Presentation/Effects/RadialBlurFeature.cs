using Slipline.Engine.Entities;

namespace Slipline.Game.Presentation;

/// <summary>Updates the radial blur with the player's speed.</summary>
public sealed class RadialBlurFeature : Feature
{
    public RadialBlurFeature(ISystemFactory systems)
        : base(systems) => Add<ApplyRadialBlurFromPlayerSpeedSystem>();
}

/// <summary>Without throttle the blur is half as strong. It is reset when the race ends.</summary>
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
