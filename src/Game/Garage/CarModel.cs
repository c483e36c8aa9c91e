using Slipline.Engine.Drawing;

namespace Slipline.Game.Garage;

/// <summary>
/// Lists the parts of a car's template for the controller, lights, paint and cameras.
/// The root's origin is on the ground between the wheels.
/// </summary>
public sealed class CarModel : Component
{
    /// <summary>Parent of everything that leans in bends: the shell, the steering wheel and the markers inside.</summary>
    public required SceneObject Body { get; init; }

    /// <summary>Its materials are in the order of <see cref="CarSlot"/>, and no other car shares them.</summary>
    public required MeshRenderer Shell { get; init; }

    /// <summary>Front left, front right, rear left, rear right.</summary>
    public required IReadOnlyList<CarWheel> Wheels { get; init; }

    /// <summary>The mouths of the exhaust pipes, facing out.</summary>
    public required IReadOnlyList<SceneObject> Exhausts { get; init; }

    /// <summary>Lamps by the material slot of their glass. A car may lack some.</summary>
    public required IReadOnlyDictionary<CarSlot, CarLamp> Lamps { get; init; }

    /// <summary>The steering wheel, which turns about its own z axis. Traffic cars have none.</summary>
    public SceneObject? SteeringWheel { get; init; }

    /// <summary>The driver's hips.</summary>
    public required SceneObject Seat { get; init; }

    /// <summary>The driver's eyes.</summary>
    public required SceneObject FirstPersonCameraPivot { get; init; }

    /// <summary>Followed by the outside cameras.</summary>
    public required SceneObject CameraTarget { get; init; }

    public required SceneObject CentreOfMass { get; init; }

    /// <summary>Width, height and length in metres.</summary>
    public required Vector3 Size { get; init; }

    public Material this[CarSlot slot] => Shell.Materials[(int)slot];
}

/// <param name="Hub">The wheel's position at rest. The model never moves it.</param>
/// <param name="Visuals">Parent of the parts that spin and steer.</param>
/// <param name="RimParent">Holds the rim with its tyre, scaled so that any rim fits. The outer side of a rim faces +x.</param>
/// <param name="Caliper">Steers but does not spin. Traffic cars have none.</param>
public sealed record CarWheel(SceneObject Hub, SceneObject Visuals, SceneObject RimParent, SceneObject? Caliper, float Radius, float Width)
{
    public bool IsFront => Hub.Transform.LocalPosition.Z > 0;
    public bool IsLeft => Hub.Transform.LocalPosition.X < 0;
}
