using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>A part of the landscape that is drawn or culled as a whole. Its mesh has one part for each <see cref="SurfaceKind"/>.</summary>
internal sealed record MapPiece(Mesh Mesh, Mesh? FarMesh, float FarFrom, float VisibleTo)
{
    public const float Everywhere = 20000;

    /// <summary>Null: casts no shadow.</summary>
    public Mesh? ShadowMesh { get; init; }

    public void Write(BinaryWriter to)
    {
        Mesh.Write(to);
        WriteIfAny(to, FarMesh);
        to.Write(FarFrom);
        to.Write(VisibleTo);
        WriteIfAny(to, ShadowMesh);
    }

    public static MapPiece Read(BinaryReader from) =>
        new(ReadMesh(from), ReadIfAny(from), from.ReadSingle(), from.ReadSingle()) { ShadowMesh = ReadIfAny(from) };

    private static void WriteIfAny(BinaryWriter to, Mesh? mesh)
    {
        to.Write(mesh != null);
        mesh?.Write(to);
    }

    private static Mesh? ReadIfAny(BinaryReader from) => from.ReadBoolean() ? ReadMesh(from) : null;

    private static Mesh ReadMesh(BinaryReader from)
    {
        var mesh = Mesh.Read(from);
        mesh.IsOnlyDrawn = true;
        return mesh;
    }
}
