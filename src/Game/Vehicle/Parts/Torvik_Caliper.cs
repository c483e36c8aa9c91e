/*
 * Holds a brake caliper at its wheel by hanging it on a pivot under the wheel's object, which
 * OnUpdate moves to the wheel model's position and turns by steering angle, caster and camber.
 */
namespace Slipline.Game.Vehicle;

/// <summary>A brake caliper that follows the suspension of a given wheel.</summary>
public sealed class Torvik_Caliper : CarPart
{
    private Transform? _pivot;
    private Quaternion _defLocalRotation;

    public Torvik_WheelCollider? wheelCollider { get; init; }

    public override void OnUpdate(float deltaTime)
    {
        if (_pivot is not { } pivot || wheelCollider is not { wheelModel: not null } wheel)
            return;
        var side = wheel.Transform.LocalPosition.X < 0 ? -1 : 1;
        pivot.Position = wheel.WheelModelPosition;
        // The world position must be set first, because this shift is added to the resulting local
        // position: a suspension distance of 0.2 raises the pivot by 0.1 along the wheel object's
        // own up axis.
        pivot.LocalPosition += new Vector3(0, wheel.WheelCollider.SuspensionDistance / 2, 0);
        pivot.LocalRotation =
            _defLocalRotation * Angles.FromEuler(side * wheel.caster, wheel.WheelCollider.SteerAngle, side * wheel.camber);
    }

    protected override void OnStart()
    {
        if (wheelCollider is not { } wheel)
        {
            Log.Error($"WheelCollider is not selected for this caliper named {SceneObject.Name}");
            Enabled = false;
            return;
        }
        _pivot = new SceneObject("Pivot_" + SceneObject.Name, wheel.SceneObject).Transform;
        _defLocalRotation = _pivot.LocalRotation;
        Transform.SetParent(_pivot);
        Register();
    }
}
