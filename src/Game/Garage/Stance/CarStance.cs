using Slipline.Game.Vehicle;

namespace Slipline.Game.Garage;

/// <summary>
/// Sets camber, offset and suspension distance on a car's wheels, as far as its body has room for them. A driven car shows
/// them through its controller; a standing one is posed here.
/// </summary>
public sealed class CarStance : Component
{
    /// <summary>Largest camber in degrees, to either side.</summary>
    public const float MaxAngle = 10;

    /// <summary>Metres.</summary>
    public const float MaxOffset = 0.06f;

    /// <summary>Metres.</summary>
    public const float MinHeight = 0.14f;

    /// <summary>Metres.</summary>
    public const float MaxHeight = 0.26f;

    private bool _isStanding;
    private Vector3? _factoryCentreOfMass;

    public required CarModel Model { get; init; }
    public required Axle Front { get; init; }
    public required Axle Rear { get; init; }

    public Axle this[WheelAxisType axis] => axis == WheelAxisType.Front ? Front : Rear;

    public void SetupAngle(WheelAxisType axis, float angle)
    {
        this[axis].Angle = Math.Clamp(angle, -MaxAngle, MaxAngle);
        Apply(this[axis]);
    }

    public void SetupOffset(WheelAxisType axis, float offset)
    {
        this[axis].Offset = Math.Clamp(offset, 0, MaxOffset);
        Apply(this[axis]);
    }

    public void SetupSuspensionDistance(WheelAxisType axis, float distance)
    {
        this[axis].Distance = Math.Clamp(distance, this[axis].MinDistance, MaxHeight);
        Apply(this[axis]);
    }

    /// <summary>
    /// For a car without physics: places its body and wheels as they would settle on level ground, now and after every
    /// change.
    /// </summary>
    public void Stand()
    {
        _isStanding = true;
        Pose();
    }

    private void Apply(Axle axle)
    {
        var rise = MathF.Min(axle.DefaultDistance - axle.Distance, axle.Arch.MaxRise(axle.Angle));
        var offset = axle.Arch.FitOffset(axle.Offset, axle.Angle, rise);
        foreach (var wheel in axle.Wheels)
        {
            wheel.WheelCollider.SuspensionDistance = axle.DefaultDistance - rise;
            wheel.SetCamber(axle.Angle);
            wheel.SetOffset(offset);
        }
        KeepCentreOfMassHeight();
        if (_isStanding)
            Pose();
    }

    /// <summary>
    /// Keeps the centre of mass at the height that the handling is tuned for. Lower, the fastest cars never end a slide
    /// under power.
    /// </summary>
    private void KeepCentreOfMassHeight()
    {
        var centre = Model.CentreOfMass.Transform;
        _factoryCentreOfMass ??= centre.LocalPosition;
        centre.LocalPosition = _factoryCentreOfMass.Value - Vector3.UnitY * ((Front.Lift + Rear.Lift) / 2);
    }

    private void Pose()
    {
        var frontHub = Model.Wheels[0].Hub.Transform.LocalPosition;
        var slope = (Front.Lift - Rear.Lift) / (frontHub.Z - Model.Wheels[^1].Hub.Transform.LocalPosition.Z);
        var pitch = Angles.FromEuler(-MathF.Atan(slope) * Angles.ToDegrees, 0, 0);
        // The body pitches about the front axle, so that the arches stay over the wheels.
        var pivot = frontHub with
        {
            X = 0,
        };
        Model.Body.Transform.SetPositionAndRotation(
            Transform.TransformPoint(pivot - Vector3.Transform(pivot, pitch) + Vector3.UnitY * Front.Lift),
            Transform.Rotation * pitch
        );
        foreach (var wheel in Model.Wheels)
        {
            var settings = (wheel.IsFront ? Front : Rear).Wheels[0];
            var side = wheel.IsLeft ? -1 : 1;
            var position = wheel.Hub.Transform.Position + Transform.Right * (side * settings.Offset);
            var rotation = Transform.Rotation * Angles.About(Vector3.UnitZ, side * settings.Camber);
            wheel.Visuals.Transform.SetPositionAndRotation(position, rotation);
            wheel.Caliper?.Transform.SetPositionAndRotation(position, rotation);
        }
    }

    /// <param name="DefaultDistance">The suspension distance at which the body sits as it was modelled.</param>
    /// <param name="MinDistance">The bump stop. Below it the body would touch the tyres or the ground.</param>
    public sealed record Axle(IReadOnlyList<ICarControllerWheel> Wheels, WheelArch Arch, float DefaultDistance, float MinDistance)
    {
        // Requested values. The wheels get what the arch has room for.
        internal float Distance { get; set; } = DefaultDistance;
        internal float Angle { get; set; }
        internal float Offset { get; set; }

        /// <summary>How much higher the body stands over this axle than it was modelled, in metres.</summary>
        internal float Lift => Wheels[0].WheelCollider.SuspensionDistance - DefaultDistance;
    }
}
