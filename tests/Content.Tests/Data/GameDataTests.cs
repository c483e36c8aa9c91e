/*
 * Checks the game's data files for mistakes and for missing keys; the constructor registers the
 * content first, because both tests load through the host's assets.
 */
using System.Reflection;
using Slipline.Engine.Data;
using Slipline.Game.Config;

namespace Slipline.Content.Tests.Data;

public class GameDataTests
{
    private readonly GameHost _host = TestGame.Create();

    public GameDataTests() => GameContent.Register(_host.Assets);

    [Fact]
    public void The_data_files_have_no_mistakes() => Assert.Equal("", string.Join('\n', DataFiles.FindMistakes(_host.Assets)));

    [Fact]
    public void Every_number_that_the_game_reads_exists()
    {
        var data = DataFiles.Load<StaticDataConfig>("static_data.json", _host.Assets);
        // The three lists are pooled, so a key may stand in any of them.
        var known = data
            .IntegerList.Select(static e => e.Key)
            .Concat(data.FloatList.Select(static e => e.Key))
            .Concat(data.Vector3List.Select(static e => e.Key))
            .ToList();

        // GetRawConstantValue works on constants only, so the public static fields of
        // StaticDataKeys must be const.
        var read = typeof(StaticDataKeys)
            .GetFields(BindingFlags.Public | BindingFlags.Static)
            .Select(static f => (string)f.GetRawConstantValue()!);
        // Keys built by a method are invisible to reflection and are added by hand.
        Assert.Empty(read.Concat([StaticDataKeys.BotSpawnOffset(0), StaticDataKeys.BotSpawnOffset(2)]).Except(known));
    }
}
