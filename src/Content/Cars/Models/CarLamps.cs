using Slipline.Content.Effects;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars.Models;

/// <summary>The lamps of a car: glass that lights up, a glow around it, and beams on the road at night.</summary>
public static class CarLamps
{
    private const float Beam = 34, BeamRadius = 9;

    public static IReadOnlyDictionary<CarSlot, CarLamp> Build(SceneObject body, CarShape shape, Material[] materials, bool followsPedals) =>
        shape.Lamps.GroupBy(static lamp => lamp.Slot).ToDictionary(static group => group.Key, group => Build(body, group.Key, [.. group.Select(static lamp => lamp.Place)], materials[(int)group.Key], followsPedals && group.Key is CarSlot.BrakeLamp or CarSlot.ReverseLamp));

    private static CarLamp Build(SceneObject body, CarSlot slot, Vector3[] places, Material glass, bool isDimmed)
    {
        var isHead = slot == CarSlot.HeadLamp;
        var light = LightOf(slot);
        var lamp = new SceneObject(slot.ToString(), body);
        var glow = LampGlow.Material(light);
        // What stands close together shines as one.
        var markers = places.GroupBy(static place => (MathF.Sign(place.X), MathF.Sign(place.Z))).Select(group =>
        {
            var place = group.Aggregate(static (a, b) => a + b) / group.Count();
            var marker = new SceneObject("Light", lamp) { Transform = { LocalPosition = place, LocalRotation = Angles.FromEuler(0, place.Z < 0 ? 180 : 0, 0) } };
            if (isHead) marker.Add(new Lamp { Color = light * 0.7f, Beam = Beam, Radius = BeamRadius, Halo = 1.3f });
            else marker.Add(new MeshRenderer { Mesh = LampGlow.Quad, Materials = [glow], CastsShadow = false, VisibleTo = 250 });
            return marker;
        }).ToArray();
        // Dimmed lamps are always there: the driver's pedals set how bright they are.
        if (isDimmed) glow.BaseColor = light.WithAlpha(0);
        else if (!isHead) lamp.Add(new LampGlass(glass, light * (slot == CarSlot.BrakeLamp ? 2.6f : 1.8f)));
        lamp.SetActive(isHead || isDimmed);
        return new CarLamp(lamp, glow, markers);
    }

    private static Color LightOf(CarSlot slot) => slot switch
    {
        CarSlot.HeadLamp => Color.Hex(0xFFF1D6),
        CarSlot.BrakeLamp => new(1, 0.05f, 0.03f),
        CarSlot.ReverseLamp => Color.Hex(0xE8ECFF),
        _ => new(1, 0.42f, 0.03f),
    };
}
