using Slipline.Engine.Drawing;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Cars;

/// <summary>The lane marks in the door mirror: they run away towards the horizon as fast as the car drives.</summary>
internal sealed class MirroredLane : Component, IUpdate
{
    private const int Marks = 4;

    /// <summary>Metres of road from one mark to the next.</summary>
    private const float Spacing = 9;

    /// <summary>How much smaller each mark is than the one before it.</summary>
    private const float Shrink = 0.5f;

    /// <summary>Metres in the plane of the glass: where the road meets the horizon, and where its line leaves the mirror.</summary>
    private static readonly Vector2 Horizon = new(0.02f, 0.002f),
        Near = new(-0.037f, -0.045f);

    private static readonly Material[] Paint = [new("mirrored lane") { BaseColor = Color.Hex(0xE4E6E8), Smoothness = 0 }];
    private static readonly Mesh Mark = BuildMark();

    private readonly Transform[] _marks = new Transform[Marks];
    private ICarController? _car;
    private float _driven;

    /// <param name="glass">The middle of the mirror's glass, in the body's space.</param>
    public static void Add(SceneObject body, Vector3 glass)
    {
        var turn = Angles.About(Vector3.UnitY, CockpitBuilder.MirrorYaw);
        var mirror = new SceneObject("Mirrored Lane", body) { Transform = { LocalPosition = glass, LocalRotation = turn } };
        var lane = new MirroredLane();
        var lean = Angles.About(Vector3.UnitZ, MathF.Atan2(Near.X - Horizon.X, Horizon.Y - Near.Y) * Angles.ToDegrees);
        for (var i = 0; i < Marks; i++)
        {
            var mark = new SceneObject("Mark", mirror) { Transform = { LocalPosition = new(Horizon, -0.002f), LocalRotation = lean } };
            mark.Add(
                new MeshRenderer
                {
                    Mesh = Mark,
                    Materials = Paint,
                    VisibleTo = 1.2f,
                    CastsShadow = false,
                }
            );
            lane._marks[i] = mark.Transform;
        }
        lane.Place();
        mirror.Add(lane);
    }

    public void Update()
    {
        if (_car is not { } car)
            return;
        _driven = (_driven + car.SpeedKmh / 3.6f * Host.Clock.DeltaTime / Spacing) % 1;
        Place();
    }

    protected override void OnWake() => _car = SceneObject.GetInParents<ICarController>();

    private void Place()
    {
        for (var i = 0; i < Marks; i++)
        {
            var size = MathF.Pow(Shrink, i + _driven);
            // The nearest one grows from a hairline, so that it does not appear at once.
            var width = i == 0 ? MathF.Min(1, _driven * 4) : 1;
            _marks[i].LocalScale = new(size * MathF.Max(width, 0.01f), size, 1);
        }
    }

    /// <summary>From the horizon down, as large as the nearest mark.</summary>
    private static Mesh BuildMark()
    {
        const float From = 0.72f,
            HalfWidth = 0.0042f;
        var length = Vector2.Distance(Horizon, Near);
        var mesh = new MeshBuilder();
        mesh.Face(
            new(HalfWidth, -length, 0),
            new(-HalfWidth, -length, 0),
            new(-HalfWidth * From, -length * From, 0),
            new(HalfWidth * From, -length * From, 0)
        );
        return mesh.Build("mirrored lane mark");
    }
}
