/*
 * Equips a car with the spray of a crash: six particle emitters, each on its own child object, are
 * handed to one CarCrashDebris component along with a way to read the paint's colour. Add also
 * calls CrashParts.Add, so one call per car brings the solid pieces too. The looks and textures
 * are static and shared by the cars, while the emitters are made anew on each call.
 */
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Effects;

/// <summary>The debris of a crash. It is thrown high and wide, since the car itself hides the place of most crashes.</summary>
public static class CrashDebris
{
    /// <summary>
    /// Static fields are set from top to bottom, so the two textures must stay above the looks that
    /// use them, and PaintChips above the looks that copy from it; otherwise those would read null.
    /// </summary>
    private static readonly Texture Shard = Polygon("shard", new(0.5f, 0.03f), new(0.88f, 0.72f), new(0.2f, 0.96f));
    private static readonly Texture Chip = Polygon(
        "chip",
        new(0.3f, 0.04f),
        new(0.78f, 0.2f),
        new(0.86f, 0.7f),
        new(0.42f, 0.96f),
        new(0.16f, 0.55f)
    );

    /// <summary>
    /// Has no start colour of its own, since the colour depends on the car. As in the other looks
    /// here, MaxCount is no less than Burst; raise both together.
    /// </summary>
    private static readonly ParticleLook PaintChips = new()
    {
        Burst = 18,
        MaxCount = 32,
        Lifetime = (6, 9),
        FadesFrom = 0.9f,
        Size = (0.08f, 0.24f),
        Speed = (4.5f, 10),
        LeastSpread = 15,
        Spread = 70,
        StartBox = new(0.7f, 0.2f, 0.2f),
        Carried = 0.62f,
        Gravity = 13,
        Drag = 0.7f,
        Tumble = 900,
        Bounce = 0.35f,
        ClearDistance = 2,
        Map = Chip,
    };

    private static readonly ParticleLook Trim = PaintChips with
    {
        Burst = 22,
        Size = (0.06f, 0.2f),
        StartColor = Color.Hex(0x34353A),
        EndColor = Color.Hex(0x34353A, 0),
    };

    private static readonly ParticleLook Glass = PaintChips with
    {
        Burst = 90,
        MaxCount = 140,
        Lifetime = (4, 8),
        Size = (0.05f, 0.15f),
        Speed = (3.5f, 12),
        Spread = 82,
        Tumble = 1400,
        StartColor = Color.Hex(0xC4E6F4, 0.85f),
        EndColor = Color.Hex(0xC4E6F4, 0),
        Glows = true,
        Map = Shard,
    };

    /// <summary>
    /// Starts in the same box as the chips, so that a change to PaintChips.StartBox moves the
    /// sparks and the dust with it.
    /// </summary>
    private static readonly ParticleLook Sparks = CarEffects.CrashSparks with
    {
        Burst = 70,
        MaxCount = 100,
        Size = (0.04f, 0.07f),
        Speed = (7, 18),
        LeastSpread = 25,
        Spread = 100,
        StartBox = PaintChips.StartBox,
        Bounce = 0.4f,
        ClearDistance = 2.2f,
    };

    /// <summary>
    /// What is not set here, such as the end colour, comes from the tyre smoke and changes with it.
    /// </summary>
    private static readonly ParticleLook Dust = CarEffects.TyreSmoke with
    {
        Burst = 8,
        MaxCount = 10,
        Lifetime = (0.6f, 1.2f),
        Size = (0.5f, 0.8f),
        Growth = 4,
        Speed = (2.5f, 6),
        LeastSpread = 35,
        Spread = 95,
        StartBox = PaintChips.StartBox,
        Carried = 0.7f,
        Drag = 2.8f,
        ClearDistance = 3.2f,
        StartColor = Color.Hex(0xDAD6D0, 0.32f),
    };

    private static readonly ParticleLook Flash = new()
    {
        Burst = 2,
        MaxCount = 2,
        Lifetime = (0.1f, 0.14f),
        // Its rays reach out from behind the car.
        Size = (4.2f, 5.6f),
        Growth = 1.15f,
        Carried = 0.7f,
        ClearDistance = 2.2f,
        StartColor = Color.Hex(0xFFD9A0, 0.9f),
        EndColor = Color.Hex(0xFF7A20, 0),
        Glows = true,
        Map = EffectTextures.Glow("flash", 256, ShineOfFlash),
    };

    public static void Add(SceneObject car, CarModel model)
    {
        // Kept in a variable because the same emitter goes into the list and into PaintChips.
        var paintChips = Emitter(PaintChips);
        car.Add(
            new CarCrashDebris
            {
                Emitters = [Emitter(Dust), Emitter(Flash), Emitter(Trim), paintChips, Emitter(Glass), Emitter(Sparks)],
                PaintChips = paintChips,
                Paint = () => model[CarSlot.Paint].BaseColor,
            }
        );

        CrashParts.Add(car, model);

        ParticleEmitter Emitter(ParticleLook look) => new SceneObject("Debris", car).Add(new ParticleEmitter(look));
    }

    /// <summary>A small core with uneven rays.</summary>
    private static float ShineOfFlash(float distance, float angle)
    {
        // The high powers narrow each sine wave to thin spikes: seven strong rays and eleven
        // weaker ones. Whole multiples of the angle let the pattern close without a seam.
        var rays = MathF.Pow(0.5f + 0.5f * MathF.Sin(angle * 7 + 1), 14) + 0.7f * MathF.Pow(0.5f + 0.5f * MathF.Sin(angle * 11 + 4), 18);
        var reach = 0.75f + 0.25f * MathF.Sin(angle * 3);
        // Rays end at a reach between 0.5 and 1. Max is needed because a negative number to the
        // power of 1.6 is NaN.
        return 1.2f * MathF.Pow(1 - distance, 7) + 0.8f * rays * MathF.Pow(MathF.Max(0, 1 - distance / reach), 1.6f);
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
                    // Distance to the edge's line, positive on the inner side. The least over the
                    // edges is positive only within all of them, so corners in the other order
                    // would leave the picture empty, and a hollow shape would be cut wrongly.
                    inside = MathF.Min(inside, edge.X * (y - corners[i].Y) - edge.Y * (x - corners[i].X));
                }
                return (Color.White * (x + 0.4f * y < 0.7f ? 1 : 0.72f)).WithAlpha(Smoothing.Ramp(inside, -0.02f, 0.02f));
            }
        );
}
