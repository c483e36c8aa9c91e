using Slipline.Game.Vehicle;

namespace Slipline.Content.Cars;

/// <summary>
/// A car's setup: gears, springs and grip. Its weight, torque, brakes and top speed are in <see cref="PlayerCar"/>, since
/// the player can upgrade them.
/// </summary>
public sealed record CarSetup
{
    public required WheelType Drive { get; init; }

    /// <summary>The ratio of each gear; there is no separate axle ratio. The first one decides how quickly the car starts.</summary>
    public required float[] Gears { get; init; }

    public float IdleRpm { get; init; } = 900;

    /// <summary>The limiter. It lies in the red end of the rev counter, which all cars share.</summary>
    public required float MaxRpm { get; init; }

    public float BestRpm => 0.72f * MaxRpm;

    /// <summary>First gear turns faster than the others by the idle revs, and must not run into the limiter before it shifts.</summary>
    public float ShiftRpm => MaxRpm - IdleRpm;

    public float ShiftDelay { get; init; } = 0.15f;

    /// <summary>The character of the engine's sound.</summary>
    public EngineCharacter Engine { get; init; } = EngineCharacter.Four;

    /// <summary>The suspension's natural frequency in Hz, and its damping ratio (1 is critical).</summary>
    public float SpringRate { get; init; } = 2;
    public float Damping { get; init; } = 0.6f;
    public float Travel { get; init; } = 0.2f;

    /// <summary>The tyres' grip; 1 for a good road tyre.</summary>
    public float Grip { get; init; } = 1;

    /// <summary>The rear tyres' grip relative to the front's. Above 1 the rear slides later.</summary>
    public float RearGrip { get; init; } = 1.08f;

    /// <summary>How willingly the car turns in; 1 for a roadster.</summary>
    public float Agility { get; init; } = 1;
}
