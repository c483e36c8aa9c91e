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
        Assert.All(round.Chunk(piece.SampleRate * 2), second => Assert.InRange(second.Max(MathF.Abs), 0.1f, 0.999f));

        var step = 0.0;
        for (var i = 2; i < round.Length; i++)
            step += MathF.Abs(round[i] - round[i - 2]);
        Assert.InRange(MathF.Abs(next[0] - round[^2]), 0, 20 * step / round.Length);
    }
}
