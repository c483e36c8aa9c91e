using Slipline.Content.Maps.Rules;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps.Workshop;

/// <summary>A finished map: everything that is drawn, what cars drive on and bump into, and the lamps.</summary>
internal sealed record MapModel(IReadOnlyList<MapPiece> Pieces, Mesh Ground, Mesh Walls, IReadOnlyList<LampPost> Lamps)
{
    public void Write(Stream stream)
    {
        using var to = new BinaryWriter(stream, System.Text.Encoding.UTF8, leaveOpen: true);
        to.Write(Pieces.Count);
        foreach (var piece in Pieces) piece.Write(to);
        Ground.Write(to);
        Walls.Write(to);
        to.Write(Lamps.Count);
        foreach (var lamp in Lamps) lamp.Write(to);
    }

    public static MapModel Read(Stream stream)
    {
        using var from = new BinaryReader(stream);
        return new MapModel(ReadAll(from, MapPiece.Read), Mesh.Read(from), Mesh.Read(from), ReadAll(from, LampPost.Read));
    }

    private static T[] ReadAll<T>(BinaryReader from, Func<BinaryReader, T> read)
    {
        var items = new T[from.ReadInt32()];
        for (var i = 0; i < items.Length; i++) items[i] = read(from);
        return items;
    }
}
