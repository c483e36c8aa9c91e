/*
 * Detaches the shadow from its parent car at start and from then on lays it on the ground below
 * that car at each update. Start-up records the resting height of the body, a box spanning the
 * wheels, and the material's opacity. Each update casts down from above the car, places and scales
 * the shadow, and multiplies three fall-offs into its alpha. Once detached it has to follow the
 * car's destruction itself, both in the update and in the controller's callback.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>A soft contact shadow below a car. It spreads and fades as the car lifts off, and fades as it tips over.</summary>
public sealed class CarShadow : CarPart
{
    private const float ShadowUpSnapOffset = 0.05f;
    private const float UpOffset = 1.5f;
    private const float DownOffset = 5;
    private const float BoxCastHeight = 0.05f;
    private const float WheelsOffsetZ = 0.2f;

    /// <summary>How much larger the shadow becomes for each metre that the car is above the ground.</summary>
    private const float SpreadPerMetre = 0.35f;

    /// <summary>Metres by which a crash tosses up the visible body, from which the shadow fades, and at which nearly none is left.</summary>
    private static readonly Vector2 TossFallOffRange = new(0.03f, 0.25f);

    private static readonly Vector2 VerticalFallOffRange = new(0.5f, 2);
    private static readonly Vector2 NormalFallOffRange = new(0, 10);

    private Transform? _carPivot;
    private float _bodyHeight;
    private Material _shadowMaterial = null!;
    private Vector3 _sizeOnGround;
    private float _alpha;
    private bool _useBoxCast;
    private Vector3 _boxCastLocalCenter;
    private Vector3 _boxCastHalfExtents;

    public required MeshRenderer ShadowRenderer { get; init; }

    /// <summary>The visible body, which crashes toss up without the car.</summary>
    public required Transform Body { get; init; }

    /// <summary>1 for an opaque car, less for a transparent one.</summary>
    public float Strength { get; set; } = 1;

    public override void OnUpdate(float deltaTime)
    {
        if (_carPivot is not { } car)
            return;
        // The shadow no longer hangs below the car in the hierarchy, so a destroyed or inactive
        // car has to be checked for here.
        if (car.SceneObject.IsDestroyed)
            Destroy();
        else
            Fade(car.SceneObject.ActiveInHierarchy ? Snap(car) : 0);
    }

    public override void OnCarControllerDestroyed()
    {
        base.OnCarControllerDestroyed();
        if (!SceneObject.IsDestroyed)
            SceneObject.Destroy();
    }

    protected override void OnStart()
    {
        if (Transform.Parent is not { } car)
            return;
        // Everything up to Register has to run while the shadow is still a child: the wheels and
        // the registrar are looked up among its parents.
        _carPivot = car;
        _bodyHeight = HeightOfBody(car);
        FindBox(car);
        // Fading writes to the material's colour, so this shadow works on its own copy.
        _shadowMaterial = ShadowRenderer.Materials[0] = ShadowRenderer.Materials[0].Copy();
        _alpha = _shadowMaterial.BaseColor.A;
        Register();
        Transform.SetParent(null);
        // Read after detaching, so that it is the scale without a parent, as Lay later sets it.
        _sizeOnGround = Transform.LocalScale;
    }

    private void FindBox(Transform car)
    {
        if (SceneObject.GetInParents<ICarController>()?.Wheels is not { Count: > 0 } wheels)
            return;
        // Inverted extremes, so that the first wheel replaces both. Wheels at X ±0.8 and Z ±1.3
        // give half extents of 0.8, 0.05 and 1.5.
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var wheel in wheels)
        {
            var place = car.InverseTransformPoint(wheel.WheelColliderTransform.Position);
            (min, max) = (Vector3.Min(min, place), Vector3.Max(max, place));
        }
        (_useBoxCast, _boxCastLocalCenter) = (true, (min + max) / 2);
        _boxCastHalfExtents = new Vector3((max.X - min.X) / 2, BoxCastHeight, (max.Z - min.Z) / 2 + WheelsOffsetZ);
    }

    /// <summary>Places the shadow on the ground and returns its strength there.</summary>
    private float Snap(Transform car)
    {
        var ground = Layers.Mask(Layers.Ground);
        var physics = Host.Physics;
        var from = (_useBoxCast ? car.TransformPoint(_boxCastLocalCenter) : car.Position) + Vector3.UnitY * UpOffset;
        if (!_useBoxCast)
        {
            if (!physics.RayCast(from, -Vector3.UnitY, UpOffset + DownOffset, out var below, ground))
                return 0;
            Lay(below.Point, below.Normal, car);
            return FallOff(car, below);
        }
        if (!physics.BoxCast(from, _boxCastHalfExtents, car.Rotation, -Vector3.UnitY, DownOffset, out var hit, ground))
            return 0;
        // Half the height of the turned box, measured along the world's Y axis. A level car gives
        // 0.05; pitched by 30 degrees, the box above gives 1.5 * 0.5 + 0.05 * 0.87, about 0.79.
        var surface =
            _boxCastHalfExtents.X * MathF.Abs(car.Right.Y)
            + _boxCastHalfExtents.Y * MathF.Abs(car.Up.Y)
            + _boxCastHalfExtents.Z * MathF.Abs(car.Forward.Y);
        // The point below the middle is preferred, since the box may touch first at an edge, such
        // as a kerb. If the ray finds nothing there, the height comes from the distance the box
        // travelled plus its half height.
        if (physics.RayCast(from, -Vector3.UnitY, DownOffset + surface, out var middle, ground))
            Lay(middle.Point, middle.Normal, car);
        else
            Lay(from - Vector3.UnitY * (hit.Distance + surface), hit.Normal, car);
        return FallOff(car, hit);
    }

    private void Lay(Vector3 point, Vector3 normal, Transform car)
    {
        Transform.SetPositionAndRotation(point + normal * ShadowUpSnapOffset, Extensions.SurfaceAlignedRotation(normal, car.Forward));
        // Derived from the starting scale at each call, so growth does not add up: 1 m above the
        // ground gives 1.35 times the size. Below the ground point it stays at 1.
        Transform.LocalScale = _sizeOnGround * (1 + SpreadPerMetre * MathF.Max(0, car.Position.Y - point.Y));
    }

    private float HeightOfBody(Transform car) => car.InverseTransformPoint(Body.Position).Y;

    /// <summary>
    /// A product, so one factor at 0 hides the shadow. With the body at rest, a car 1.25 m above
    /// the hit and tilted by 5 degrees gets 1 * 0.5 * 0.5 = 0.25.
    /// </summary>
    private float FallOff(Transform car, RayHit hit) =>
        (HeightOfBody(car) - _bodyHeight).RemapClamped(TossFallOffRange, 1, 0)
        * (car.Position.Y - hit.Point.Y).RemapClamped(VerticalFallOffRange, 1, 0)
        * Angles.Between(car.Up, hit.Normal).RemapClamped(NormalFallOffRange, 1, 0);

    private void Fade(float share) => _shadowMaterial.BaseColor = _shadowMaterial.BaseColor.WithAlpha(share * Strength * _alpha);
}
