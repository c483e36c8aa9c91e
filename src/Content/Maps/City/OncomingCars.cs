using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>Simple cars that circle on the opposite carriageway. They are scenery without collision.</summary>
internal sealed class OncomingCars(RoadLayout road, OppositeCarriageway way, Material[] materials) : Component, IUpdate
{
    private const int Count = 45;

    // m/s in the lane beside the median, and less in each one farther out.
    private const float FastestSpeed = 29;
    private const float SpeedStep = 3.5f;

    private static readonly uint[] Paints = [0xE8E8E4, 0xC83830, 0xB8BCC4, 0xF0C030, 0x4880C8, 0xE8E8E4, 0x98A4B0];

    private readonly Transform[] _cars = new Transform[Count];
    private readonly float[] _travelled = new float[Count];

    private float Length => way.To - way.From;

    public void Update() => Move(Host.Clock.DeltaTime);

    protected override void OnWake()
    {
        Mesh[] meshes = [.. Paints.Select(Shape)];
        for (var i = 0; i < Count; i++)
        {
            var look = new MeshRenderer
            {
                Mesh = meshes[i % meshes.Length],
                Materials = materials,
                VisibleTo = 550,
                CastsShadow = false,
            };
            _cars[i] = new SceneObject("car", SceneObject).Add(look).Transform;
            _travelled[i] = (i + 2 * PositionRandom.Roll(i, 0)) / Count * Length;
        }
        Move(0);
    }

    /// <summary>The mesh of one car. Every third one is a van.</summary>
    private static Mesh Shape(uint paint, int index)
    {
        var b = new PropBuilder(new MeshBuilder(), isFar: true, index);
        var (rear, roof) = index % 3 == 2 ? (-2.3f, 2.1f) : (-1.4f, 1.45f);
        b.In(SurfaceKind.Matt, paint).Frustum(0.25f, -0.9f, 0.9f, -2.3f, 2.3f, 0.95f, 0.04f, -2.25f, 2.1f);
        b.Box(-0.74f, roof - 0.06f, rear + 0.5f, 0.74f, roof, 0.35f);
        b.In(SurfaceKind.Glass, 0).Frustum(0.95f, -0.84f, 0.84f, rear, 1.1f, roof - 0.06f, 0.12f, rear + 0.5f, 0.3f);
        foreach (var x in (ReadOnlySpan<float>)[-0.85f, 0.4f])
            b.In(SurfaceKind.Neon, 0xFFF8E8).Pane(x, 0.62f, x + 0.45f, 0.88f, 2.32f);
        return b.Mesh.Build("oncoming car");
    }

    private void Move(float seconds)
    {
        for (var i = 0; i < Count; i++)
        {
            var lane = i % OppositeCarriageway.LaneCount;
            _travelled[i] = (_travelled[i] + (FastestSpeed - lane * SpeedStep) * seconds) % Length;
            var at = way.To - _travelled[i];
            var position = way.InLane(road, at, lane);
            _cars[i].SetPositionAndRotation(position, Angles.LookRotation(way.InLane(road, at - 2, lane) - position));
        }
    }
}
