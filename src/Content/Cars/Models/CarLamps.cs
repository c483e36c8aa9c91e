using Slipline.Content.Effects;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>Builds a car's lamps: glass that lights up, a glow around it, and beams on the road at night.</summary>
public static class CarLamps
{
    /// <summary>The lit part of the road in metres, length and width.</summary>
    private static readonly (float Length, float Radius) PlayerBeam = (34, 9);

    /// <summary>The same for traffic. It is short, since the beams of dense traffic add up.</summary>
    private static readonly (float Length, float Radius) TrafficBeam = (14, 4);

    /// <summary>The same for tail lamps.</summary>
    private static readonly (float Length, float Radius) TailBeam = (0.8f, 2.1f);

    public static IReadOnlyDictionary<CarSlot, CarLamp> Build(SceneObject body, CarShape shape, Material[] materials, bool isPlayers)
    {
        var lamps = shape
            .Lamps.GroupBy(static lamp => lamp.Slot, static lamp => lamp.Place)
            .ToDictionary(static places => places.Key, places => Build(body, places.Key, places, materials[(int)places.Key], isPlayers));
        // The tail lights make a distant car visible at night.
        foreach (var place in lamps[CarSlot.BrakeLamp].Places)
            Marker(body, place.Transform.LocalPosition)
                .Add(
                    new Lamp
                    {
                        Color = LightOf(CarSlot.BrakeLamp) * (isPlayers ? 1.05f : 0.75f),
                        Beam = TailBeam.Length,
                        Radius = TailBeam.Radius,
                        Halo = 0.5f,
                    }
                );
        return lamps;
    }

    private static CarLamp Build(SceneObject body, CarSlot slot, IEnumerable<Vector3> places, Material glass, bool isPlayers)
    {
        var (isHead, isDimmed) = (slot == CarSlot.HeadLamp, isPlayers && slot is CarSlot.BrakeLamp or CarSlot.ReverseLamp);
        var (light, beam) = (LightOf(slot), isPlayers ? PlayerBeam : TrafficBeam);
        var lamp = new SceneObject(slot.ToString(), body);
        var glow = LampGlow.Material(light);
        // Lamps that stand close together share one glow.
        var markers = places
            .GroupBy(static place => (MathF.Sign(place.X), MathF.Sign(place.Z)))
            .Select(group =>
            {
                var marker = Marker(lamp, group.Aggregate(static (a, b) => a + b) / group.Count());
                if (isHead)
                    marker.Add(
                        new Lamp
                        {
                            Color = light * (isPlayers ? 0.7f : 0.55f),
                            Beam = beam.Length,
                            Radius = beam.Radius,
                            Halo = 1.3f,
                        }
                    );
                else
                    marker.Add(
                        new MeshRenderer
                        {
                            Mesh = LampGlow.Quad,
                            Materials = [glow],
                            CastsShadow = false,
                            VisibleTo = 250,
                        }
                    );
                return marker;
            })
            .ToArray();
        // Dimmed lamps are always there: the driver's pedals set how bright they are.
        if (isDimmed)
            glow.BaseColor = light.WithAlpha(0);
        else if (!isHead)
            lamp.Add(new LampGlass(glass, light * (slot == CarSlot.BrakeLamp ? 2.6f : 1.8f)));
        lamp.SetActive(isHead || isDimmed);
        return new CarLamp(lamp, glow, markers);
    }

    private static SceneObject Marker(SceneObject parent, Vector3 place) =>
        new("Light", parent) { Transform = { LocalPosition = place, LocalRotation = Angles.FromEuler(0, place.Z < 0 ? 180 : 0, 0) } };

    private static Color LightOf(CarSlot slot) =>
        slot switch
        {
            CarSlot.HeadLamp => Color.Hex(0xFFF1D6),
            CarSlot.BrakeLamp => new(1, 0.05f, 0.03f),
            CarSlot.ReverseLamp => Color.Hex(0xE8ECFF),
            _ => new(1, 0.42f, 0.03f),
        };
}
