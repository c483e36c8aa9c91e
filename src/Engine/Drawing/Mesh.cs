using System.Runtime.InteropServices;

namespace Slipline.Engine.Drawing;

[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector3 Position, Vector3 Normal, Vector2 Uv, uint Rgba);

/// <summary>
/// Vertices, and one list of triangles for each material slot. Seen from outside, the vertices a, b, c of a
/// triangle satisfy (b − a) × (c − a) pointing outward.
/// </summary>
public sealed class Mesh
{
    public Mesh(string name, Vertex[] vertices, uint[][] parts)
    {
        Name = name;
        Vertices = vertices;
        Parts = parts;
        (Min, Max) = MeasureBounds(vertices);
    }

    public string Name { get; }
    public Vertex[] Vertices { get; private set; }

    /// <summary>Three indices to a triangle. Part i is drawn with material i.</summary>
    public uint[][] Parts { get; }

    public Vector3 Min { get; private set; }
    public Vector3 Max { get; private set; }

    /// <summary>Marks a mesh whose vertices only the renderer reads. It frees them once it has its own copy.</summary>
    public bool IsOnlyDrawn { get; set; }

    /// <summary>Increases whenever the vertices change.</summary>
    public int Version { get; private set; }
    public int TriangleCount => Parts.Sum(static part => part.Length) / 3;

    /// <summary>The renderer's copy of this mesh.</summary>
    public object? GpuCopy { get; set; }

    /// <summary>Call this after writing to <see cref="Vertices"/>.</summary>
    public void Refresh()
    {
        (Min, Max) = MeasureBounds(Vertices);
        Version++;
    }

    public void ReleaseVertices()
    {
        if (IsOnlyDrawn)
            Vertices = [];
    }

    public void Write(BinaryWriter to)
    {
        to.Write(Name);
        to.Write(Vertices.Length);
        to.Write(MemoryMarshal.AsBytes<Vertex>(Vertices));
        to.Write(Parts.Length);
        foreach (var part in Parts)
        {
            to.Write(part.Length);
            to.Write(MemoryMarshal.AsBytes<uint>(part));
        }
    }

    public static Mesh Read(BinaryReader from)
    {
        var name = from.ReadString();
        var vertices = new Vertex[from.ReadInt32()];
        from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(vertices.AsSpan()));
        var parts = new uint[from.ReadInt32()][];
        for (var i = 0; i < parts.Length; i++)
        {
            parts[i] = new uint[from.ReadInt32()];
            from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(parts[i].AsSpan()));
        }
        return new Mesh(name, vertices, parts);
    }

    private static (Vector3 Min, Vector3 Max) MeasureBounds(Vertex[] vertices)
    {
        if (vertices.Length == 0)
            return default;
        var (min, max) = (vertices[0].Position, vertices[0].Position);
        foreach (var vertex in vertices)
            (min, max) = (Vector3.Min(min, vertex.Position), Vector3.Max(max, vertex.Position));
        return (min, max);
    }
}
