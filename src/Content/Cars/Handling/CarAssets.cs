/*
 * Describes to the driving code how each kind of ground slows, sounds and marks, and which clips
 * and sparks belong to a car's contacts. Register gives the registry two factories, each under the
 * key of the settings type that it builds. The surface materials are static fields because two
 * sides need the same objects: the colliders of maps carry them, and the ground table names them
 * in its rows.
 */
using Slipline.Content.Effects;
using Slipline.Content.Sounds;
using Slipline.Engine.Assets;
using Slipline.Engine.Physics;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Cars;

/// <summary>Shared by all cars: the surfaces that they drive on, and the sounds and sparks of contact.</summary>
public static class CarAssets
{
    /// <summary>For the colliders of maps. Everything else feels like asphalt.</summary>
    public static readonly SurfaceMaterial Grass = new("grass") { Friction = 0.5f };
    /// <summary>
    /// Friction here belongs to the collider's surface. The slip and damp of tyres on the same
    /// ground are set apart from it, in the row of Register that names this object, so a new kind
    /// of ground needs both.
    /// </summary>
    public static readonly SurfaceMaterial Gravel = new("gravel") { Friction = 0.4f };

    /// <summary>For walls whose whole length shows a rail or a wall, on which cars leave scratches.</summary>
    public static readonly SurfaceMaterial Barrier = new("barrier");

    public static void Register(AssetRegistry assets)
    {
        // Loading clips and building effects happens inside the lambda, so it waits until the
        // registry runs the factory.
        assets.Register(
            Torvik_GroundMaterials.Key,
            static () =>
                new Torvik_GroundMaterials
                {
                    barrier = Barrier,
                    barrierScratch = CarEffects.Scratches(),
                    frictions =
                    [
                        new()
                        {
                            // The only row without a groundMaterial, as it stands for all ground
                            // that is neither Grass nor Gravel. Its damp of 0.02 is tiny beside
                            // 2.2 on grass and 1.6 on gravel.
                            name = "asphalt",
                            slip = 0.16f,
                            damp = 0.02f,
                            groundParticles = CarEffects.TyreSmoke,
                            groundSound = GameSounds.Load("road/skid-asphalt"),
                            skidmark = CarEffects.Marks("rubber", Color.Hex(0x0C0C0E, 0.75f)),
                        },
                        new()
                        {
                            name = "grass",
                            groundMaterial = Grass,
                            slip = 0.12f,
                            damp = 2.2f,
                            groundParticles = CarEffects.Clods,
                            groundSound = GameSounds.Load("road/skid-grass"),
                            skidmark = CarEffects.Marks("furrows", Color.Hex(0x3A3420, 0.6f)),
                        },
                        new()
                        {
                            name = "gravel",
                            groundMaterial = Gravel,
                            slip = 0.12f,
                            damp = 1.6f,
                            groundParticles = CarEffects.Dust,
                            groundSound = GameSounds.Load("road/skid-gravel"),
                            skidmark = CarEffects.Marks("ruts", Color.Hex(0x4A3C2A, 0.5f)),
                        },
                    ],
                }
        );
        // The crash clips follow CrashSounds.Names, one clip for each name. The names go to the
        // loader unchanged, so they must already hold the whole clip path.
        assets.Register(
            Torvik_Settings.Key,
            static () =>
                new Torvik_Settings
                {
                    windClip = GameSounds.Load("road/wind"),
                    brakeClip = GameSounds.Load("road/brakes"),
                    scrapeClip = GameSounds.Load("road/scrape"),
                    crashClips = [.. CrashSounds.Names.Select(GameSounds.Load)],
                    fpvVolume = 0.85f,
                    maxWindSoundVolume = 0.65f,
                    maxBrakeSoundVolume = 0.29f,
                    maxScrapeSoundVolume = 0.7f,
                    maxCrashSoundVolume = 0.9f,
                    contactParticles = CarEffects.CrashSparks,
                    scratchParticles = CarEffects.ScrapeSparks,
                }
        );
    }
}
