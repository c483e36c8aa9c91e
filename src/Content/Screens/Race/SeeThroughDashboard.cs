using Slipline.Engine.Entities;
using Slipline.Engine.Ui;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>
/// Fades the round instrument while a car is behind it, but for a dark spot that keeps the speed readable on bright paint. In the driver's seat, where the car has dials of its own, only the speed and
/// the gear remain, in a small line in the corner.
/// </summary>
internal sealed class SeeThroughDashboard : SeatLayout, IUpdate
{
    private const float FadedAlpha = 0.25f;
    private const float FadeSeconds = 0.1f;

    /// <summary>The distance from the instrument, in pixels, at which a car begins to fade it.</summary>
    private const float Surroundings = 240;

    /// <summary>Cars any farther away are not seen in the corner.</summary>
    private const float MetresAway = 14;

    private Group<GameEntity> _players = null!;
    private Group<GameEntity> _others = null!;

    /// <summary>A part of the instrument with its place in the driver's seat, from the middle of the instrument.</summary>
    public sealed record Reading(RectTransform Part, Vector2 PlaceInSeat, float ScaleInSeat)
    {
        public Vector2 PlaceOnGauge { get; } = Part.AnchoredPosition;
    }

    public required CanvasGroup Gauge { get; init; }
    public required CanvasGroup Lamps { get; init; }
    public required CanvasGroup SpeedBacking { get; init; }
    public required CanvasGroup SeatPlate { get; init; }
    public required IReadOnlyList<Reading> Readings { get; init; }

    public void SetDependencies(GameContext game)
    {
        var seen = GameMatcher.AllOf(GameMatcher.WorldPosition, GameMatcher.Forward, GameMatcher.Size3D);
        _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.WorldPosition));
        _others = game.GetGroup(seen.NoneOf(GameMatcher.Player));
    }

    public void Update()
    {
        if (!Gauge.SceneObject.ActiveSelf)
            return;
        var alpha = PixelsToNearestCar().RemapClamped(0, Surroundings, FadedAlpha, 1);
        Gauge.Alpha = Smoothing.MoveTowards(Gauge.Alpha, alpha, Host.Clock.DeltaTime / FadeSeconds);
        SpeedBacking.Alpha = 1 - Gauge.Alpha;
    }

    protected override void Arrange(bool isInSeat)
    {
        Gauge.SceneObject.SetActive(!isInSeat);
        Lamps.SceneObject.SetActive(!isInSeat);
        SpeedBacking.SceneObject.SetActive(!isInSeat);
        SeatPlate.SceneObject.SetActive(isInSeat);
        foreach (var reading in Readings)
        {
            reading.Part.AnchoredPosition = isInSeat ? reading.PlaceInSeat : reading.PlaceOnGauge;
            reading.Part.LocalScale = new Vector3(isInSeat ? reading.ScaleInSeat : 1);
        }
    }

    private float PixelsToNearestCar()
    {
        var nearest = float.MaxValue;
        if (_players.First is not { } player || ActiveCamera.Instance is not { } camera)
            return nearest;
        var screen = ((RectTransform)Transform.Parent!).Size;
        var gauge = new Vector2(screen.X / 2 - HudMargin - RectTransform.Size.X, RectTransform.Size.Y - screen.Y / 2);
        foreach (var car in _others)
        {
            if (Vector3.DistanceSquared(car.WorldPosition, player.WorldPosition) > MetresAway * MetresAway)
                continue;
            var roof = car.WorldPosition + Vector3.UnitY * car.Size3D.Y;
            var seen = CarInPicture.Bounds(screen, camera, roof, car.Forward, car.Size3D);
            if (!seen.IsEmpty)
                nearest = MathF.Min(nearest, MathF.Max(gauge.X - seen.Max.X, seen.Min.Y - gauge.Y));
        }
        return nearest;
    }
}
