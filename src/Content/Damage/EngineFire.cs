using Slipline.Content.Effects;
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Damage;

/// <summary>Flames that lick out of a wreck's engine bay, with embers and a pillar of black smoke that rises from their tips.</summary>
public static class EngineFire
{
    /// <summary>The middle of the engine bay, in shares of the car's size from its middle on the ground.</summary>
    private static readonly Vector3 EngineBay = new(0, 0.5f, 0.34f);

    /// <summary>Metres above the engine at which the flames turn into smoke.</summary>
    private const float SmokeHeight = 0.95f;

    /// <summary>Metres: width of the light on the road.</summary>
    private const float LitWidth = 6;

    /// <summary>Metres: reach of the light that also falls on cars and walls at night.</summary>
    private const float NightReach = 11;

    private const int FlamePictures = 4;

    private static readonly ParticleLook Flames = new()
    {
        Rate = 56,
        MaxCount = 44,
        Lifetime = (0.35f, 0.85f),
        Size = (0.55f, 1.6f),
        Growth = 0.55f,
        Speed = (0.4f, 1.9f),
        Spread = 24,
        StartBox = new(0.5f, 0.35f, 0.05f),
        Carried = 0.99f,
        Gravity = -2.6f,
        Drag = 0.4f,
        Wind = CarEffects.Breeze,
        ClearDistance = 1,
        Nearer = 0.5f,
        StartColor = Color.White * 1.08f,
        EndColor = Color.Hex(0xFF6A3A, 0),
        FadesFrom = 0.25f,
        Glows = true,
        Cover = 0.45f,
        MaxTurn = 20,
        Map = PaintFlames(),
        Pictures = FlamePictures,
    };

    /// <summary>They flicker, since each lives only for a moment.</summary>
    private static readonly ParticleLook Glow = new()
    {
        Rate = 12,
        MaxCount = 4,
        Lifetime = (0.18f, 0.32f),
        Size = (2.6f, 3.6f),
        Speed = (0, 0.2f),
        StartBox = new(0.2f, 0.2f, 0.1f),
        Carried = 1,
        ClearDistance = 2,
        StartColor = Color.Hex(0xFF7A20, 0.45f),
        EndColor = Color.Hex(0xFF5A10, 0),
        Glows = true,
        Map = EffectTextures.SoftGlow,
    };

    private static readonly ParticleLook Embers = new()
    {
        Rate = 22,
        MaxCount = 36,
        Lifetime = (0.9f, 1.9f),
        Size = (0.06f, 0.13f),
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
        Rate = 13,
        MaxCount = 46,
        Lifetime = (2, 3.8f),
        Size = (0.6f, 1.3f),
        Growth = 3.4f,
        Speed = (1.2f, 2.4f),
        Spread = 14,
        StartBox = new(0.35f, 0.25f, 0.15f),
        Carried = 0.97f,
        Gravity = -0.9f,
        Drag = 0.5f,
        Wind = CarEffects.Breeze,
        ClearDistance = 2,
        StartColor = Color.Hex(0x38343A, 0.95f),
        EndColor = Color.Hex(0x8C8A90, 0),
        FadesFrom = 0.08f,
        Map = EffectTextures.Billow,
        Pictures = EffectTextures.Billows,
    };

    private static readonly Material FireLight = new("light of a fire")
    {
        BaseColor = Color.Hex(0xFF7A24) * 0.4f,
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
                Emitters = [Emitter(Smoke, SmokeHeight), Emitter(Glow, 0.3f), Emitter(Flames, 0.3f), Emitter(Embers, 0.2f)],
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

    /// <summary>Ragged flames that split into tongues: nearly white at the foot, orange around, with dark red tips.</summary>
    private static Texture PaintFlames()
    {
        const int size = 96;
        return Pictures.Paint(
            "flames",
            size * FlamePictures,
            size,
            static (u, v) =>
            {
                var picture = MathF.Floor(u * FlamePictures);
                var (x, height) = ((u * FlamePictures - picture) * 2 - 1, 1 - v);
                var seed = picture * 7.3f;
                // Higher up, the flame bends and frays more.
                var bend = (Noise.At(seed, height * 2.2f) - 0.5f) * 0.95f * height;
                var fray =
                    Noise.At((x - bend) * 2.8f + seed, height * 1.6f + 9) * 0.7f + Noise.At((x - bend) * 6 + seed, height * 4) * 0.3f;
                var halfWidth = 0.78f * MathF.Pow(1 - height, 0.7f);
                var inside = 1 - MathF.Abs(x - bend) / MathF.Max(halfWidth, 0.01f);
                var heat =
                    inside * 0.9f
                    + 0.5f
                    - height * 1.05f
                    - 1.1f * Smoothing.Ramp(height, 0.34f, 0)
                    - (0.62f - fray) * (0.6f + height * 2.2f);
                var edge = Smoothing.Ramp(MathF.Abs(x), 1, 0.75f) * Smoothing.Ramp(height, 0, 0.42f) * Smoothing.Ramp(height, 1, 0.85f);
                var color = Pictures.Between(
                    heat,
                    (0, 0x8A1A04),
                    (0.2f, 0xD83C08),
                    (0.48f, 0xFF7A14),
                    (0.78f, 0xFFB838),
                    (1.05f, 0xFFF0BC)
                );
                return color.WithAlpha(Smoothing.Ramp(heat, 0, 0.5f) * edge);
            }
        );
    }
}
