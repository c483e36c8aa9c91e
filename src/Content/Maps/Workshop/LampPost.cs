namespace Slipline.Content.Maps.Workshop;

/// <summary>A lamp that lights what lies below and around it after dark.</summary>
internal readonly record struct LampPost(Vector3 Position, float Reach)
{
    public void Write(BinaryWriter to)
    {
        to.Write(Position.X);
        to.Write(Position.Y);
        to.Write(Position.Z);
        to.Write(Reach);
    }

    public static LampPost Read(BinaryReader from) => new(new(from.ReadSingle(), from.ReadSingle(), from.ReadSingle()), from.ReadSingle());
}
