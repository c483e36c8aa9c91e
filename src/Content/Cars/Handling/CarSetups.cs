using Slipline.Game.Vehicle;
using Slipline.Game.Vehicle.EngineSound;

namespace Slipline.Content.Cars.Handling;

/// <summary>How each car drives, by its model's name.</summary>
public static class CarSetups
{
    private static readonly float[] FiveGears = [3.3f, 2.05f, 1.45f, 1.12f, 0.92f];
    private static readonly float[] SixGears = [2.9f, 1.95f, 1.45f, 1.15f, 0.95f, 0.8f];

    public static readonly IReadOnlyDictionary<string, CarSetup> All = new Dictionary<string, CarSetup>
    {
        ["Pebble"] = new() { Mass = 980, Drive = WheelType.FWD, Torque = 610, TopSpeed = 170, Gears = FiveGears, Grip = 0.95f, Agility = 1.1f },
        ["Vireo"] = new() { Mass = 1180, Drive = WheelType.RWD, Torque = 800, TopSpeed = 195, Gears = FiveGears },
        ["Aldane"] = new() { Mass = 1450, Drive = WheelType.AWD, Torque = 1100, TopSpeed = 215, Gears = SixGears, RearGrip = 1.05f, Engine = EngineCharacter.Six },
        ["Solenne"] = new() { Mass = 1050, Drive = WheelType.RWD, Torque = 950, TopSpeed = 235, Gears = SixGears, Grip = 1.05f, Agility = 1.1f, Engine = EngineCharacter.Six },
        ["Redoubt"] = new() { Mass = 1600, Drive = WheelType.RWD, Torque = 1600, TopSpeed = 265, Gears = SixGears, Grip = 1.06f, RearGrip = 1.02f, Agility = 1.12f, Engine = EngineCharacter.EightCrossed },
        ["Ixion"] = new() { Mass = 1250, Drive = WheelType.AWD, Torque = 1650, TopSpeed = 330, Gears = SixGears, Grip = 1.25f, Agility = 1.05f, ShiftDelay = 0.08f, Engine = EngineCharacter.Ten },
    };

    public static CarSetup For(string car) => All.GetValueOrDefault(car) ?? All.Values.First();
}
