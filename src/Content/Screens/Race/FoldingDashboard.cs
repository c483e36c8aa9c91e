using Slipline.Engine.Entities;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;

namespace Slipline.Content.Screens;

/// <summary>
/// Folds the round instrument into one line at the lower edge: in the driver's seat, where the car's own dials show speed and
/// revs, and while another car would be hidden by it.
/// </summary>
internal sealed class FoldingDashboard : SeatLayout, IUpdate
{
    /// <summary>Leaves more of the road to see.</summary>
    private const float GaugeScale = 0.88f;

    private const float FoldSeconds = 0.25f;

    /// <summary>Seconds with a car behind it, and without one, before it moves: it stays calm while cars flit by.</summary>
    private const float SecondsCovering = 0.4f,
        SecondsClear = 0.7f;

    /// <summary>Cars any farther away are not seen in the corner.</summary>
    private const float MetresAway = 14;

    private Group<GameEntity> _players = null!,
        _others = null!;
    private bool _isInSeat,
        _makesRoom;
    private float _seconds;
    private float _fold;

    /// <summary>A part of the instrument with its place in the line, from the middle of the instrument.</summary>
    public sealed record Reading(RectTransform Part, Vector2 PlaceInLine, float ScaleInLine)
    {
        public Vector2 PlaceOnGauge { get; } = Part.AnchoredPosition;
    }

    public required CanvasGroup Gauge { get; init; }
    public required CanvasGroup Plate { get; init; }
    public required IReadOnlyList<Reading> Readings { get; init; }

    /// <summary>The lower right corner of the screen that the round instrument takes.</summary>
    public required Vector2 Corner { get; init; }

    public void SetDependencies(GameContext game)
    {
        var seen = GameMatcher.AllOf(GameMatcher.WorldPosition, GameMatcher.Forward, GameMatcher.Size3D);
        _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.WorldPosition));
        _others = game.GetGroup(seen.NoneOf(GameMatcher.Player));
    }

    public void Update()
    {
        _seconds = HidesCar() == _makesRoom ? 0 : _seconds + Host.Clock.DeltaTime;
        if (_seconds > (_makesRoom ? SecondsClear : SecondsCovering))
            _makesRoom = !_makesRoom;
        var target = _isInSeat || _makesRoom ? 1 : 0;
        if (_fold != target)
            Fold(Smoothing.MoveTowards(_fold, target, Host.Clock.DeltaTime / FoldSeconds));
    }

    protected override void Arrange(bool isInSeat)
    {
        _isInSeat = isInSeat;
        _makesRoom = false;
        Fold(isInSeat ? 1 : 0);
    }

    private bool HidesCar()
    {
        if (_players.First is not { } player || ActiveCamera.Instance is not { } camera)
            return false;
        var screen = ((RectTransform)Transform.Parent!).Size;
        var corner = new Rect(new Vector2(screen.X / 2 - Corner.X, -screen.Y / 2), Corner);
        foreach (var car in _others)
        {
            if (Vector3.DistanceSquared(car.WorldPosition, player.WorldPosition) > MetresAway * MetresAway)
                continue;
            var roof = car.WorldPosition + Vector3.UnitY * car.Size3D.Y;
            if (!CarInPicture.Bounds(screen, camera, roof, car.Forward, car.Size3D).CutBy(corner).IsEmpty)
                return true;
        }
        return false;
    }

    /// <param name="share">0 for the round instrument, 1 for the line.</param>
    private void Fold(float share)
    {
        _fold = share;
        Gauge.Alpha = Math.Clamp(1 - 2 * share, 0, 1);
        Plate.Alpha = Math.Clamp(2 * share - 1, 0, 1);
        var moved = Ease.SineInOut.At(share);
        Transform.LocalScale = new Vector3(float.Lerp(GaugeScale, 1, moved));
        foreach (var reading in Readings)
        {
            reading.Part.AnchoredPosition = Vector2.Lerp(reading.PlaceOnGauge, reading.PlaceInLine, moved);
            reading.Part.LocalScale = new Vector3(float.Lerp(1, reading.ScaleInLine, moved));
        }
    }
}
