using Slipline.Game.Vehicle;
using Slipline.Game.Vehicle.EngineSound;

namespace Slipline.Content.Cars.Handling;

/// <summary>What a car weighs, what drives it, and how it holds the road: everything that a mechanic could change.</summary>
public sealed record CarSetup
{
    public required float Mass { get; init; }
    public required WheelType Drive { get; init; }

    /// <summary>At the crank's best, in N·m. The gears below multiply it; there is no axle ratio on top.</summary>
    public required float Torque { get; init; }
    public required float TopSpeed { get; init; }
    public required float[] Gears { get; init; }

    public float IdleRpm { get; init; } = 900;
    public float BestRpm { get; init; } = 5200;
    public float MaxRpm { get; init; } = 7200;
    public float ShiftRpm { get; init; } = 6800;
    public float ShiftDelay { get; init; } = 0.15f;

    /// <summary>Fits the revs to the road: the last gear reaches its limit a little above the top speed.</summary>
    public float Reserve { get; init; } = 1.06f;

    /// <summary>What it sounds like.</summary>
    public EngineCharacter Engine { get; init; } = EngineCharacter.Four;

    /// <summary>In N·m on each front wheel.</summary>
    public float BrakeTorque { get; init; } = 2500;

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
