using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>Emits glass, chips and dust at a crash.</summary>
public sealed class CarCrashDebris : CarCrashPart
{
    /// <summary>Height above the road, in metres, at which the burst starts, so that it is visible above the car.</summary>
    private const float Height = 0.9f;

    /// <summary>Height in metres at which pieces rest, so that they do not sink into the road.</summary>
    private const float RestHeight = 0.04f;

    /// <summary>Metres between a wall and the middle of the burst, so that pieces start on the road's side.</summary>
    private const float FromWall = 0.4f;

    /// <summary>Degrees by which the burst tilts towards the car's rear, so that pieces fall around the car and the camera.</summary>
    private const float LeanBack = 14;

    /// <summary>
    /// Seconds for which the pieces have flown when they first show: the picture is held in that frame, and has to show a burst.
    /// </summary>
    private const float HeadStart = 0.075f;

    private static readonly int GroundMask = Layers.Mask(Layers.Ground);

    private Vector3 _place,
        _wall;
    private float _severity;

    public required IReadOnlyList<ParticleEmitter> Emitters { get; init; }

    /// <summary>The emitter whose pieces have the car's colour.</summary>
    public required ParticleEmitter PaintChips { get; init; }
    public required Func<Color> Paint { get; init; }

    /// <summary>
    /// Emit in the frame, not in the physics step: the pieces inherit the car's velocity, which is final only after all
    /// collision listeners.
    /// </summary>
    public override void OnUpdate(float deltaTime)
    {
        if (_severity == 0)
            return;
        var upward = Angles.FromEuler(-90 - LeanBack, Angles.Heading(Transform.Rotation), 0);
        PaintChips.Tint = Paint();
        var road = FindRoad();
        // As the energy of the impact: a scrape throws little.
        var share = MathF.Pow(_severity, 4);
        for (var i = 0; i < Emitters.Count; i++)
        {
            Emitters[i].Transform.SetPositionAndRotation(_place with { Y = Transform.Position.Y + Height }, upward);
            Emitters[i].Ground = road;
            Emitters[i].Wall = _wall;
            Emitters[i].Burst(share, HeadStart);
        }
        _severity = 0;
    }

    protected override void OnStart() => Register();

    protected override void OnCrash(Collision collision, float severity)
    {
        if (severity <= _severity)
            return;
        _wall = collision.WallNormal;
        _place = collision.Centre.Point + _wall * FromWall;
        _severity = severity;
    }

    /// <summary>The road slopes: pieces that fly on for 20 m would otherwise come to lie above or below it.</summary>
    private Plane FindRoad()
    {
        var isThere = Host.Physics.RayCast(Transform.Position + Vector3.UnitY, -Vector3.UnitY, 4, out var hit, GroundMask);
        var (normal, point) = isThere ? (hit.Normal, hit.Point) : (Vector3.UnitY, Transform.Position);
        return new Plane(normal, -Vector3.Dot(normal, point + Vector3.UnitY * RestHeight));
    }
}
