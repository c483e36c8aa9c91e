using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>
/// A piece that a crash breaks off a car. It tumbles through the air, bounces, slides, and then lies on the road. A round piece
/// rolls away on its edge and falls over.
/// </summary>
public sealed class BrokenPart(MeshRenderer renderer)
{
    /// <summary>m/s². More than on a scale model, or pieces would seem to hang in the air beside fast cars.</summary>
    private const float Gravity = 18;

    /// <summary>Share of the upward speed that is left after a bounce.</summary>
    private const float Bounce = 0.4f;

    /// <summary>Share of the speed along the road that is left after a bounce.</summary>
    private const float Slip = 0.7f;

    /// <summary>m/s upwards below which a piece no longer bounces.</summary>
    private const float MinBounceSpeed = 0.9f;

    /// <summary>m/s² by which a piece slows down as it slides.</summary>
    private const float SlideDrag = 8;

    /// <summary>m/s² by which a piece slows down as it rolls.</summary>
    private const float RollDrag = 1.6f;

    /// <summary>m/s.</summary>
    private const float MinSparkSpeed = 3.5f;

    /// <summary>Rate per second at which a sliding piece turns flat.</summary>
    private const float Settling = 14;

    /// <summary>Degrees per second by which a rolling piece falls over at speed.</summary>
    private const float SteadyLean = 8;

    /// <summary>Degrees per second by which it falls over at rest.</summary>
    private const float MaxLeanRate = 260;

    /// <summary>m/s below which it begins to fall.</summary>
    private const float SteadyRoll = 2.4f;

    /// <summary>It turns towards the side to which it leans.</summary>
    private const float TurnPerLean = 1.6f;

    /// <summary>
    /// Distance from the camera, in lengths of the piece, at which it begins to be drawn smaller, so that none fills the view.
    /// </summary>
    private const float WholeFrom = 3;

    /// <summary>m/s at which a piece leaves a car that it touches, or it would stick in the bodywork.</summary>
    private const float ThrownOff = 7;

    /// <summary>The higher the rise, the steeper it flies.</summary>
    private const float RiseOffCar = 0.5f;

    private static readonly int GroundMask = Layers.Mask(Layers.Ground);
    private static readonly int CarMask = Layers.Mask(Layers.Traffic);
    private static readonly int WallMask = Layers.Mask(Layers.Wall) | CarMask;

    private readonly List<Collider> _touched = [];

    private Vector3 _velocity;
    private Vector3 _axis;
    private Vector3 _heading;
    private float _spin;
    private float _rolled;
    private float _lean;
    private float _size;
    private bool _strikes;
    private Motion _motion;

    private enum Motion
    {
        Lies,
        Flies,
        Slides,
        Rolls,
    }

    public MeshRenderer Renderer => renderer;
    public bool HasPaint { get; init; }

    /// <summary>From corner to corner, in metres.</summary>
    public float Length { get; } = Vector3.Distance(renderer.Mesh!.Min, renderer.Mesh.Max);

    /// <summary>In metres, of a disc round its upward axis. 0: the piece does not roll.</summary>
    public float Radius { get; init; }

    public bool IsInUse => renderer.SceneObject.ActiveSelf;
    public bool Lies => _motion == Motion.Lies;

    /// <summary>Whether it strikes the road, or slides over it, so fast that it throws sparks.</summary>
    public bool Sparks => (_strikes || _motion == Motion.Slides) && _velocity.LengthSquared() > MinSparkSpeed * MinSparkSpeed;

    private Transform Place => renderer.Transform;

    /// <param name="spin">Degrees per second.</param>
    public void Throw(Vector3 from, Vector3 velocity, Vector3 axis, float spin)
    {
        // The pieces lie in the world, or they would follow the car.
        Place.SetParent(null);
        renderer.SceneObject.SetActive(true);
        Place.SetPositionAndRotation(from, Angles.About(axis, spin));
        _velocity = velocity;
        _axis = axis;
        _spin = spin;
        _lean = _rolled = _size = 0;
        _motion = Motion.Flies;
    }

    public void PutAway()
    {
        renderer.SceneObject.SetActive(false);
        _motion = Motion.Lies;
    }

