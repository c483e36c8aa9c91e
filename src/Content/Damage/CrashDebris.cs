using Slipline.Content.Effects;
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Damage;

/// <summary>
/// The debris of a crash. It splashes to the sides and upwards from where the cars met, since the car itself hides the place of most
/// crashes.
/// </summary>
public static class CrashDebris
{
    private static readonly Texture Shard = Polygon("shard", new(0.5f, 0.03f), new(0.88f, 0.72f), new(0.2f, 0.96f));
    private static readonly Texture Crumb = Polygon(
        "crumb",
        new(0.3f, 0.04f),
        new(0.78f, 0.2f),
        new(0.86f, 0.7f),
        new(0.42f, 0.96f),
        new(0.16f, 0.55f)
    );

    /// <summary>Specks of paint. They are small, since they are flat: <see cref="BrokenParts"/> throws what is larger.</summary>
    private static readonly ParticleLook PaintCrumbs = new()
    {
        Burst = 18,
        MaxCount = 32,
        Lifetime = (6, 9),
        FadesFrom = 0.9f,
        Size = (0.02f, 0.055f),
        Speed = (2, 8),
        MinSpread = 35,
        Spread = 95,
        StartBox = new(0.7f, 0.2f, 0.2f),
        Carried = 0.75f,
        Gravity = 17,
        Drag = 0.7f,
        Tumble = 900,
        Bounce = 0.3f,
        ClearDistance = 2,
        Map = Crumb,
    };

    private static readonly ParticleLook Plastic = PaintCrumbs with
    {
        Burst = 30,
        MaxCount = 44,
        Size = (0.03f, 0.1f),
        StartColor = Color.Hex(0x34353A),
        EndColor = Color.Hex(0x34353A, 0),
    };

    internal static readonly ParticleLook Glass = PaintCrumbs with
    {
        Burst = 190,
        MaxCount = 300,
        Lifetime = (18, 30),
        // Any larger, they would look like paper on the road.
        Size = (0.014f, 0.034f),
        // A ring round the two noses.
        Speed = (2, 11),
        MinSpread = 55,
        Spread = 105,
        Tumble = 1400,
        Bounce = 0.22f,
        StartColor = Color.Hex(0xC4E6F4, 0.36f),
        EndColor = Color.Hex(0xC4E6F4, 0),
        Glows = true,
        Glint = 7,
        ClearDistance = 2.2f,
        Map = Shard,
    };

    /// <summary>They are over within half a second.</summary>
    internal static readonly ParticleLook Sparks = CarEffects.CrashSparks with
    {
        Burst = 90,
        MaxCount = 110,
        Lifetime = (0.12f, 0.45f),
        Size = (0.008f, 0.026f),
        Speed = (3, 20),
        MinSpread = 30,
        Spread = 110,
        StartBox = new(0.4f, 0.1f, 0.1f),
        Gravity = 14,
        Drag = 2.5f,
        Bounce = 0.4f,
        ClearDistance = 2.2f,
    };

    /// <summary>
    /// Ragged dust that leaves the other car in view, gone before it hides the road. It keeps pace with the car at first, or it would
    /// drift between the car and the camera.
    /// </summary>
    private static readonly ParticleLook Dust = new()
    {
        Burst = 22,
        MaxCount = 24,
        Lifetime = (0.18f, 0.45f),
        Size = (0.4f, 1.2f),
        Growth = 2.2f,
        Lift = 0.6f,
        Speed = (1.5f, 9),
        MinSpread = 30,
        Spread = 95,
        StartBox = new(1.2f, 0.3f, 0.3f),
        Carried = 0.95f,
        Gravity = -0.5f,
        Drag = 1.2f,
        ClearDistance = 4,
        StartColor = Color.Hex(0xCBBFAE, 0.5f),
        EndColor = Color.Hex(0xE4E0DA, 0),
        Map = EffectTextures.Billow,
        Pictures = EffectTextures.Billows,
    };

    /// <summary>Earth and grit from behind a rail or off a wall. It stands higher than the car, which hides the wall.</summary>
    private static readonly ParticleLook WallDust = Dust with
    {
        Burst = 26,
        MaxCount = 30,
        Lifetime = (0.7f, 1.9f),
        Size = (0.9f, 1.7f),
        Growth = 2.4f,
        Speed = (1.5f, 6.5f),
        MinSpread = 5,
        Spread = 75,
        StartBox = new(1.4f, 0.3f, 0.2f),
        Carried = 0.35f,
        Gravity = 0.4f,
        StartColor = Color.Hex(0xB89E7C, 0.62f),
        EndColor = Color.Hex(0xCDBBA0, 0),
    };

