using Slipline.Engine.Drawing;

namespace Slipline.Game.Vehicle;

/// <summary>Steam and smoke from the engine of a damaged car, without an effect on its driving.</summary>
public sealed class CarSmoke : Component
{
    // Shares of the remaining hit points.
    private const float SteamsBelow = 0.5f;
    private const float SmokesBelow = 0.28f;

    /// <summary>Smoke of a wreck, relative to that just before the last hit.</summary>
    private const float WreckedRate = 9;

    public required ParticleEmitter Steam { get; init; }
    public required ParticleEmitter Smoke { get; init; }

    /// <param name="health">Share of the hit points that is left.</param>
    public void Show(float health)
    {
        Steam.RateFactor = health.RemapClamped(SteamsBelow, SmokesBelow, 0, 1);
        Smoke.RateFactor = health > 0 ? health.RemapClamped(SmokesBelow, 0, 0, 1) : WreckedRate;
    }
}
