/*
 * Renders engine sound into sample buffers and judges it by its power, in total and at single
 * frequencies. Listen takes the next stretch of sound from a voice, which carries its state on
 * from call to call, so calls made only to skip time matter too.
 */
using Slipline.Game.Vehicle;

namespace Slipline.Game.Tests.Vehicle;

public class EngineVoiceTests
{
    public static TheoryData<string> Engines => [.. EngineCharacter.All.Select(static engine => engine.Name)];

    [Theory]
    [MemberData(nameof(Engines))]
    public void The_note_follows_the_revs_and_is_more_than_one_tone(string name)
    {
        var character = EngineCharacter.All.First(engine => engine.Name == name);
        var voice = new EngineVoice(character) { Load = 1 };
        foreach (var rpm in (float[])[3000, 6000])
        {
            voice.Rpm = rpm;
            // This second is thrown away, so that the voice has settled at the new revs before it
            // is measured.
            Listen(voice, 1);
            // The revs wander, but hardly within so short a time.
            var moments = Enumerable.Range(0, 8).Select(_ => Listen(voice, 0.16f)).ToArray();
            // All cylinders fire once in two turns, so every periodic frequency is a multiple of half the engine speed.
            float[] orders = [.. Enumerable.Range(1, 40).Select(order => Share(order * rpm / 120))];
            // The same sum taken halfway between the orders. At 3000 rpm the orders are 25, 50, 75
            // Hz and these are 37.5, 62.5 Hz. All of them fit a whole number of cycles into 0.16
            // s, so a steady tone at one doesn't leak into another.
            var between = Enumerable.Range(1, 40).Sum(order => Share((order + 0.5f) * rpm / 120));
            Assert.True(orders.Sum() > 6 * between, $"{orders.Sum()} against {between}");
            // No single order may hold more than 70% of the power, or the engine would sound like
            // a plain tone.
            Assert.InRange(orders.Max(), 0, 0.7f);

            float Share(float hertz) => moments.Average(moment => Power(moment, hertz, voice.SampleRate) / Power(moment));
        }
    }

    [Fact]
    public void Off_the_throttle_it_is_quieter_and_crackles_for_a_moment()
    {
        var voice = new EngineVoice(EngineCharacter.EightCrossed) { Rpm = 5500, Load = 1 };
        var pulling = Listen(voice, 2);
        voice.Load = 0;
        Listen(voice, 0.3f);
        // The parts are evaluated from left to right, so the crackling stretch comes before the
        // rolling one.
        var (crackling, rolling) = (Listen(voice, 1.2f), Listen(voice, 1));
        Assert.InRange(Power(rolling) / Power(pulling), 0.03f, 0.3f);
        Assert.True(crackling.Max() > 2 * rolling.Max(), $"{crackling.Max()} against {rolling.Max()}");
    }

    private static float[] Listen(EngineVoice voice, float seconds)
    {
        var sound = new float[(int)(seconds * voice.SampleRate)];
        voice.Fill(sound);
        return sound;
    }

    private static float Power(float[] sound) => sound.Average(static sample => sample * sample);

    private static float Power(float[] sound, float hertz, int rate)
    {
        var sum = Complex.Zero;
        for (var i = 0; i < sound.Length; i++)
            sum += Complex.FromPolarCoordinates(sound[i], Math.Tau * hertz * i / rate);
        // The factor 2 puts this on the scale of the plain Power: a sine of amplitude 1 gives a
        // magnitude of 0.5 and so 0.5, its mean square.
        return (float)(2 * Math.Pow(sum.Magnitude / sound.Length, 2));
    }
}
