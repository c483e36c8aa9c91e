using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>The meshes that replace a car's body while the camera is in the driver's seat.</summary>
/// <param name="Shell">The cabin and the front of the body, with the slots of the whole car.</param>
/// <param name="Windscreen">What the glass before the driver mirrors: veils with their strength in the vertices.</param>
/// <param name="Mirror">The middle of the door mirror's glass.</param>
/// <param name="DialSpeed">The end of the speedometer in km/h.</param>
public sealed record BakedCockpit(Mesh Shell, Mesh SteeringWheel, Mesh Windscreen, Vector3 Mirror, int DialSpeed)
{
    /// <summary>Metres from the driver's eyes within which the cockpit replaces the body: more than the settings can move the camera.</summary>
    public const float Reach = 0.5f;

    public static BakedCockpit Read(BinaryReader from) =>
        new(
            Mesh.Read(from),
            Mesh.Read(from),
            Mesh.Read(from),
            new(from.ReadSingle(), from.ReadSingle(), from.ReadSingle()),
            from.ReadInt32()
        );

    public void Write(BinaryWriter to)
    {
        Shell.Write(to);
        SteeringWheel.Write(to);
        Windscreen.Write(to);
        to.Write(Mirror.X);
        to.Write(Mirror.Y);
        to.Write(Mirror.Z);
        to.Write(DialSpeed);
    }
}
