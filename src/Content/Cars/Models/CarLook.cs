using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars.Models;

/// <summary>The materials of a car's body, one for each slot. Every car has its own: paint and lamps change one by one.</summary>
public static class CarLook
{
    public const float PaintSmoothness = 0.88f;

    public static Material[] Materials(Color paint, Color? accent = null) => [.. Enum.GetValues<CarSlot>().Select(slot => slot switch
    {
        CarSlot.Paint => new Material("paint") { BaseColor = paint, Smoothness = PaintSmoothness, HasCoat = true },
        CarSlot.Accent => new("accent") { BaseColor = accent ?? Color.Hex(0x141519), Smoothness = 0.82f },
        CarSlot.Trim => new("trim") { Smoothness = 0.06f },
        CarSlot.Metal => new("metal") { BaseColor = Color.Hex(0xC6C9CF), Metallic = 1, Smoothness = 0.85f },
        CarSlot.Glass => new("glass") { BaseColor = new(0.03f, 0.04f, 0.05f, 0.74f), Smoothness = 0.96f, Surface = Surface.Transparent },
        CarSlot.Lens => new("lens") { Smoothness = 0.5f, Surface = Surface.Transparent },
        CarSlot.HeadLamp => new("head lamp") { BaseColor = Color.White, Smoothness = 0.9f, Emission = Color.Hex(0xFFF4DC) * 0.9f },
        CarSlot.BrakeLamp => new("brake lamp") { BaseColor = Color.Hex(0xB00A10), Smoothness = 0.8f, Emission = new Color(1, 0.03f, 0.02f) * 0.8f },
        CarSlot.ReverseLamp => new("reverse lamp") { BaseColor = Color.Hex(0xD8DADC), Smoothness = 0.9f },
        _ => new("turn lamp") { BaseColor = Color.Hex(0xD87010), Smoothness = 0.9f },
    })];
}
