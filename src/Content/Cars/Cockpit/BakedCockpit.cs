using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>The meshes that replace a car's body while the camera is in the driver's seat.</summary>
/// <param name="Shell">The cabin and the front of the body, with the slots of the whole car.</param>
/// <param name="Windscreen">What the glass before the driver mirrors: veils with their strength in the vertices.</param>
/// <param name="Mirrors">The glass of the mirrors.</param>
/// <param name="MilesDial">The face that covers the speedometer in km/h for a player who has chosen miles.</param>
/// <param name="Map">Null for a car without a navigation screen.</param>
/// <param name="DialSpeed">The end of the speedometer in km/h.</param>
/// <param name="Waist">The height of the side windows' lower edge, in metres from the driver's eyes.</param>
public sealed record BakedCockpit(
    Mesh Shell,
    Mesh SteeringWheel,
    Mesh Windscreen,
    Mesh Mirrors,
    Mesh MilesDial,
    MapScreen? Map,
    int DialSpeed,
    float HalfWidth,
    float Waist,
    bool IsOpen,
    Color Glow
)
{
    /// <summary>Metres from the driver's eyes within which the cockpit replaces the body: more than the settings can move the camera.</summary>
    public const float Reach = Cabin.Reach;

    public static BakedCockpit Read(BinaryReader from) =>
        new(
            Mesh.Read(from),
            Mesh.Read(from),
            Mesh.Read(from),
            Mesh.Read(from),
            Mesh.Read(from),
            from.ReadBoolean() ? MapScreen.Read(from) : null,
            from.ReadInt32(),
            from.ReadSingle(),
            from.ReadSingle(),
            from.ReadBoolean(),
            new(from.ReadSingle(), from.ReadSingle(), from.ReadSingle())
        );

    public void Write(BinaryWriter to)
    {
        Shell.Write(to);
        SteeringWheel.Write(to);
        Windscreen.Write(to);
        Mirrors.Write(to);
        MilesDial.Write(to);
        to.Write(Map != null);
        Map?.Write(to);
        to.Write(DialSpeed);
        to.Write(HalfWidth);
        to.Write(Waist);
        to.Write(IsOpen);
        to.Write(Glow.R);
        to.Write(Glow.G);
        to.Write(Glow.B);
    }
}

/// <summary>The part of a screen that shows the moving map, in the car's space and in metres.</summary>
public readonly record struct MapScreen(Vector3 Centre, Vector2 Half)
{
    public static MapScreen Read(BinaryReader from) =>
        new(new(from.ReadSingle(), from.ReadSingle(), from.ReadSingle()), new(from.ReadSingle(), from.ReadSingle()));

    public void Write(BinaryWriter to)
    {
        to.Write(Centre.X);
        to.Write(Centre.Y);
        to.Write(Centre.Z);
        to.Write(Half.X);
        to.Write(Half.Y);
    }
}
