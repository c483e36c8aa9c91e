/*
 * Gives a car its running sound in one of two ways. Chassis.Mount calls AddEngine for racing cars,
 * which hangs a child object with a synthesiser on the car; AddTraffic instead puts a looping clip
 * on the car object itself. The two share no state.
 */
using Slipline.Content.Sounds;
using Slipline.Engine.Sound;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Cars;

/// <summary>Adds the engine sound to the cars that race, and a passing sound to traffic.</summary>
public static class CarSounds
{
    private const float PlayerVolume = 0.3f;
    /// <summary>
    /// Half the player's volume, so that rivals do not drown the player's own engine.
    /// </summary>
    private const float OpponentVolume = 0.15f;

    public static void AddEngine(SceneObject car, EngineCharacter character, float carLength, bool isOpponent)
    {
        // Sits a quarter of the length behind the car's origin: a length of 4.4 gives z = -1.1.
        var engine = new SceneObject("Engine sound", car) { Transform = { LocalPosition = new Vector3(0, 0.4f, -carLength / 4) } };
        engine.Add<EngineSound_AudioMixerAudioListenerProvider>();
        engine.Add(
            new EngineSynthesiser(character)
            {
                Volume = isOpponent ? OpponentVolume : PlayerVolume,
                ShiftClip = GameSounds.Load("car/shift"),
                BlowOffClip = GameSounds.Load("car/blow-off"),
            }
        );
        engine.Add<Torvik_ToEngineSound>();
    }

    /// <summary>For traffic: a loop that rushes past. The clips are "traffic/car", "traffic/van" and "traffic/truck".</summary>
    public static void AddTraffic(SceneObject car, string clip)
    {
        car.Add(
            new AudioSource
            {
                Clip = GameSounds.Load(clip),
                Loops = true,
                PlaysAtOnce = true,
                IsPositional = true,
                MinDistance = 4,
                MaxDistance = 90,
                Doppler = 1,
            }
        );
        car.Add<Torvik_AudioMixerAssigner>();
        car.Add<RollingSound>();
    }
}
