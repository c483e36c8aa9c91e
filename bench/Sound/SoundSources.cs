using Slipline.Content.Cars;
using Slipline.Content.Sounds;
using Slipline.Game.Vehicle;
using Slipline.Tuning;

namespace Slipline.Bench;

/// <summary>Measures engines and crash clips by themselves.</summary>
internal static class SoundSources
{
    /// <summary>Small speakers play little below this frequency.</summary>
    private const float SmallSpeakerHertz = 200;

    private const float LowestRpm = 2000,
        RpmStep = 200;

    /// <summary>The share of the energy in a single tone, at the revs where it is greatest. An engine with one strong tone hums.</summary>
    public static Measurement StrongestPartial(PlayerCar car)
    {
        var (setup, most) = (CarSetups.Of(car), 0.0);
        var samples = new float[2 * LoudnessMeter.Rate];
        for (var rpm = LowestRpm; rpm <= setup.MaxRpm; rpm += RpmStep)
        {
            var engine = new EngineVoice(setup.Engine) { Rpm = rpm, Load = 1 };
            engine.Fill(samples);
            engine.Fill(samples);
            most = Math.Max(most, new Spectrum(samples).StrongestPartial().Share);
        }
        return new("strongest tone of the engine, %", (float)(100 * most), 0, 25);
    }

    public static Measurement HeardOnSmallSpeakers(string crash)
    {
        // The silence before the clip keeps the blow, with which it begins, out of the fade of the spectrum's first window.
        float[] samples = [.. new float[Spectrum.Size / 2], .. GameSounds.Load(crash).Samples.Select(static sample => sample / 32768f)];
        return new($"energy above {SmallSpeakerHertz} Hz, %", (float)(100 * new Spectrum(samples).Share(SmallSpeakerHertz)), 50, 90);
    }
}
