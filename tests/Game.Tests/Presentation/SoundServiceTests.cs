/*
 * Checks loudness, fades, muffling and the reuse of audio sources with the real sound services on
 * a test mixer. The constructor builds one container per test, so all services of a test share the
 * same mixer, and its parameters are what most tests read. Volumes go in on a scale from 0 to 1
 * and come out in decibels, with -80 for silence. Fades advance with the host's frames, so a test
 * has to run frames or wait for the returned task before it reads a result.
 */
using Slipline.Engine.Injection;
using Slipline.Engine.Sound;
using Slipline.Game.Presentation;

namespace Slipline.Game.Tests.Presentation;

public class SoundServiceTests
{
    private readonly GameHost _host = TestGame.Create();
    private readonly GameMixer _game = new();
    private readonly Container _container;

    public SoundServiceTests()
    {
        _container = Container.Build(
            _host,
            bind =>
            {
                bind.Single<ContainerSceneObjectInstantiator>();
                bind.Single<SessionOnlySaveLoad>();
                bind.Single<SoundService>(_game.Mixer, _game.Music, _game.Sounds);
                bind.Single<CarSoundService>();
                bind.Single<AudioSourceService>();
                bind.Single<MusicUnderwaterEffectService>();
                bind.Single<EnableGlobalVolumeOnLoad>();
            }
        );
    }

    /// <summary>
    /// Reads a mixer parameter by name, so that the tests can compare several values in one tuple.
    /// </summary>
    private float this[string parameter] => _game.Mixer.Get(parameter);

    private static AudioClip Clip(float seconds) => new("clip", 1000, 1, new short[(int)(1000 * seconds)]);

    [Fact]
    public void The_game_is_silent_until_it_has_started_and_then_as_loud_as_the_player_wants()
    {
        var sound = _container.Resolve<ISoundService>();
        // Both volumes are saved before any loader runs, so the loaders must pick them up from the
        // save.
        sound.SaveMusicVolume01(0.1f);
        sound.SaveSoundVolume01(1.5f);
        // Sorted by priority, the last step is the one that opens the global volume; the loop
        // below runs all the others first.
        var steps = _container.Resolve<IReadOnlyList<IFirstPassLoader>>().OrderBy(step => step.LoadPriority).ToList();
        foreach (var step in steps.SkipLast(1))
            _host.Run(step.LoadAsync());
        Assert.Equal((-80, -80), (this[GameMixer.GlobalVolume], this[GameMixer.CarVolume]));
        // 0.1 becomes 20 * log10(0.1) = -20 decibels. The 1.5 is held at 0 decibels in the mixer,
        // though the saved value stays 1.5.
        Assert.Equal((-20, 0), (this[GameMixer.MusicVolume], this[GameMixer.SoundsVolume]));

        _host.Run(steps[^1].LoadAsync());
        Assert.Equal((0, 1.5f), (this[GameMixer.GlobalVolume], sound.GetSavedSoundVolume01()));
    }

    [Fact]
    public void A_newer_car_volume_takes_over_from_where_the_last_one_got_even_while_the_game_is_paused()
    {
        var cars = _container.Resolve<ICarSoundService>();
        // With game time stopped, the fades can only get on if they use unscaled time.
        _host.Clock.TimeScale = 0;
        _ = cars.SetVolume01Async(1, 0.3f);
        var pitch = cars.SetPitchAsync(0.5f, 0.3f);
        _host.RunFrames(5);
        var reached = this[GameMixer.CarVolume];
        // After five frames the fade must be under way but not done; the next steps would prove
        // nothing from either end.
        Assert.InRange(reached, -20, -0.1f);

        var fade = cars.SetVolume01Async(0, 0.3f);
        _host.RunFrames(1);
        // The new fade starts from the level reached, so one frame may lower it by 6 decibels at
        // most; a jump to full volume or silence falls outside.
        Assert.InRange(this[GameMixer.CarVolume], reached - 6, reached);
        _host.Run(fade);
        _host.Run(pitch);
        // The pitch fade ran alongside and must reach its own target although the volume fade was
        // replaced.
        Assert.Equal((-80, 0.5f), (this[GameMixer.CarVolume], this[GameMixer.CarPitch]));
    }

