using Slipline.Game.Vehicle;

namespace Slipline.Content.Cars;

/// <summary>
/// How a car holds the road: what a mechanic could change. Its weight, torque, brakes and top speed are on its card, since
/// the player can improve them.
/// </summary>
public sealed record CarSetup
{
    public required WheelType Drive { get; init; }

    /// <summary>How often each gear multiplies the torque; there is no axle ratio on top. The first one decides how a car gets away.</summary>
    public required float[] Gears { get; init; }

    public float IdleRpm { get; init; } = 900;

    /// <summary>All cars share one rev counter, whose red end every engine has to reach.</summary>
    public required float MaxRpm { get; init; }

    public float BestRpm => 0.72f * MaxRpm;

    /// <summary>First gear turns faster than the others by the idle revs, and must not run into the limiter before it shifts.</summary>
    public float ShiftRpm => MaxRpm - IdleRpm;

    public float ShiftDelay { get; init; } = 0.15f;

    /// <summary>What it sounds like.</summary>
    public EngineCharacter Engine { get; init; } = EngineCharacter.Four;

    /// <summary>How often in a second the car would bob on its springs, and how soon that ends (1 at once).</summary>
    public float SpringRate { get; init; } = 2;
    public float Damping { get; init; } = 0.6f;
    public float Travel { get; init; } = 0.2f;

    /// <summary>How well the tyres hold: 1 is a good road tyre.</summary>
    public float Grip { get; init; } = 1;

    /// <summary>Above 1 the rear lets go later than the front.</summary>
    public float RearGrip { get; init; } = 1.08f;

    /// <summary>1 turns in like a roadster.</summary>
    public float Agility { get; init; } = 1;
}
