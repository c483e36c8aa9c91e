using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Effects;

/// <summary>Flames that lick out of a wreck's engine bay, with embers and a pillar of black smoke that rises from their tips.</summary>
public static class EngineFire
{
    /// <summary>The middle of the engine bay, in shares of the car's size from its middle on the ground.</summary>
    private static readonly Vector3 EngineBay = new(0, 0.5f, 0.34f);

    /// <summary>Metres above the engine at which the flames turn into smoke.</summary>
    private const float SmokeHeight = 0.95f;

    /// <summary>Metres: width of the light on the road, and reach of the one that also lights cars and walls at night.</summary>
    private const float LitWidth = 9,
        NightReach = 11;

    private static readonly ParticleLook Flames = new()
    {
        Rate = 62,
        MaxCount = 52,
        Lifetime = (0.4f, 0.9f),
        Size = (0.7f, 1.2f),
        Growth = 0.3f,
        Speed = (0.7f, 1.7f),
        Spread = 18,
        StartBox = new(0.55f, 0.4f, 0.05f),
        Carried = 0.99f,
        Gravity = -3.4f,
        Drag = 0.5f,
        ClearDistance = 1,
        StartColor = Color.White * 1.35f,
        EndColor = Color.Hex(0xFF8A5A, 0.1f),
        FadesFrom = 0.35f,
        Glows = true,
        Cover = 0.8f,
        MostTurn = 14,
        Map = PaintTongue(),
    };

    /// <summary>They flicker, since each lives only for a moment.</summary>
    private static readonly ParticleLook Glow = new()
    {
        Rate = 16,
        MaxCount = 6,
        Lifetime = (0.18f, 0.32f),
        Size = (3.2f, 4.4f),
        Speed = (0, 0.2f),
        StartBox = new(0.2f, 0.2f, 0.1f),
        Carried = 1,
        ClearDistance = 2,
        StartColor = Color.Hex(0xFF7A20, 0.7f),
        EndColor = Color.Hex(0xFF5A10, 0),
        Glows = true,
        Map = EffectTextures.SoftGlow,
    };

    private static readonly ParticleLook Embers = new()
    {
        Rate = 17,
        MaxCount = 32,
        Lifetime = (0.9f, 1.9f),
        Size = (0.05f, 0.1f),
        Speed = (1, 3),
        Spread = 38,
        StartBox = new(0.5f, 0.4f, 0.1f),
        Carried = 0.97f,
        Gravity = -1.4f,
        Drag = 0.5f,
        ClearDistance = 1,
        StartColor = Color.Hex(0xFFC060) * 2.2f,
        EndColor = Color.Hex(0xFF4A10, 0.2f),
        Glows = true,
        Map = EffectTextures.SoftGlow,
    };

    /// <summary>It never ends above the fire: the rate keeps as many alive as there is room for.</summary>
    private static readonly ParticleLook Smoke = new()
    {
        Rate = 17,
        MaxCount = 56,
        Lifetime = (2.2f, 3.4f),
        Size = (0.75f, 1.15f),
        Growth = 3.4f,
        Speed = (1.3f, 2.1f),
        Spread = 12,
        StartBox = new(0.35f, 0.25f, 0.15f),
        Carried = 0.97f,
        Gravity = -0.9f,
        Drag = 0.4f,
        ClearDistance = 2,
        StartColor = Color.Hex(0x464244, 0.95f),
        EndColor = Color.Hex(0x84848A, 0),
        FadesFrom = 0.2f,
        MostTurn = 25,
        Map = EffectTextures.Billow,
    };

    private static readonly Material FireLight = new("light of a fire")
    {
        BaseColor = Color.Hex(0xFF7A24) * 1.5f,
        BaseMap = EffectTextures.SoftGlow,
        Surface = Surface.Glow,
    };

    public static void Add(SceneObject car, Vector3 size)
    {
        var place = EngineBay * size;
        var light = new SceneObject("Fire light", car) { Transform = { LocalPosition = place, LocalScale = new(LitWidth) } };
        light.Add(
            new MeshRenderer
            {
                Mesh = GroundQuad.Mesh,
                Materials = [FireLight],
                CastsShadow = false,
            }
        );
        light.Add(
            new Lamp
            {
                Color = Color.Hex(0xFF8A30),
                Radius = NightReach,
                Halo = 0,
            }
        );
        light.SetActive(false);
        car.Add(
            new CarFire
            {
                Light = light,
                Emitters = [Emitter(Smoke, SmokeHeight), Emitter(Glow, 0.3f), Emitter(Flames, 0), Emitter(Embers, 0.2f)],
            }
        );

        ParticleEmitter Emitter(ParticleLook look, float height) =>
            new SceneObject("Fire", car)
            {
                Transform = { LocalPosition = place + height * Vector3.UnitY, LocalRotation = Angles.FromEuler(-90, 0, 0) },
            }.Add(
                new ParticleEmitter(look)
                {
                    PlaysAtOnce = true,
                    RateFactor = 0,
                    EmitsWhileStopped = true,
                }
            );
    }

    /// <summary>A bent tongue of fire: nearly white inside, orange around, with a dark red tip.</summary>
    private static Texture PaintTongue() =>
        Pictures.Paint(
            "flame",
            64,
            64,
            static (x, y) =>
            {
                const float widest = 0.26f;
                var height = 1 - y;
                var width =
                    0.36f
                    * (
                        height < widest
                            ? MathF.Sqrt(1 - MathF.Pow(1 - height / widest, 2))
                            : MathF.Pow(1 - (height - widest) / (1 - widest), 0.9f)
                    );
                var bend = 0.09f * MathF.Sin(height * 7) * height;
                var inside = 1 - MathF.Abs(x - 0.5f - bend) / MathF.Max(width, 0.001f);
                var heat = Math.Clamp(inside, 0, 1) * (1.15f - height);
                var color = Pictures.Between(heat, (0, 0x701405), (0.1f, 0xD8340A), (0.28f, 0xFF7A14), (0.5f, 0xFFC23C), (0.75f, 0xFFF4C8));
                return color.WithAlpha(Smoothing.Ramp(inside, 0, 0.3f) * Smoothing.Ramp(height, 0, 0.08f));
            }
        );
}
