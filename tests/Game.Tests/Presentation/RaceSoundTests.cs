using Slipline.Engine.Sound;
using Slipline.Game.Presentation;
using Slipline.Game.Race;

namespace Slipline.Game.Tests.Presentation;

public class RaceSoundTests
{
    private static AudioClip Clip(string name) => new(name, 1000, 1, new short[500]);

    private sealed class Nothing(ISystemFactory systems) : Feature(systems);

    [Fact]
    public void The_race_is_heard_as_it_happens_and_each_thing_once()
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
        Assert.Empty(Heard());

        var tik = meta.CreateEntity().AddCountdownTik(3);
        tik.isCountdownCallback = true;
        Assert.Equal(["three"], Heard());
        tik.Destroy();
        tracker.ReplaceTotalCount(1).ReplaceCountInRow(1);
        Assert.Equal(["whoosh", "points"], Heard());
        var car = race.Contexts.game.CreateEntity().InitializeHp(100);
        car.isPlayer = true;
        tracker.ReplaceCountInRow(2).AddTimeLeft(2);
        Assert.Empty(Heard());
        tracker.ReplaceCountInRow(0).RemoveTimeLeft();
        car.ReplaceHp(20);
        Assert.Equal(["row lost", "hit", "warning"], Heard());
        lives.ReplaceLeftLifesCount(2);
        Assert.Equal(["life"], Heard());
        var end = lifecycle.CreateEntity();
        end.isProcessGameWin = true;
        Assert.Equal(["won"], Heard());
        end.AddGameWinReason(WinReason.free_ride_crashed);
        Assert.Equal(["lost"], Heard());

        List<string> Heard()
        {
            foreach (var voice in race.Host.Sound.Voices)
                race.Host.Sound.Stop(voice);
            race.Host.RunFrames(1);
            return [.. race.Host.Sound.Voices.Select(static voice => voice.Clip!.Name)];
        }
    }

    [Fact]
    public void Music_plays_from_the_start_of_a_race_until_it_is_left()
    {
        var race = new TestRace(static bind =>
        {
            bind.Single<KeyedAssetProvider>();
            bind.Single<BackgroundMusicService>();
        });
        race.Host.Assets.Register(
            "background_music",
            static () =>
                new Template<BackgroundMusic>(
                    "music",
                    static () =>
                    {
                        var root = new SceneObject("music");
                        BackgroundMusic.Music Track(string name)
                        {
                            var item = new SceneObject(name, root);
                            item.Add(new AudioSource { Clip = Clip(name), Loops = true });
                            return new(item.Add<AudioSourceExtended>(), 1);
                        }
                        root.Add(new BackgroundMusic(Track("dynamic"), Track("calm"), Track("mid"), Track("race")));
                        return root;
                    }
                )
        );
        var loop = race.Start<RaceSoundFeature, Nothing>();
        race.Host.RunFrames(10);
        Assert.Equal("race", Assert.Single(race.Host.Sound.Voices).Clip?.Name);
        loop.TearDownAndDeactivate();
        race.Host.RunFrames(30);
        Assert.Empty(race.Host.Sound.Voices);
    }
}
