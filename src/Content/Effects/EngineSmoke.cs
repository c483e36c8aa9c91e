using Slipline.Engine.Drawing;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Effects;

/// <summary>The smoke from a damaged car's bonnet: white steam at first, dark smoke when little health is left.</summary>
public static class EngineSmoke
{
    /// <summary>
    /// The source, in shares of the car's size from its middle on the ground. It is to one side, so that the road ahead stays in
    /// view.
    /// </summary>
    private static readonly Vector3 Bonnet = new(-0.17f, 0.68f, 0.35f);

    /// <summary>An end of the front bumper, which drags over the road after a crash.</summary>
    private static readonly Vector3 LoosePart = new(-0.42f, 0.03f, 0.4f);

    /// <summary>The wind draws it back over the roof, and it thins out before it reaches the camera.</summary>
    private static readonly ParticleLook Steam = CarEffects.TyreSmoke with
    {
        Rate = 15,
        MaxCount = 22,
        Lifetime = (0.7f, 1.3f),
        Size = (0.4f, 0.7f),
        Growth = 3.6f,
        Lift = 0,
        Speed = (2.2f, 3.8f),
        Spread = 28,
        StartBox = new(0.3f, 0.2f, 0),
        Carried = 0.97f,
        Gravity = -1.4f,
        Drag = 0.45f,
        ClearDistance = 1.35f,
        StartColor = Color.Hex(0xF0F2F6, 0.4f),
        EndColor = Color.Hex(0xE4E6EC, 0),
    };

    private static readonly ParticleLook Smoke = Steam with
    {
        Rate = 17,
        MaxCount = 60,
        Lifetime = (1, 1.9f),
        Size = (0.5f, 0.85f),
        Growth = 4,
        StartColor = Color.Hex(0x26262A, 0.7f),
        EndColor = Color.Hex(0x4C4C52, 0),
    };

    private static readonly Texture Tongue = EffectTextures.Paint(
        "flame",
        48,
        48,
        static (x, y) =>
        {
            // Pointed at the top, round at the bottom, and bent.
            var across =
                MathF.Abs(x - 0.5f - 0.07f * MathF.Sin(y * 9)) / (0.03f + 0.27f * MathF.Sin(MathF.Pow(y, 1.3f) * MathF.PI * 0.86f));
            return Math.Clamp(1.1f - across * across, 0, 1) * Smoothing.Ramp(y, 0.02f, 0.3f) * Smoothing.Ramp(y, 1, 0.86f);
        }
    );

    /// <summary>They lick out from under the bonnet.</summary>
    private static readonly ParticleLook Flames = new()
    {
        Rate = 46,
        MaxCount = 40,
        Lifetime = (0.3f, 0.7f),
        Size = (0.22f, 0.5f),
        Growth = 0.35f,
        Speed = (0.3f, 1),
        Spread = 25,
        StartBox = new(0.42f, 0.22f, 0.05f),
        Carried = 0.99f,
        Gravity = -2.6f,
        Drag = 0.6f,
        ClearDistance = 1,
        StartColor = Color.Hex(0xFF9A30, 0.75f),
        EndColor = Color.Hex(0xE02A04, 0),
        Glows = true,
        MostTurn = 22,
        Map = Tongue,
    };

    private static readonly ParticleLook Sparks = CarEffects.ScrapeSparks with
    {
        Rate = 110,
        MaxCount = 60,
        Speed = (2, 6),
        Spread = 40,
        LeastSpread = 0,
        StartBox = new(0.1f, 0, 0),
        Carried = 0.35f,
    };

    public static void Add(SceneObject car, Vector3 size)
    {
        car.Add(
            new CarSmoke
            {
                Steam = Emitter(Steam, Bonnet),
                Smoke = Emitter(Smoke, Bonnet),
                Flames = Emitter(Flames, Bonnet),
                Sparks = Emitter(Sparks, LoosePart),
            }
        );

        ParticleEmitter Emitter(ParticleLook look, Vector3 place) =>
            new SceneObject("Engine smoke", car)
            {
                Transform = { LocalPosition = place * size, LocalRotation = Angles.FromEuler(-90, 0, 0) },
            }.Add(
                new ParticleEmitter(look)
                {
                    PlaysAtOnce = true,
                    RateFactor = 0,
                    EmitsWhileStopped = look != Sparks,
                }
            );
    }
}
