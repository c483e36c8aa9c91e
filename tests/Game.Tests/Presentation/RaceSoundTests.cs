/*
 * Checks which clips the race sound feature starts, and when. The tests register named clips,
 * start the feature with an empty companion, then change entities as a race would. Each run of
 * frames lets the feature react, and the voices of the host's Sound tell what was started. Clips
 * have to be registered before Start, and every expected list depends on the changes made since
 * the last look.
 */
using Slipline.Engine.Physics;
using Slipline.Engine.Sound;
using Slipline.Game.Presentation;
using Slipline.Game.Race;

namespace Slipline.Game.Tests.Presentation;

public class RaceSoundTests
{
    /// <summary>
    /// 500 samples at 1000 a second make half a second, long enough to be found still playing after
    /// a single frame.
    /// </summary>
    private static AudioClip Clip(string name) => new(name, 1000, 1, new short[500]);

    /// <summary>
    /// Fills the second place that Start asks for without adding any behaviour, so what is heard
    /// comes from the sound feature.
    /// </summary>
    private sealed class Nothing(ISystemFactory systems) : Feature(systems);

    [Fact]
    public void Each_event_of_a_race_plays_its_sound_once()
    {
        var race = new TestRace();
        race.Host.Assets.Register(
            RaceClips.Key,
            static () =>
                new RaceClips
                {
                    Countdown = Clip("three"),
                    Go = Clip("go"),
                    CloseCalls = [Clip("whoosh")],
                    Points = Clip("points"),
                    Won = Clip("won"),
                    LifeLost = Clip("life"),
                    ComboLost = Clip("row lost"),
                    Hit = Clip("hit"),
                    Warning = Clip("warning"),
                    Lost = Clip("lost"),
                }
        );
        race.Start<RaceSoundFeature, Nothing>();
        var (meta, lifecycle) = (race.Contexts.meta, race.Contexts.gameLifecycle);
        var tracker = meta.CreateEntity().AddTotalCount(0).AddCountInRow(0);
        tracker.isCloseCall = true;
        var lives = lifecycle.CreateEntity().AddLeftLifesCount(3);
        // Counters that merely appear with their starting values are not events and must stay
        // silent.
        Assert.Empty(Heard());

        var tik = meta.CreateEntity().AddCountdownTik(3);
        tik.isCountdownCallback = true;
        Assert.Equal(["three"], Heard());
        tik.Destroy();
        tracker.ReplaceTotalCount(1).ReplaceCountInRow(1);
        Assert.Equal(["whoosh", "points"], Heard());
        var car = race.Contexts.game.CreateEntity().InitializeHp(100);
        car.isPlayer = true;
        // A longer row without a new total makes no sound, and neither do a fresh car's full hp or
        // the time left.
        tracker.ReplaceCountInRow(2).AddTimeLeft(2);
        Assert.Empty(Heard());
        // The row falls from 2 to 0 and hp from 100 to 20 within one frame; the loss of hp gives
        // both the hit and the warning.
        tracker.ReplaceCountInRow(0).RemoveTimeLeft();
        car.ReplaceHp(20);
        Assert.Equal(["row lost", "hit", "warning"], Heard());
        lives.ReplaceLeftLifesCount(2);
        Assert.Equal(["life"], Heard());
        var end = lifecycle.CreateEntity();
        end.isProcessGameWin = true;
        Assert.Equal(["won"], Heard());
        // The same entity is already marked as a win, yet this reason has to sound like a defeat.
        end.AddGameWinReason(WinReason.free_ride_crashed);
        Assert.Equal(["lost"], Heard());

        // Stops all voices before running one frame, so the list holds only what that frame
        // started. Every call therefore uses up a frame, and the names come in the order of the
        // voices.
        List<string> Heard()
        {
            foreach (var voice in race.Host.Sound.Voices)
                race.Host.Sound.Stop(voice);
            race.Host.RunFrames(1);
            return [.. race.Host.Sound.Voices.Select(static voice => voice.Clip!.Name)];
        }
    }

    /// <summary>
    /// The player does 90. Traffic at 30 is approached at 60 km/h, so the gap of 20 closes in 1.2
    /// seconds; at -60 it closes at 150 km/h in about half a second; at 90 it never closes.
    /// </summary>
    [Theory]
    [InlineData(30, 1)] // slower traffic that the player passes
    [InlineData(-60, 1)] // oncoming
    [InlineData(90, 0)] // as fast as the player
    public void Passed_traffic_is_heard_once(float kmh, int whooshes)
    {
        var race = new TestRace();
        race.Host.Assets.Register(RaceClips.Key, static () => new RaceClips { CloseCalls = [Clip("whoosh")] });
        race.Start<RaceSoundFeature, Nothing>();
        Car(Vector3.Zero, 90).isPlayer = true;
        Car(new Vector3(3, 0, 20), kmh).isBackgroundCar = true;

        // Keyed by voice and Start: a whoosh that lasts for many frames counts once, while a
        // repeat with another Start on the same voice would add a second entry.
        var heard = new HashSet<(Voice, int)>();
        for (var i = 0; i < 100; i++)
        {
            race.Host.RunFrames(1);
            heard.UnionWith(race.Host.Sound.Voices.Select(static voice => (voice, voice.Start)));
        }

        Assert.Equal(whooshes, heard.Count);

        GameEntity Car(Vector3 position, float speed)
        {
            var car = new SceneObject("car") { Transform = { Position = position } };
            // There is no road in this scene, so gravity is off to keep the cars at the same
            // height.
            var body = car.Add(new RigidBody { UseGravity = false });
            race.Host.Scenes.Active.Add(car);
            body.Velocity = Vector3.UnitZ * speed.FromKMHToMeterPerSecond();
            return race.Contexts.game.CreateEntity().AddTransform(car.Transform).AddRigidbody(body);
        }
    }
}
