using Slipline.Engine.Sound;

namespace Slipline.Game.Presentation;

/// <summary>The game's mixer buses. Cars are part of the sound bus, so the player's sound volume applies to them too.</summary>
public sealed class GameMixer
{
    public const string GlobalVolume = "GlobalVolume",
        SoundsVolume = "SoundsVolume",
        MusicVolume = "MusicVolume";
    public const string CarVolume = "CarVolume",
        FpvCarVolume = "FPVCarVolume",
        CarPitch = "CarPitch";
    public const string MusicLowpass = "MusicLowpass",
        CarLowpass = "CarLowpass";

    public GameMixer()
    {
        var master = new AudioBus("Master");
        Music = new AudioBus("Music", master);
        Sounds = new AudioBus("Sounds", master);
        var cockpit = new AudioBus("Cars as heard from inside", Sounds);
        Cars = new AudioBus("Cars", cockpit);
        Mixer
            .Expose(GlobalVolume, master, BusValue.Volume)
            .Expose(SoundsVolume, Sounds, BusValue.Volume)
            .Expose(MusicVolume, Music, BusValue.Volume)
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
