/*
 * Takes a camera flight from its creation to its end. The first system waits for the flight to
 * complete, marks the entity and gives it the time for "GO"; the second runs that time down and
 * removes the entity. Both send the same callbacks as the numbered countdown. The other systems
 * react to marks on the flight to hide and show the touch controls and to bring up the car's
 * sound.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.Driving;
using Slipline.Game.Presentation;
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>Releases the player's car when the flight has ended.</summary>
public sealed class FlyCameraCountdownProgressTimeoutSystem(
    MetaContext meta,
    IStaticDataProvider staticData,
    ICountdownCallbackFactory callbacks
) : IExecuteSystem
{
    /// <summary>
    /// Setting Completed takes the flight out of this group, so its end is announced once. A flight
    /// whose view has not yet registered its behaviour is not in the group either.
    /// </summary>
    private readonly Group<MetaEntity> _flights = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.FlyCameraCountdown, MetaMatcher.FlyCameraCountdownBehaviour).NoneOf(MetaMatcher.Completed)
    );

    public void Execute()
    {
        foreach (var flight in _flights)
        {
            // Also true when the behaviour has started without playing its timeline, as happens
            // when there is no race camera.
            if (!flight.FlyCameraCountdownBehaviour.IsCompleted())
                continue;
            flight.isCountdownFinished = flight.isCompleted = flight.isCompletedCallback = true;
            // Adding TimeLeft brings the flight into the group of the next system, which waits for
            // one countdown step.
            flight.ReplaceTimeLeft(staticData.GetFloat(StaticDataKeys.Countdown));
            callbacks.CreateCountdownFinishedCallback();
        }
    }
}

/// <summary>Starts the race's clock and distances when "GO" has faded.</summary>
public sealed class FlyCameraCountdownCompletedAnimationTimeoutSystem(
    MetaContext meta,
    ITimeService time,
    ICountdownCallbackFactory callbacks
) : IExecuteSystem
{
    private readonly Group<MetaEntity> _flights = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.FlyCameraCountdown, MetaMatcher.Completed, MetaMatcher.TimeLeft)
    );

    public void Execute()
    {
        foreach (var flight in _flights)
        {
            // Time is taken off before the test, so a flight with 0.01 s left ends in this run if
            // the frame lasts 0.016 s.
            flight.ReplaceTimeLeft(flight.TimeLeft - time.DeltaTime);
            if (flight.TimeLeft > 0)
                continue;
            flight.isDestructed = true;
            callbacks.CreateCountdownAnimationFinishedCallback();
        }
    }
}

public sealed class MakeInvisibleMobileInputHudOnFlyCameraCountdownStart(MetaContext meta, ICarMobileInputHUD controls) : IExecuteSystem
{
    /// <summary>
    /// The behaviour is not asked for here, so the controls are hidden even if the view is not
    /// there yet.
    /// </summary>
    private readonly Group<MetaEntity> _begun = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.FlyCameraCountdown, MetaMatcher.EntityCreatedCallback)
    );

    public void Execute()
    {
        if (_begun.HasEntities())
            controls.SetIsVisible(false);
    }
}

public sealed class MakeVisibleAndShowMobileInputHudOnFlyCameraCompleted(
    MetaContext meta,
    ICarMobileInputHUD controls,
    IFullScreenUIService ui
) : IExecuteSystem
{
    private const float FadeDuration = 0.2f;

    private readonly Group<MetaEntity> _completed = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.FlyCameraCountdown, MetaMatcher.CompletedCallback)
    );

    public void Execute()
    {
        if (!_completed.HasEntities())
            return;
        controls.SetIsVisible(true);
        // The flight may end while a pause is easing the time scale to 0.
        if (ui.IsShown<GameScreen>())
            controls.ShowWithFadeAsync(FadeDuration).Forget();
    }
}

/// <summary>
/// Covers a flight cut short by a win or a loss, which gets no CompletedCallback and would leave
/// the controls hidden. After a normal end it only sets the same value again.
/// </summary>
public sealed class MakeVisibleMobileInputHudOnFlyCameraCountdownDestruct(MetaContext meta, ICarMobileInputHUD controls) : ICleanupSystem
{
    private readonly Group<MetaEntity> _ending = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.FlyCameraCountdown, MetaMatcher.Destructed));

    public void Cleanup()
    {
        if (_ending.HasEntities())
            controls.SetIsVisible(true);
    }
}

public sealed class ReactivateCarSoundOnFlyCameraCountdownStart(MetaContext meta, ICarSoundService carSound) : IExecuteSystem
{
    /// <summary>
    /// The behaviour is part of the matcher because the length of the flight, passed on with the
    /// volume, is read from it.
    /// </summary>
    private readonly Group<MetaEntity> _begun = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.FlyCameraCountdown, MetaMatcher.FlyCameraCountdownBehaviour, MetaMatcher.EntityCreatedCallback)
    );

    public void Execute()
    {
        foreach (var flight in _begun)
            carSound.SetVolume01Async(1, flight.FlyCameraCountdownBehaviour.GetTotalAnimationDuration()).Forget();
    }
}