    public void Move(float seconds, PhysicsWorld physics, Vector3 eye)
    {
        LeaveCar(physics);
        if (physics.LineCast(Place.Position, Place.Position + _velocity * seconds, out var wall, WallMask))
            _velocity -= (1 + Bounce) * Vector3.Dot(_velocity, wall.Normal) * wall.Normal;
        _strikes = false;
        var place = Place.Position + _velocity * seconds;
        var rotation = Place.Rotation;
        RayHit ground = default;
        if (_velocity.Y <= 0 && !physics.RayCast(place + Vector3.UnitY, -Vector3.UnitY, 1 + Length, out ground, GroundMask))
            _motion = Motion.Flies;
        switch (_motion)
        {
            case Motion.Flies:
                _velocity.Y -= Gravity * seconds;
                rotation = Angles.About(_axis, _spin * seconds) * rotation;
                if (ground.Collider != null && place.Y + Lowest(rotation) < ground.Point.Y)
                {
                    place.Y = ground.Point.Y - Lowest(rotation);
                    Land();
                }
                break;
            case Motion.Slides:
                rotation = Slide(rotation, ground.Normal, seconds);
                place.Y = ground.Point.Y - Lowest(rotation);
                break;
            case Motion.Rolls:
                rotation = Roll(ground.Normal, seconds);
                place.Y = ground.Point.Y + Radius * MathF.Cos(_lean * Angles.ToRadians);
                break;
        }
        Place.SetPositionAndRotation(place, rotation);
        Shrink(seconds, Vector3.Distance(place, eye));
    }

    /// <summary>Casts miss a car that drives into the piece, since they ignore what contains their start.</summary>
    private void LeaveCar(PhysicsWorld physics)
    {
        _touched.Clear();
        if (physics.OverlapSphere(Place.Position, Length / 3, _touched, CarMask) == 0 || _touched[0].Body is not { } car)
            return;
        _velocity = car.Velocity + ThrownOff * Vector3.Normalize(Place.Position - car.Position + RiseOffCar * Vector3.UnitY);
        _motion = Motion.Flies;
    }

    private void Land()
    {
        if (Radius > 0)
        {
            _velocity.Y = 0;
            _motion = Motion.Rolls;
            return;
        }
        _strikes = true;
        _spin *= Slip;
        _velocity *= new Vector3(Slip, -Bounce, Slip);
        if (_velocity.Y >= MinBounceSpeed)
            return;
        _velocity.Y = 0;
        _motion = Motion.Slides;
    }

    private Quaternion Slide(Quaternion rotation, Vector3 normal, float seconds)
    {
        var speed = SlowDown(SlideDrag * seconds);
        // On its face or on its back, whichever is nearer.
        var up = Vector3.Dot(Vector3.Transform(Vector3.UnitY, rotation), normal) < 0 ? -normal : normal;
        var flat = Angles.LookRotation(Vector3.Cross(Vector3.Transform(Vector3.UnitX, rotation), up), up);
        if (speed == 0)
        {
            _motion = Motion.Lies;
            return flat;
        }
        var turn = Angles.About(normal, _spin * MathF.Min(1, speed / SteadyRoll) * seconds);
        return turn * Quaternion.Slerp(rotation, flat, 1 - MathF.Exp(-Settling * seconds));
    }

    private Quaternion Roll(Vector3 normal, float seconds)
    {
        var speed = SlowDown(RollDrag * seconds);
        _lean = MathF.Min(90, _lean + float.Lerp(MaxLeanRate, SteadyLean, Math.Clamp(speed / SteadyRoll, 0, 1)) * seconds);
        var side = MathF.Sign(_spin);
        _velocity = Vector3.Transform(_velocity, Angles.About(Vector3.UnitY, side * _lean * TurnPerLean * seconds));
        if (speed > 0)
            _heading = _velocity / speed;
        if (_lean >= 90)
            _motion = Motion.Lies;
        var (sin, cos) = MathF.SinCos(_lean * Angles.ToRadians);
        var up = sin * normal - cos * side * Vector3.Normalize(Vector3.Cross(normal, _heading));
        _rolled -= side * speed / Radius * Angles.ToDegrees * seconds;
        return Angles.About(up, _rolled) * Angles.LookRotation(_heading, up);
    }

    private float SlowDown(float by)
    {
        _velocity.Y = 0;
        var speed = _velocity.Length();
        var left = MathF.Max(0, speed - by);
        _velocity = left > 0 ? _velocity * (left / speed) : default;
        return left;
    }

    private void Shrink(float seconds, float distance)
    {
        var size = _motion == Motion.Flies ? Math.Clamp((distance - 1) / (Length * WholeFrom), 0.01f, 1) : 1;
        // It shrinks at once, or it would cross the driver's view as a spike. A piece that has landed is whole again soon.
        _size = _size == 0 || Lies ? size : MathF.Min(size, float.Lerp(_size, size, 1 - MathF.Exp(-Settling * seconds)));
        Place.LocalScale = new Vector3(_size);
    }

    /// <summary>How far the piece reaches below its own position, as a negative height.</summary>
    private float Lowest(Quaternion rotation)
    {
        var (min, max) = (renderer.Mesh!.Min, renderer.Mesh.Max);
        var right = Vector3.Transform(Vector3.UnitX, rotation).Y;
        var up = Vector3.Transform(Vector3.UnitY, rotation).Y;
        var forward = Vector3.Transform(Vector3.UnitZ, rotation).Y;
        return MathF.Min(right * min.X, right * max.X) + MathF.Min(up * min.Y, up * max.Y) + MathF.Min(forward * min.Z, forward * max.Z);
    }
}
