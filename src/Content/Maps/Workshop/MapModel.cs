using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps.Workshop;

/// <summary>A finished map: everything that is drawn, and what cars drive on and bump into.</summary>
internal sealed record MapModel(IReadOnlyList<MapPiece> Pieces)
{
    public void Write(Stream stream)
    {
        using var to = new BinaryWriter(stream, System.Text.Encoding.UTF8, leaveOpen: true);
        to.Write(Pieces.Count);
        foreach (var piece in Pieces) piece.Write(to);
    }

    public static MapModel Read(Stream stream)
    {
        using var from = new BinaryReader(stream);
        var pieces = new MapPiece[from.ReadInt32()];
        for (var i = 0; i < pieces.Length; i++) pieces[i] = MapPiece.Read(from);
        return new MapModel(pieces);
    }
}
