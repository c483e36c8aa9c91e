/*
 * Decodes the game's baked music and judges the raw samples. The tests restart a piece, wait for
 * Prepare where they need more than its opening, and pull samples with Fill, which carries on from
 * where the previous call ended. Samples of two channels alternate, so buffers hold two floats per
 * moment and neighbours within one channel lie two apart.
 */
using Slipline.Content.Baking;
using Slipline.Content.Music;

namespace Slipline.Content.Tests.Music;

public class GameMusicTests
{
    public static TheoryData<string> Names => [.. GameMusic.All.Select(static piece => piece.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public async Task Every_piece_plays_round_and_round_without_a_seam_a_hole_or_distortion(string name)
    {
        var piece = GameMusic.All.Single(piece => piece.Name == name).Open();
        await piece.Prepare();
        var round = new float[(int)MathF.Round(piece.Length * piece.SampleRate) * 2];
        var next = new float[2];
        piece.Fill(round);
        piece.Fill(next);
        // Each chunk is one second of both channels. A peak under 0.1 would be a hole, and one
        // above 0.999 would be distortion.
        Assert.All(round.Chunk(piece.SampleRate * 2), second => Assert.InRange(second.Max(MathF.Abs), 0.1f, 0.999f));

        var step = 0.0;
        for (var i = 2; i < round.Length; i++)
            step += MathF.Abs(round[i] - round[i - 2]);
        // The first sample of the next round follows the last one of the same channel, at [^2].
        // The jump may be 20 times the average step, which leaves room for a loud beat but not for
        // a click.
        Assert.InRange(MathF.Abs(next[0] - round[^2]), 0, 20 * step / round.Length);
    }

    [Fact]
    public void A_piece_is_heard_from_its_first_moment_on()
    {
        var piece = GameMusic.Evening.Open();
        piece.Restart();
        // Prepare is left out on purpose of the check: only the first Ahead seconds are asked for,
        // and they must sound straight after Restart.
        var start = new float[(int)(piece.Ahead * piece.SampleRate) * 2];
        piece.Fill(start);
        Assert.All(start.Chunk(piece.SampleRate / 10), static part => Assert.True(part.Max(MathF.Abs) > 0.001f));
    }

    [Fact]
    public async Task A_race_never_begins_with_the_same_bar_as_the_last_one()
    {
        var piece = GameMusic.Evening.Open();
        // The first comparison is with silence, the later ones with the round before, since the
        // two buffers swap roles.
        var (before, now) = (new float[4800], new float[4800]);
        for (var i = 0; i < 20; i++)
        {
            piece.Restart();
            await piece.Prepare();
            piece.Fill(now);
            Assert.NotEqual(before, now);
            (before, now) = (now, before);
        }
    }

    [Fact]
    public async Task A_piece_sounds_the_same_wherever_it_began()
    {
        var fromTheStart = await Play();
        var fromTheMiddle = await Play(0.5f);
        var half = fromTheStart.Length / 2;
        // A piece entered at 0.5 plays its second half first, so the halves are compared
        // crosswise.
        Assert.InRange(Difference(fromTheStart.AsSpan(..half), fromTheMiddle.AsSpan(half..)), 0, 0.005f);
        Assert.InRange(Difference(fromTheStart.AsSpan(half..), fromTheMiddle.AsSpan(..half)), 0, 0.005f);

        static async Task<float[]> Play(params float[] entries)
        {
            using var file = BakedAssets.Open(GameMusic.Evening.Path);
            var piece = new MusicStream(file, entries);
            piece.Restart();
            await piece.Prepare();
            var round = new float[(int)MathF.Round(piece.Length * piece.SampleRate) * 2];
            piece.Fill(round);
            return round;
        }

        static float Difference(ReadOnlySpan<float> one, ReadOnlySpan<float> other)
        {
            var most = 0f;
            for (var i = 0; i < one.Length; i++)
                most = MathF.Max(most, MathF.Abs(one[i] - other[i]));
            return most;
        }
    }
}
