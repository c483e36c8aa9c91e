using Slipline.Engine.Sound;

namespace Slipline.Game.Presentation;

/// <summary>The game's mixer buses. Cars are part of the sound bus, so the player's sound volume applies to them too.</summary>
public sealed class GameMixer
{
    public const string GlobalVolume = "GlobalVolume";
    public const string SoundsVolume = "SoundsVolume";
    public const string MusicVolume = "MusicVolume";
    public const string MusicBesideCrashes = "MusicBesideCrashes";
    public const string CarVolume = "CarVolume";
    public const string FpvCarVolume = "FPVCarVolume";
    public const string CarPitch = "CarPitch";
    public const string MusicLowpass = "MusicLowpass";
    public const string CarLowpass = "CarLowpass";

    /// <summary>Share of the music's gain that it loses while cars are heard. Alone, it is as loud as the whole race.</summary>
    private const float MusicGivesWayBy = 0.37f;

    public GameMixer()
    {
        var master = new AudioBus("Master");
        Sounds = new AudioBus("Sounds", master);
        var cockpit = new AudioBus("Cars as heard from inside", Sounds);
        Cars = new AudioBus("Cars", cockpit);
        var besideCrashes = new AudioBus("Music beside crashes", master);
        Music = new AudioBus("Music", besideCrashes) { GivesWayTo = (Cars, MusicGivesWayBy) };
        Mixer
            .Expose(GlobalVolume, master, BusValue.Volume)
            .Expose(SoundsVolume, Sounds, BusValue.Volume)
            .Expose(MusicVolume, Music, BusValue.Volume)
            .Expose(MusicBesideCrashes, besideCrashes, BusValue.Volume)
            .Expose(MusicLowpass, Music, BusValue.Lowpass)
            .Expose(FpvCarVolume, cockpit, BusValue.Volume)
            .Expose(CarVolume, Cars, BusValue.Volume)
            .Expose(CarPitch, Cars, BusValue.Pitch)
            .Expose(CarLowpass, Cars, BusValue.Lowpass);
    }

    public AudioMixer Mixer { get; } = new();
    public AudioBus Music { get; }
    public AudioBus Sounds { get; }
    public AudioBus Cars { get; }
}
