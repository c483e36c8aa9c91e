using Slipline.Content.Cars;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Maps;

/// <summary>Cars that circle on the opposite carriageway. They are scenery without collision.</summary>
internal sealed class OncomingCars(RoadLayout road, OppositeCarriageway way, Material[] materials) : Component, IUpdate
{
    private const int Count = 45;

    /// <summary>m/s, the same in all lanes, so that the cars keep their distances.</summary>
    private const float Speed = 26;

    /// <summary>The largest random shift of a car, as a share of the distance between two cars.</summary>
    private const float Unevenness = 0.6f;

    /// <summary>Metres from which a few boxes replace a car's body.</summary>
    private const float BoxesFrom = 60;

    private static readonly uint[] Paints = [0xE8E8E4, 0xC83830, 0xB8BCC4, 0x2E3A4A, 0x4880C8, 0xE8E8E4, 0x98A4B0];
    private static readonly CarBlueprint[] Kinds = [FamilyCars.Saloon, FamilyCars.Estate, Van.Blueprint];

    private readonly Transform[] _cars = new Transform[Count];
    private readonly int[] _lanes = new int[Count];
    private readonly float[] _travelled = new float[Count];

    private float Length => way.To - way.From;

    public void Update() => Move(Host.Clock.DeltaTime);

    protected override void OnWake()
    {
        (Mesh Near, Mesh Far)[] meshes = [.. Paints.Select(static (paint, i) => Build(Kinds[i % Kinds.Length], Color.Hex(paint)))];
        for (var i = 0; i < Count; i++)
        {
            var (near, far) = meshes[i % meshes.Length];
            var look = new MeshRenderer
            {
                Mesh = near,
                FarMesh = far,
                FarFrom = BoxesFrom,
                Materials = materials,
                VisibleTo = 550,
                CastsShadow = false,
            };
            _cars[i] = new SceneObject("car", SceneObject).Add(look).Transform;
            _lanes[i] = (int)(PositionRandom.Roll(i, 1) * OppositeCarriageway.LaneCount);
            _travelled[i] = (i + Unevenness * PositionRandom.Roll(i, 0)) / Count * Length;
        }
        Move(0);
    }

    private static (Mesh Near, Mesh Far) Build(CarBlueprint kind, Color paint)
    {
        var shape = BakedCar.Open(kind).Far;
        var (near, far) = (new PropBuilder(new MeshBuilder(), isFar: false, 0), new PropBuilder(new MeshBuilder(), isFar: true, 0));
        Body(near, shape, paint);
        foreach (var (place, radius, width) in kind.Wheels.All)
            if (place.X > 0)
                near.Axle(place with { X = -place.X - width / 2 }, place with { X = place.X + width / 2 }, radius);
        Boxes(far, shape.Min, shape.Max, paint);
        foreach (var b in (ReadOnlySpan<PropBuilder>)[near, far])
            Shadow(b, shape.Min, shape.Max);
        return (near.Mesh.Build("oncoming car"), far.Mesh.Build("oncoming car far"));
    }

    /// <summary>The traffic's body for the distance, with its colours in the vertices: it takes two draw calls.</summary>
    private static void Body(PropBuilder b, Mesh shape, Color paint)
    {
        for (var slot = 0; slot < shape.Parts.Length; slot++)
        {
            b.In(
                (CarSlot)slot is CarSlot.HeadLamp or CarSlot.BrakeLamp ? SurfaceKind.Neon : SurfaceKind.Matt,
                (CarSlot)slot switch
                {
                    CarSlot.Paint => paint,
                    CarSlot.Glass => Color.Hex(0x2C3846),
                    CarSlot.HeadLamp => Color.Hex(0xFFF8E8),
                    CarSlot.BrakeLamp => Color.Hex(0xB01C14),
                    CarSlot.Print => Color.Hex(0xC8C8C4),
                    _ => Color.Hex(0x26272A),
                }
            );
            var corners = shape.Parts[slot];
            for (var i = 0; i < corners.Length; i += 3)
                b.Mesh.Triangle(Copy(corners[i]), Copy(corners[i + 1]), Copy(corners[i + 2]));
        }

        uint Copy(uint vertex) => b.Mesh.Point(shape.Vertices[vertex].Position, shape.Vertices[vertex].Normal);
    }

    private static void Boxes(PropBuilder b, Vector3 min, Vector3 max, Color paint)
    {
        const float belt = 0.95f;
        var isVan = max.Y > 2;
        var (rear, roof) = (isVan ? min.Z : -1.4f, max.Y);
        b.In(SurfaceKind.Matt, 0x202124).Block(min.X + 0.1f, 0, min.Z + 0.5f, max.X - 0.1f, 0.35f, max.Z - 0.5f, top: false);
        b.In(SurfaceKind.Matt, paint).Frustum(0.3f, min.X, max.X, min.Z, max.Z, belt, 0.06f, min.Z + 0.05f, max.Z - 0.2f);
        b.Box(min.X + 0.2f, roof - 0.06f, rear + 0.5f, max.X - 0.2f, roof, 0.35f);
        b.In(SurfaceKind.Glass, 0).Frustum(belt, min.X + 0.06f, max.X - 0.06f, rear, 1.1f, roof - 0.06f, 0.12f, rear + 0.5f, 0.3f);
        foreach (var x in (ReadOnlySpan<float>)[-0.85f, 0.4f])
            b.In(SurfaceKind.Neon, 0xFFF8E8).Pane(x, 0.62f, x + 0.45f, 0.82f, max.Z);
    }

    private static void Shadow(PropBuilder b, Vector3 min, Vector3 max)
    {
        const float above = 0.04f;
        b.In(SurfaceKind.Matt, 0x28282C)
            .Mesh.Face(new(min.X, above, max.Z), new(max.X, above, max.Z), new(max.X, above, min.Z), new(min.X, above, min.Z));
    }

    private void Move(float seconds)
    {
        for (var i = 0; i < Count; i++)
        {
            _travelled[i] = (_travelled[i] + Speed * seconds) % Length;
            var at = way.To - _travelled[i];
            var position = way.InLane(road, at, _lanes[i]);
            _cars[i].SetPositionAndRotation(position, Angles.LookRotation(way.InLane(road, at - 2, _lanes[i]) - position));
        }
    }
}
