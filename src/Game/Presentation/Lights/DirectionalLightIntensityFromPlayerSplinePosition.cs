using Slipline.Engine.Entities;

namespace Slipline.Game.Presentation;

/// <summary>Dims the sun while the player drives through certain ranges of the road, such as tunnels.</summary>
public sealed class DirectionalLightIntensityFromPlayerSplinePosition : Component, IUpdate
{
    private const int FramesBetweenChanges = 10;

    private GameContext _gameContext = null!;
    private ITimeService _timeService = null!;
    private Group<GameEntity>? _players;

    /// <summary>An intensity for a range in metres from the road's start. Where ranges overlap, the last one counts.</summary>
    public readonly record struct IntensityAtRange(float Intensity, Vector2 SplineRange);

    public float DefaultIntensity { get; init; } = 1;

    /// <summary>Speed of the change: the share of the remaining difference that a frame covers, per second of its length.</summary>
    public float IntensityLerp { get; init; } = 10;
    public required IReadOnlyList<IntensityAtRange> IntensitiesAtRange { get; init; }

    public void SetDependencies(GameContext gameContext, ITimeService timeService) =>
        (_gameContext, _timeService) = (gameContext, timeService);

    public void Update()
    {
        if (_timeService.FrameCount % FramesBetweenChanges != 0)
            return;
        var drawing = Host.Drawing;
        drawing.SunIntensity = float.Lerp(drawing.SunIntensity, FindTarget(), Math.Clamp(IntensityLerp * _timeService.DeltaTime, 0, 1));
    }

    protected override void OnWake() =>
        _players = _gameContext.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.SplineTravelDistanceInLoop));

    protected override void OnEnabled() => Host.Drawing.SunIntensity = DefaultIntensity;

    /// <summary>Restores the sun for the next map.</summary>
    protected override void OnDisabled() => Host.Drawing.SunIntensity = 1;

    private float FindTarget()
    {
        var target = DefaultIntensity;
        foreach (var player in _players!)
            for (var i = 0; i < IntensitiesAtRange.Count; i++)
            {
                var (intensity, range) = IntensitiesAtRange[i];
                if (range.X <= player.SplineTravelDistanceInLoop && player.SplineTravelDistanceInLoop <= range.Y)
                    target = intensity;
            }
        return target;
    }
}
