/*
 * Fades a layer of the HUD out after a hard crash of the player's car and back in later. Update
 * follows the current car and counts down _secondsLeft, which OnCrash sets; the layer's alpha then
 * moves towards 0 or 1. SetDependencies must run before the first Update.
 */
using Slipline.Engine.Entities;
using Slipline.Engine.Ui;
using Slipline.Game.Ecs;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Screens;

/// <summary>Keeps a part of the HUD off the picture of a crash.</summary>
internal sealed class HiddenDuringCrash : UiComponent, IUpdate
{
    private const float SecondsHidden = 1.6f;
    private const float SecondsOut = 0.08f;
    private const float SecondsIn = 0.35f;

    private Group<GameEntity> _players = null!;
    private ICarController? _car;
    private float _secondsLeft;

    public required CanvasGroup Group { get; init; }

    public static CanvasGroup Layer(params ReadOnlySpan<UiComponent?> parts)
    {
        var layer = Parts.Layers(parts).Filling();
        layer.SceneObject.Add(new HiddenDuringCrash { Group = layer });
        return layer;
    }

    public void SetDependencies(GameContext game) =>
        _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController));

    public void Update()
    {
        Watch(_players.First?.CarController);
        _secondsLeft -= Host.Clock.DeltaTime;
        var (target, seconds) = _secondsLeft > 0 ? (0, SecondsOut) : (1, SecondsIn);
        // The wait runs on game time but the fade on unscaled time, so slow motion prolongs only
        // the wait.
        Group.Alpha = Smoothing.MoveTowards(Group.Alpha, target, Host.Clock.UnscaledDeltaTime / seconds);
    }

    protected override void OnDisabled()
    {
        // Lets go of the car's event, and leaves the layer visible for the next time it is
        // enabled.
        Watch(null);
        (_secondsLeft, Group.Alpha) = (0, 1);
    }

    private void Watch(ICarController? car)
    {
        if (_car == car)
            return;
        _car?.Crashed -= OnCrash;
        _car = car;
        _car?.Crashed += OnCrash;
    }

    private void OnCrash(Crash crash)
    {
        // A further crash restarts the 1.6 seconds and does not add to them.
        if (crash.Severity >= Crash.Notable)
            _secondsLeft = SecondsHidden;
    }
}
