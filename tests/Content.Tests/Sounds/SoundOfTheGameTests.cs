/*
 * Plays the game and checks which sounds and music can be heard. Two tests put their own sound
 * card into the host: MusicListener notes the music that is audible at the moment, StartCounter
 * the starts of one clip. The key tests read the host's voices through SoundOf, and the crash test
 * follows the gain of the music mixer. The steps of a test build on the state that the earlier
 * ones left, so their order matters.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Input;
using Slipline.Engine.Sound;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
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
        // Set before the ride starts, so that LongestSilence covers both the way into the race and
        // the way back.
        game.Host.Sound.Card = music;
        game.StartFreeRide(0);
        game.Drive(new LaneDriver(2), 8);
        var inRace = Assert.Single(music.Heard);
        game.EndRide();
        game.GoHome();
        game.Pass(1);
        // Single demands that exactly one stream is audible, and NotSame that the garage plays
        // another stream than the race.
        Assert.NotSame(inRace, Assert.Single(music.Heard));
        Assert.InRange(music.LongestSilence, 0, 0.2f);
    }

    [Fact]
    public void Buttons_sound_like_what_they_lead_to_and_not_like_the_key_that_presses_them()
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        Assert.Equal("ui/click", SoundOf(game, Key.Escape)); // opens the settings
        Assert.Equal("ui/back", SoundOf(game, Key.Escape));
        game.StartFreeRide(0);
        game.Drive(new LaneDriver(2), 1);
        game.Tap(Key.Escape);
        Assert.Equal("ui/confirm", SoundOf(game, Key.Escape)); // goes on with the ride
    }

    [Fact]
    public void An_arrow_key_sounds_once_where_it_also_presses_a_button()
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        game.Tap(Key.Escape);
        // SoundOf takes exactly one interface sound, so a click on top of the focus sound would
        // fail here.
        Assert.Equal("ui/focus", SoundOf(game, Key.Right)); // opens the next tab
        game.Tap(Key.Left);
        game.Tap(Key.Down);
        game.Tap(Key.Down);
        Assert.Equal("ui/focus", SoundOf(game, Key.Left)); // changes the frame rate
        game.Tap(Key.Escape);
        game.Press<MenuScreen>(static menu => menu.StoreButton);
        Assert.Equal("ui/focus", SoundOf(game, Key.Right)); // tries the next car on
    }

    [Fact]
    public void A_won_car_has_its_fanfare_when_it_is_presented_and_a_bought_car_at_once()
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        var fanfares = new StartCounter("ui/unlocked");
        game.Host.Sound.Card = fanfares;
        game.CompleteCampaignRaces(2);
        game.OpenRaceCards();
        game.StartCampaignRace();
        game.DecideCampaignRace(isWon: true);
        game.Pass(0.1f);
        // The car already belongs to the player here while the fanfare has not started, so the
        // sound hangs on the presentation and not on the unlocking.
        Assert.Equal((true, 0), (game.Get<IPlayerCarSkinController>().IsSkinUnlockedByHash(Sprig.Car.Hash), fanfares.Count));
        game.LeaveCampaignResult();
        Assert.Equal(1, fanfares.Count);

        game.Get<MoneyController>().IncreaseSoftCurrency(1_000_000);
        game.Press<MenuScreen>(static menu => menu.StoreButton);
        game.TryOn(CarList.All[1]);
        game.PressOnce(game.Find<SkinsStoreScreen>()!.CarSelectionTab.BuySkinForPriceButton.AffordableButton);
        // The count includes the fanfare of the won car, so 2 means that the purchase added one.
        Assert.Equal(2, fanfares.Count);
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
        // The car is set down at rest and thrown sideways, so the crash needs no driver.
        race.Player.Rigidbody.Velocity = 30 * race.Player.Transform.Right;
        var lowest = before;
        // Steps frame by frame and keeps the lowest gain, because a single reading at the end
        // could miss a short dip.
        for (var second = 0f; second < 1; second += TestGame.FrameSeconds)
        {
            race.Run(TestGame.FrameSeconds);
            lowest = MathF.Min(lowest, music.Gain);
        }
        // The gain has to halve at least: from 0.8 it must fall to 0.4 or lower.
        Assert.InRange(lowest, 0, before / 2);
        race.Run(2);
        Assert.Equal(before, music.Gain, 0.01f);
    }

    /// <summary>
    /// Lets earlier sounds fade first, then holds the key for two frames and returns the one clip
    /// under "ui/" that has a voice. Single throws on none and on two, so each call also proves
    /// that the press made exactly one sound.
    /// </summary>
    private static string? SoundOf(PlayedGame game, Key key)
    {
        game.Pass(1);
        game.Host.Input.Set(key, true);
        game.Host.RunFrames(2);
        game.Host.Input.Set(key, false);
        return game.Host.Sound.Voices.Select(static voice => voice.Clip?.Name).Single(static name => name?.StartsWith("ui/") == true);
    }

    /// <summary>Counts how often a clip was started.</summary>
    private sealed class StartCounter(string clip) : ISoundCard
    {
        /// <summary>
        /// The same voice can be passed to Play many times while its clip runs. The pair with Start
        /// counts it once, and again when the voice is reused with a new Start.
        /// </summary>
        private readonly HashSet<(Voice, int)> _starts = [];

        public int Count => _starts.Count;

        public void Play(IReadOnlyList<Voice> voices) =>
            _starts.UnionWith(voices.Where(voice => voice.Clip?.Name == clip).Select(static voice => (voice, voice.Start)));
    }

    private sealed class MusicListener : ISoundCard
    {
        /// <summary>
        /// Silent calls in a row, back to 0 as soon as music is heard.
        /// </summary>
        private int _silentFrames;

        /// <summary>
        /// Replaced at each call of Play, so it tells what is audible now and not what has been
        /// played so far.
        /// </summary>
        public IReadOnlyList<IAudioStream?> Heard { get; private set; } = [];
        public float LongestSilence { get; private set; }

        public void Play(IReadOnlyList<Voice> voices)
        {
            // A voice with a gain of 0.01 or less counts as silent, so a track that has faded out
            // no longer appears.
            Heard =
            [
                .. voices.Where(static voice => voice is { Bus.Name: "Music", Heard.Gain: > 0.01f }).Select(static voice => voice.Stream),
            ];
            _silentFrames = Heard.Count > 0 ? 0 : _silentFrames + 1;
            // Takes one call of Play as one frame. With frames of 0.02 s, ten silent ones in a row
            // make the 0.2 that the test still allows.
            LongestSilence = MathF.Max(LongestSilence, _silentFrames * TestGame.FrameSeconds);
        }
    }
}
