using Slipline.Engine.Drawing;

namespace Slipline.Game.Vehicle;

/// <summary>Steam, smoke and at last flames from the engine of a damaged car.</summary>
public sealed class CarSmoke : Component, ICarConditionPart
{
    // Shares of the remaining hit points.
    private const float SteamsBelow = 0.5f;
    private const float SmokesBelow = 0.28f;

    /// <summary>Smoke of a wreck, relative to that just before the last hit.</summary>
    private const float WreckedRate = 9;

    public required ParticleEmitter Steam { get; init; }
    public required ParticleEmitter Smoke { get; init; }
    public required ParticleEmitter Flames { get; init; }

    public void Show(float health)
    {
        var isWreck = health <= 0;
        Steam.RateFactor = health.RemapClamped(SteamsBelow, SmokesBelow, 0, 1);
        Smoke.RateFactor = isWreck ? WreckedRate : health.RemapClamped(SmokesBelow, 0, 0, 1);
        Flames.RateFactor = isWreck ? 1 : 0;
    }
}
