/*
 * Holds the handling setup of each car under the car's name, and hands it out through Of, which
 * Chassis.Mount calls while it builds a car. An entry states only what differs from the defaults
 * in CarSetup, so changing a default there moves every car that is silent about it. Cars of the
 * same name share one record and its gear array, so neither may be changed while the game runs.
 */
using Slipline.Game.Vehicle;

namespace Slipline.Content.Cars;

/// <summary>The setup of every car. What each one does on the road is on the sheet that the tuning tests print.</summary>
public static class CarSetups
{
    /// <summary>
    /// The keys must equal PlayerCar.Name to the letter, case included. Writing a key twice raises
    /// no error: the later entry replaces the earlier one.
    /// </summary>
    private static readonly Dictionary<string, CarSetup> All = new()
    {
        ["Pebble"] = new()
        {
            Drive = WheelType.FWD,
            Gears = Five(3.5f),
            MaxRpm = 7200,
            Grip = 0.95f,
        },
        ["Vireo"] = new()
        {
            Drive = WheelType.RWD,
            Gears = Five(3.8f),
            MaxRpm = 7600,
            Engine = EngineCharacter.Six,
        },
        ["Aldane"] = new()
        {
            Drive = WheelType.AWD,
            Gears = Six(3.5f),
            MaxRpm = 7200,
            Agility = 0.95f,
            Engine = EngineCharacter.Five,
        },
        ["Solenne"] = new()
        {
            Drive = WheelType.RWD,
            Gears = Six(3.2f),
            MaxRpm = 8000,
            Grip = 1.08f,
            Agility = 1.12f,
            ShiftDelay = 0.12f,
            Engine = EngineCharacter.FourFlat,
        },
        ["Redoubt"] = new()
        {
            Drive = WheelType.RWD,
            Gears = Six(3.5f),
            IdleRpm = 750,
            MaxRpm = 7000,
            Grip = 1.06f,
            RearGrip = 1.04f,
            SpringRate = 1.7f,
            Engine = EngineCharacter.EightCrossed,
        },
        ["Ixion"] = new()
        {
            Drive = WheelType.AWD,
            Gears = Six(3.65f),
            IdleRpm = 1000,
            MaxRpm = 8000,
            Grip = 1.3f,
            Agility = 1.14f,
            ShiftDelay = 0.1f,
            SpringRate = 2.3f,
            Engine = EngineCharacter.Ten,
        },
        ["Sprig"] = new()
        {
            Drive = WheelType.RWD,
            Gears = Five(3.43f),
            MaxRpm = 7200,
            Grip = 1.02f,
            RearGrip = 1.12f,
            SpringRate = 1.9f,
            Engine = EngineCharacter.Three,
        },
        ["Halcyon"] = new()
        {
            Drive = WheelType.AWD,
            Gears = Six(3.42f),
            IdleRpm = 1000,
            MaxRpm = 8000,
            Grip = 1.36f,
            RearGrip = 1.12f,
            Agility = 1.14f,
            ShiftDelay = 0.08f,
            SpringRate = 2.4f,
            Engine = EngineCharacter.Twelve,
        },
    };

    /// <summary>
    /// A missing name comes back as null and is turned into an exception, so a car without a setup
    /// stops here, with its name in the message.
    /// </summary>
    public static CarSetup Of(PlayerCar car) =>
        All.GetValueOrDefault(car.Name)
        ?? throw new ArgumentException($"The car \"{car.Name}\" has no setup: write one into {nameof(CarSetups)}.");

    /// <summary>
    /// Scales fixed steps by the first ratio: 3.5 gives 3.5, 2.17, 1.54, 1.19 and 0.98.
    /// </summary>
    private static float[] Five(float first) => [first, first * 0.62f, first * 0.44f, first * 0.34f, first * 0.28f];

    /// <summary>
    /// The ratios must fall towards the end, because Chassis takes the last one as top gear when it
    /// works out the axle ratio.
    /// </summary>
    private static float[] Six(float first) => [first, first * 0.67f, first * 0.5f, first * 0.4f, first * 0.33f, first * 0.275f];
}
