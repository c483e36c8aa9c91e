/*
 * Holds a finished map and carries it to and from a stream of bytes. Nothing in the stream names a
 * field, so Read has to take back exactly what Write put there, in the same order and with the
 * same types; a new field needs its place in both.
 */
using System.Runtime.InteropServices;
using Slipline.Engine.Drawing;
using Slipline.Game.World;

namespace Slipline.Content.Maps;

/// <summary>A finished map: drawn pieces, collision meshes, lamps, moving scenery, and which pieces are visible from where.</summary>
internal sealed record MapModel(
    IReadOnlyList<MapPiece> Pieces,
    Mesh Ground,
    Mesh Walls,
    CollisionBox[] Buildings,
    LampPost[] Lamps,
    Mover[] Movers,
    Waypoint[] Railway,
    bool[] Sights
)
{
    public void Write(Stream stream)
    {
        using var to = new BinaryWriter(stream, System.Text.Encoding.UTF8, leaveOpen: true);
        to.Write(Pieces.Count);
        foreach (var piece in Pieces)
            piece.Write(to);
        Ground.Write(to);
        Walls.Write(to);
        Write(to, Buildings);
        Write(to, Lamps);
        Write(to, Movers);
        Write(to, Railway);
        Write(to, Sights);
    }

    public static MapModel Read(Stream stream)
    {
        // Disposing this reader also closes the stream, while Write leaves its stream open.
        using var from = new BinaryReader(stream);
        var pieces = new MapPiece[from.ReadInt32()];
        for (var i = 0; i < pieces.Length; i++)
            pieces[i] = MapPiece.Read(from);
        // C# evaluates arguments from left to right, so their order here is the reading order:
        // ground before walls, then the arrays.
        return new MapModel(
            pieces,
            Mesh.Read(from),
            Mesh.Read(from),
            Read<CollisionBox>(from),
            Read<LampPost>(from),
            Read<Mover>(from),
            Read<Waypoint>(from),
            Read<bool>(from)
        );
    }

    private static void Write<T>(BinaryWriter to, T[] items)
        where T : unmanaged
    {
        // The count goes first, then the array's raw memory, so changing the fields of T changes
        // the format.
        to.Write(items.Length);
        to.Write(MemoryMarshal.AsBytes(items.AsSpan()));
    }

    private static T[] Read<T>(BinaryReader from)
        where T : unmanaged
    {
        var items = new T[from.ReadInt32()];
        // Throws if the stream ends before the array is full.
        from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(items.AsSpan()));
        return items;
    }
}
