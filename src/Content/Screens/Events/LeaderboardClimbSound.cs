/*
 * Turns the view's signal for a passed place into sound. Waking subscribes, each enabling sets the
 * pitch back to 0.8, and each tick played raises it. The speaker must be set before the first
 * signal comes.
 */
using Slipline.Game.Events;
using Slipline.Game.Presentation;

namespace Slipline.Content.Screens;

/// <summary>Ticks as the player's row passes others, a little higher each time.</summary>
internal sealed class LeaderboardClimbSound : Component
{
    private const float SecondsBetweenTicks = 0.07f;
    private const float PitchStep = 0.012f;

    private RaceSpeaker _speaker = null!;
    private float _lastTickAt;
    private float _pitch;

    public required AnimatableLeaderboardView View { get; init; }

    public void SetDependencies(RaceSpeaker speaker) => _speaker = speaker;

    protected override void OnWake() => View.onPlacePassed += Tick;

    protected override void OnEnabled() => _pitch = 0.8f;

    private void Tick()
    {
        // Places passed within 0.07 s of a tick are silent and leave the pitch alone. The first
        // tick sounds at 0.812, the tenth at 0.92.
        if (Host.Clock.RealTime - _lastTickAt < SecondsBetweenTicks)
            return;

        _lastTickAt = Host.Clock.RealTime;
        _pitch += PitchStep;
        _speaker.Play(_speaker.Clips.Points, 0.35f, _pitch);
    }
}
