using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Damage;

/// <summary>The axles, exhaust and frame under a traffic car. Only cars that were hit have them, since only those roll over.</summary>
internal static class Undercarriage
{
    private static readonly Color Steel = Color.Hex(0x9297A0);
    private static readonly Color Frame = Color.Hex(0x6A6F77);
    private static readonly Color Exhaust = Color.Hex(0xC8B8A0);
    private static readonly Color Alloy = Color.Hex(0xC0C5CC);
    private static readonly Color Tank = Color.Hex(0x36383E);

    private static readonly uint Floor = Color.Hex(0x4E5157).ToRgba();

    /// <summary>Cosine between the normal of a floor and straight down.</summary>
    private const float FacesDown = 0.95f;

    /// <summary>Metres above the lowest point of the body below which a surface is its floor.</summary>
    private const float FloorDepth = 0.2f;

    /// <param name="car">The mesh without damage.</param>
    /// <param name="hubs">The middles of the wheels.</param>
    public static Mesh AddTo(Mesh car, Vector3[] hubs)
    {
        var mesh = new MeshBuilder();
        mesh.Append(WithLighterFloor(car));
        mesh.Part = (int)CarSlot.Trim;
        var (front, rear) = (hubs.Max(static hub => hub.Z), hubs.Min(static hub => hub.Z));
        var (track, axle, floor) = (hubs.Max(static hub => hub.X), hubs[0].Y, car.Min.Y);
        mesh.Color = Frame;
        mesh.Box(new(0, floor, front), new(track, 0.08f, 0.14f));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            mesh.Box(new(side * 0.5f * track, floor, (front + rear) / 2), new(0.09f, 0.07f, front - rear + 0.9f));
            // The arms that hold the front wheels.
            foreach (var from in (ReadOnlySpan<float>)[-0.28f, 0.14f])
                mesh.Tube(new(side * 0.35f * track, floor, front + from), new(side * track, axle - 0.08f, front), 0.035f, 0.03f, 5);
        }
        mesh.Color = Steel;
        mesh.Tube(new(-track, floor, rear), new(track, floor, rear), 0.055f, 0.055f, 6);
        mesh.Tube(new(0, floor, rear), new(0, floor, front - 0.4f), 0.035f, 0.035f, 5);
        mesh.Color = Alloy;
        mesh.Box(new(0, floor, front + 0.3f), new(0.42f, 0.1f, 0.4f));
        mesh.Color = Tank;
        mesh.Box(new(-0.22f * track, floor, rear + 0.5f), new(0.55f * track, 0.12f, 0.5f));
        mesh.Color = Exhaust;
        var silencer = new Vector3(0.25f * track, floor, rear - 0.35f);
        mesh.Tube(silencer with { Z = front }, silencer, 0.035f, 0.035f, 5, caps: false);
        mesh.Tube(silencer, silencer - Vector3.UnitZ * 0.4f, 0.1f, 0.1f);
        return mesh.Build(car.Name);
    }

    /// <summary>The floor of a whole car is black.</summary>
    private static Mesh WithLighterFloor(Mesh car)
    {
        var vertices = car.Vertices.ToArray();
        foreach (var corner in car.Parts[(int)CarSlot.Trim])
        {
            ref var vertex = ref vertices[corner];
            if (vertex.Normal.Y < -FacesDown && vertex.Position.Y < car.Min.Y + FloorDepth)
                vertex = vertex with { Rgba = Floor };
        }
        return new Mesh(car.Name, vertices, car.Parts);
    }
}
