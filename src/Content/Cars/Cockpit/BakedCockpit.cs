using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>A car as its driver sees it.</summary>
/// <param name="Shell">The cabin and the front of the body, with the slots of the whole car.</param>
/// <param name="DialSpeed">The end of the speedometer in km/h.</param>
public sealed record BakedCockpit(Mesh Shell, Mesh SteeringWheel, int DialSpeed)
{
    /// <summary>Metres from the driver's eyes within which the camera sees it: more than the settings can move the camera.</summary>
    public const float Reach = 0.5f;

    public static BakedCockpit Read(BinaryReader from) => new(Mesh.Read(from), Mesh.Read(from), from.ReadInt32());

    public void Write(BinaryWriter to)
    {
        Shell.Write(to);
        SteeringWheel.Write(to);
        to.Write(DialSpeed);
    }
}
