/*
 * Counts how long the player holds the throttle while the car stands nearly still, and fades the
 * hint in once the count reaches the limit. Each update lets Watch adjust _stuckFor, then moves
 * the alpha one step towards shown or hidden. The count uses DeltaTime, the fade
 * UnscaledDeltaTime. The variant for the gearbox is chosen in OnEnabled, so SetDependencies has to
 * run before that.
 */
using Slipline.Engine.Entities;
using Slipline.Engine.Ui;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Driving;

/// <summary>Shows the key for reversing when the player accelerates but the car does not move, until it moves again.</summary>
public sealed class ReverseHint : Component, IUpdate
{
    /// <summary>
    /// From 3 to 6 km/h the count is neither raised nor cleared, so small changes of speed around
    /// one limit do not make the hint flicker.
    /// </summary>
    private const float StuckBelowKmh = 3;
    private const float FreeAboveKmh = 6;
    private const float SecondsUntilShown = 1.2f;
    private const float FadeSeconds = 0.25f;

    private ICarMobileInputReader _input = null!;
    private IPlayerManualGearboxService _gearbox = null!;
    private Group<GameEntity> _players = null!;
    private Group<MetaEntity> _countdowns = null!;
    private float _stuckFor;

    public required CanvasGroup Group { get; init; }
    public required SceneObject ForAutomatic { get; init; }
    public required SceneObject ForManual { get; init; }

    public void SetDependencies(ICarMobileInputReader input, IPlayerManualGearboxService gearbox, GameContext game, MetaContext meta)
    {
        _input = input;
        _gearbox = gearbox;
        _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController));
        _countdowns = meta.GetGroup(MetaMatcher.Countdown);
    }

    public void Update()
    {
        foreach (var player in _players)
            Watch(player.CarController);
        // Touch input hides the hint but does not stop the count.
        var isShown = _stuckFor >= SecondsUntilShown && !Host.Input.IsByTouch;
        Group.Alpha = Smoothing.MoveTowards(Group.Alpha, isShown ? 1 : 0, Host.Clock.UnscaledDeltaTime / FadeSeconds);
    }

    // The pause deactivates the HUD, and the gearbox setting may change meanwhile.
    protected override void OnEnabled()
    {
        // Cleared together with the alpha, so that a hint from before the pause does not carry
        // over.
        _stuckFor = 0;
        Group.Alpha = 0;
        var isManual = _gearbox.GetSavedGearboxType() == GearboxType.Manual;
        ForAutomatic.SetActive(!isManual);
        ForManual.SetActive(isManual);
    }

    private void Watch(ICarController car)
    {
        // A countdown, moving backward or more than 6 km/h clears the count, while releasing the
        // throttle just halts it. Throttle for 0.8 s, a break and another 0.5 s add up to 1.3 s,
        // enough to show the hint.
        if (_countdowns.Count > 0 || car.Direction == CarMovementDirection.Backward || car.SpeedKmh > FreeAboveKmh)
            _stuckFor = 0;
        else if (car.SpeedKmh < StuckBelowKmh && _input is { ThrottleInput: > 0.5f, BrakeInput: 0, HandbrakeInput: 0 })
            _stuckFor += Host.Clock.DeltaTime;
    }
}
