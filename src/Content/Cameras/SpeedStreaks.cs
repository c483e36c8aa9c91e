using Slipline.Engine.Drawing;
using Slipline.Game.Presentation;

namespace Slipline.Content.Cameras;

/// <summary>
/// Streaks of air and road that pass a chase camera at speed. They fade in close to the camera, so that the view ahead stays
/// clear.
/// </summary>
internal static class SpeedStreaks
{
    private static readonly ParticleLook Air = new()
    {
        Rate = 140,
        MaxCount = 48,
        Lifetime = (0.3f, 0.3f),
        Speed = (45, 45),
        LeastSpread = 14,
        Spread = 30,
        Size = (0.1f, 0.24f),
        Streak = 0.1f,
        ClearCentre = 0.55f,
        ClearDistance = 2.5f,
        StartColor = Color.Hex(0xE4F0FF, 0.1f),
        EndColor = Color.Hex(0xE4F0FF, 0.26f),
    };

    /// <summary>The road's streaks are dark and broad, so that they look like smeared asphalt and not like lane paint.</summary>
    private static readonly ParticleLook Road = new()
    {
        Rate = 190,
        MaxCount = 36,
        Lifetime = (0.16f, 0.16f),
        Speed = (25, 25),
        Spread = 0,
        StartBox = new(5, 0, 0.5f),
        Size = (0.06f, 0.16f),
        Streak = 0.24f,
        StartColor = Color.Black.WithAlpha(0),
        EndColor = Color.Black.WithAlpha(0.6f),
    };

    public static void Add(SceneObject camera)
    {
        camera.Add(
            new RigCarAirStreaks
            {
                MinSpeed = 95,
                MaxSpeed = 230,
                Emitter = Emitter("Air", Air),
            }
        );
        camera.Add(
            new RigCarAirStreaks
            {
                MinSpeed = 70,
                MaxSpeed = 220,
                HeightAboveRoad = 0.1f,
                Emitter = Emitter("Road", Road),
            }
        );

        ParticleEmitter Emitter(string name, ParticleLook look) =>
            new SceneObject(name, camera).Add(new ParticleEmitter(look) { PlaysAtOnce = true, RateFactor = 0 });
    }
}
