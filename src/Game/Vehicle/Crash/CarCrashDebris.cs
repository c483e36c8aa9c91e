using Slipline.Engine.Drawing;

namespace Slipline.Game.Vehicle;

/// <summary>Emits glass, chips and dust at a crash.</summary>
public sealed class CarCrashDebris : CarCrashPart
{
    /// <summary>Height above the road, in metres, at which the burst starts, so that it is visible above the car.</summary>
    private const float Height = 0.75f;

    /// <summary>Height in metres at which pieces rest, so that they do not sink into the road.</summary>
    public const float RestHeight = 0.04f;

    /// <summary>Share of upwards in the direction of each burst.</summary>
    private const float LeanUp = 0.35f;

    /// <summary>Metres between a wall and the middle of the burst, so that pieces start on the road's side.</summary>
    private const float FromWall = 0.4f;

    /// <summary>
    /// Seconds for which the pieces have flown when they first show: the picture is held in that frame, and has to show a burst.
    /// </summary>
    public const float HeadStart = 0.075f;

    private static readonly int GroundMask = Layers.Mask(Layers.Ground);

    private Vector3 _place;
    private Vector3 _push;
    private Vector3 _wall;
    private float _severity;

    /// <summary>Emitters of what splashes out between the cars. Their axis points back from what was hit.</summary>
    public required IReadOnlyList<ParticleEmitter> Splash { get; init; }

    /// <summary>Its axis points on in the direction of the blow: away from the player's car, which it would hide.</summary>
    public required ParticleEmitter Dust { get; init; }

    /// <summary>Emitters of what a wall or a rail throws up, in place of <see cref="Dust"/>. Their axis points up.</summary>
    public required IReadOnlyList<ParticleEmitter> Wall { get; init; }

    /// <summary>The emitter whose pieces have the car's colour.</summary>
    public required ParticleEmitter PaintCrumbs { get; init; }
    public required Func<Color> Paint { get; init; }

    /// <summary>
    /// Emit in the frame, not in the physics step: the pieces inherit the car's velocity, which is final only after all
    /// collision listeners.
    /// </summary>
    public override void OnUpdate(float deltaTime)
    {
        if (_severity == 0)
            return;
        PaintCrumbs.Tint = Paint();
        var road = FindRoad();
        for (var i = 0; i < Splash.Count; i++)
            Burst(Splash[i], _push + LeanUp * Vector3.UnitY, road);
        if (_wall == default)
            Burst(Dust, -_push + LeanUp * Vector3.UnitY, road);
        else
            for (var i = 0; i < Wall.Count; i++)
                Burst(Wall[i], Vector3.UnitY, road);
        _severity = 0;
    }

    protected override void OnStart() => Register();

    protected override void OnCrash(Crash crash)
    {
        if (crash.Severity <= _severity)
            return;
        _push = crash.Contact.Normal;
        _wall = crash.IsAtWall ? _push : default;
        _place = crash.Contact.Point + _wall * FromWall;
        _severity = crash.Severity;
    }

    private void Burst(ParticleEmitter emitter, Vector3 direction, Plane road)
    {
        emitter.Transform.SetPositionAndRotation(_place with { Y = Transform.Position.Y + Height }, Angles.LookRotation(direction));
        emitter.Ground = road;
        emitter.Wall = _wall;
        // A scrape throws little.
        emitter.Burst(MathF.Pow(_severity, 3), HeadStart);
    }

    /// <summary>The road slopes: pieces that fly on for 20 m would otherwise come to lie above or below it.</summary>
    private Plane FindRoad()
    {
        var isThere = Host.Physics.RayCast(Transform.Position + Vector3.UnitY, -Vector3.UnitY, 4, out var hit, GroundMask);
        var (normal, point) = isThere ? (hit.Normal, hit.Point) : (Vector3.UnitY, Transform.Position);
        return new Plane(normal, -Vector3.Dot(normal, point + Vector3.UnitY * RestHeight));
    }
}
