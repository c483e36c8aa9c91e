using Slipline.Engine.Input;
using Slipline.Engine.Sound;
using Slipline.Game.Presentation;

namespace Slipline.Content.Tests.Sounds;

public class SoundOfTheGameTests
{
    [Fact]
    public void Music_goes_on_from_the_garage_to_a_race_and_back_behind_the_closed_curtain()
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        var music = new MusicListener();
        game.Host.Sound.Card = music;
        game.StartFreeRide(0);
        game.Drive(new LaneDriver(2), 8);
        var inRace = Assert.Single(music.Heard);
        game.EndRide();
        game.GoHome();
        game.Pass(1);
        Assert.NotSame(inRace, Assert.Single(music.Heard));
        Assert.InRange(music.LongestSilence, 0, 0.2f);
    }

    [Fact]
    public void Buttons_sound_like_what_they_lead_to_and_not_like_the_key_that_presses_them()
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        Assert.Equal("ui/click", SoundOf(Key.Escape)); // opens the settings
        Assert.Equal("ui/back", SoundOf(Key.Escape));
        game.StartFreeRide(0);
        game.Drive(new LaneDriver(2), 1);
        game.Tap(Key.Escape);
        Assert.Equal("ui/confirm", SoundOf(Key.Escape)); // goes on with the ride

        string? SoundOf(Key key)
        {
            game.Pass(1);
            game.Host.Input.Set(key, true);
            game.Host.RunFrames(2);
            game.Host.Input.Set(key, false);
            return game.Host.Sound.Voices.Select(static voice => voice.Clip?.Name).Single(static name => name?.StartsWith("ui/") == true);
        }
    }

    [Fact]
    public void Music_steps_back_for_a_moment_after_a_hard_crash()
    {
        using var race = new OpponentDrive();
        var music = race.Get<ISoundService>().MusicAudioMixer;
        race.WaitForGo();
        race.Run(1);
        var before = music.Gain;
        race.Place(race.Player, 400, 2, kmh: 0);
        race.Player.Rigidbody.Velocity = 30 * race.Player.Transform.Right;
        var lowest = before;
        for (var second = 0f; second < 1; second += TestGame.FrameSeconds)
        {
            race.Run(TestGame.FrameSeconds);
            lowest = MathF.Min(lowest, music.Gain);
        }
        Assert.InRange(lowest, 0, before / 2);
        race.Run(2);
        Assert.Equal(before, music.Gain, 0.01f);
    }

    private sealed class MusicListener : ISoundCard
    {
        private int _silentFrames;

        public IReadOnlyList<IAudioStream?> Heard { get; private set; } = [];
        public float LongestSilence { get; private set; }

        public void Play(IReadOnlyList<Voice> voices)
        {
            Heard =
            [
                .. voices.Where(static voice => voice is { Bus.Name: "Music", Heard.Gain: > 0.01f }).Select(static voice => voice.Stream),
            ];
            _silentFrames = Heard.Count > 0 ? 0 : _silentFrames + 1;
            LongestSilence = MathF.Max(LongestSilence, _silentFrames * TestGame.FrameSeconds);
        }
    }
}