    [Fact]
    public void Music_gives_way_to_the_cars_only_while_they_are_heard()
    {
        var (sound, cars) = (_container.Resolve<ISoundService>(), _container.Resolve<ICarSoundService>());
        cars.SetVolume01(1);
        Assert.InRange(_game.Music.Gain, 0.4f, 0.7f);
        // The cars keep their volume of 1, but with the sound volume at 0 nobody hears them, so
        // the music returns to full gain.
        sound.SaveSoundVolume01(0);
        Assert.Equal(1, _game.Music.Gain);
        sound.SaveSoundVolume01(1);
        cars.SetVolume01(0);
        Assert.Equal(1, _game.Music.Gain);
    }

    [Fact]
    public void Music_is_muffled_until_the_last_screen_lets_go()
    {
        var muffler = _container.Resolve<IMusicUnderwaterEffectService>();
        muffler.ApplyUnderwaterEffect();
        // Two screens ask for the effect, so one discard is not enough: the filter stays at 3000
        // until the second discard opens it to 22000.
        muffler.ApplyUnderwaterEffect();
        _host.RunFrames(12);
        muffler.DiscardUnderwaterEffect();
        _host.RunFrames(12);
        Assert.Equal(3000, this[GameMixer.MusicLowpass]);
        muffler.DiscardUnderwaterEffect();
        _host.RunFrames(12);
        Assert.Equal((22000, 22000), (this[GameMixer.MusicLowpass], this[GameMixer.CarLowpass]));
    }

    [Fact]
    public void Clips_play_once_and_their_sources_are_used_again()
    {
        var service = _container.Resolve<IAudioSourceService>();
        _host.Run(((IFirstPassLoader)service).LoadAsync());
        using var cancel = new CancellationTokenSource();
        // The short sound ends by itself, while the nine-second music can only end early through
        // its token.
        var all = Task.WhenAll(service.Play2DSoundAsync(Clip(0.2f), 1, 1, default), service.Play2DMusicAsync(Clip(9), 1, 1, cancel.Token));
        _host.RunFrames(5);
        Assert.Equal([_game.Sounds, _game.Music], _host.Sound.Voices.Select(voice => voice.Bus));
        cancel.Cancel();
        _host.Run(all);
        // The upper limit fits the 0.2 second clip; waiting for the whole music would take far
        // more frames.
        Assert.InRange(_host.Clock.FrameCount, 10, 13);

        _ = service.Play2DSoundAsync(Clip(0.2f), 1, 1, default);
        // Still two sources after a third clip, so the new sound took one that had finished.
        Assert.Equal(2, Sources().Count);
        Assert.Single(_host.Sound.Voices, voice => voice.IsPlaying);

        // Looks among the persistent roots and includes inactive objects, since a source waiting
        // for reuse has to be counted too.
        List<AudioSource> Sources()
        {
            var found = new List<AudioSource>();
            foreach (var root in _host.Scenes.Persistent.Roots)
                root.CollectInChildren(found, includeInactive: true);
            return found;
        }
    }

    [Fact]
    public void A_track_that_is_wanted_again_while_it_fades_out_goes_on()
    {
        var item = new SceneObject("track");
        // The clip loops, so it cannot run out by itself and only a fade-out can stop it.
        var source = item.Add(new AudioSource { Clip = Clip(1), Loops = true });
        var track = item.Add<AudioSourceExtended>();
        _host.Scenes.Active.Add(item);
        track.PlayWithFadeIn(0.8f, 0.1f);
        _host.RunFrames(8);
        track.StopWithFadeOut(0.2f);
        _host.RunFrames(5);
        // Comes in the middle of the fade-out. If that fade were left running, it would pull the
        // volume down and stop the track within the next 20 frames.
        track.Play(0.6f);
        _host.RunFrames(20);
        Assert.Equal((true, 0.6f), (source.IsPlaying, source.Volume));
        track.StopWithFadeOut(0.1f);
        _host.RunFrames(8);
        Assert.False(source.IsPlaying);
    }
}