    /// <summary>It shoots out flat from under the wheels.</summary>
    private static readonly ParticleLook Landing = Dust with
    {
        Burst = 14,
        MaxCount = 14,
        Lifetime = (0.2f, 0.5f),
        Size = (0.4f, 0.7f),
        Growth = 2.6f,
        Speed = (1.5f, 4.5f),
        MinSpread = 60,
        Spread = 88,
        StartBox = new(1.5f, 0.3f, 0),
        Carried = 0.6f,
        StartColor = Color.Hex(0xCBBFAE, 0.42f),
    };

    /// <summary>Broken posts and chips of stone.</summary>
    private static readonly ParticleLook WallSplinters = PaintCrumbs with
    {
        Burst = 46,
        MaxCount = 60,
        Size = (0.05f, 0.17f),
        Speed = (3, 10),
        MinSpread = 5,
        Spread = 70,
        StartBox = new(0.9f, 0.2f, 0.2f),
        Carried = 0.4f,
        StartColor = Color.Hex(0x5E4A36),
        EndColor = Color.Hex(0x5E4A36, 0),
        Map = Shard,
    };

    internal static readonly ParticleLook Flash = new()
    {
        Burst = 3,
        MaxCount = 3,
        // After a hard crash, time runs slowly: it has to be gone before the cars part.
        Lifetime = (0.02f, 0.045f),
        // Its rays reach out from behind the car.
        Size = (2.6f, 5),
        Growth = 1.2f,
        Carried = 0.7f,
        ClearDistance = 3,
        StartColor = Color.Hex(0xFFD9A0, 0.9f),
        EndColor = Color.Hex(0xFF7A20, 0),
        Glows = true,
        Map = EffectTextures.Glow("flash", 256, ShineOfFlash),
    };

    public static void Add(SceneObject car, CarModel model)
    {
        var paint = Emitter(PaintCrumbs);
        car.Add(
            new CarCrashDebris
            {
                Splash = [Emitter(Flash), Emitter(Plastic), paint, Emitter(Glass), Emitter(Sparks)],
                Dust = Emitter(Dust),
                Wall = [Emitter(WallDust), Emitter(WallSplinters)],
                PaintCrumbs = paint,
                Paint = () => model[CarSlot.Paint].BaseColor,
            }
        );

        BrokenParts.Add(car, model);
        CrashStains.Add(car);

        ParticleEmitter Emitter(ParticleLook look) => new SceneObject("Debris", car).Add(new ParticleEmitter(look));
    }

    /// <summary>For the moment in which a thrown car comes down.</summary>
    public static ParticleEmitter LandingDust(SceneObject car) =>
        new SceneObject("Landing dust", car) { Transform = { LocalRotation = Angles.FromEuler(-90, 0, 0) } }.Add(
            new ParticleEmitter(Landing)
        );

    /// <summary>A small core with uneven rays.</summary>
    private static float ShineOfFlash(float distance, float angle)
    {
        var rays = MathF.Pow(0.5f + 0.5f * MathF.Sin(angle * 7 + 1), 14) + 0.7f * MathF.Pow(0.5f + 0.5f * MathF.Sin(angle * 11 + 4), 18);
        var reach = 0.75f + 0.25f * MathF.Sin(angle * 3);
        return 1.2f * MathF.Pow(1 - distance, 5) + 0.8f * rays * MathF.Pow(MathF.Max(0, 1 - distance / reach), 1.6f);
    }

    /// <summary>A convex shape, clockwise, with a crease that leaves one half darker.</summary>
    private static Texture Polygon(string name, params Vector2[] corners) =>
        Pictures.Paint(
            name,
            32,
            32,
            (x, y) =>
            {
                var inside = 1f;
                for (var i = 0; i < corners.Length; i++)
                {
                    var edge = Vector2.Normalize(corners[(i + 1) % corners.Length] - corners[i]);
                    inside = MathF.Min(inside, edge.X * (y - corners[i].Y) - edge.Y * (x - corners[i].X));
                }
                return (Color.White * (x + 0.4f * y < 0.7f ? 1 : 0.72f)).WithAlpha(Smoothing.Ramp(inside, -0.02f, 0.02f));
            }
        );
}
