using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps.Workshop;

/// <summary>A part of the landscape that is drawn or left out as a whole; its mesh has one part for each <see cref="Stuff"/>.</summary>
internal sealed record MapPiece(Mesh Mesh, Mesh? FarMesh, float FarFrom, float VisibleTo)
{
    public bool CastsShadow { get; init; }

    public void Write(BinaryWriter to)
    {
        Mesh.Write(to);
        to.Write(FarMesh != null);
        FarMesh?.Write(to);
        to.Write(FarFrom);
        to.Write(VisibleTo);
        to.Write(CastsShadow);
    }

    public static MapPiece Read(BinaryReader from) =>
        new(Mesh.Read(from), from.ReadBoolean() ? Mesh.Read(from) : null, from.ReadSingle(), from.ReadSingle()) { CastsShadow = from.ReadBoolean() };
}
