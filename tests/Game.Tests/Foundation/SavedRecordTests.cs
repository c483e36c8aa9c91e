/*
 * Checks how saved JSON is read into records when members are null, missing, of the wrong type or
 * out of range. Raw text is stored under a key and read back as a typed record. Depending on the
 * damage, the reader repairs single members, or gives the caller's default and keeps the raw text
 * under "key.damaged".
 */
using Slipline.Engine.Saving;
using Slipline.Game.Economy;
using Slipline.Game.Modes.Campaign;

namespace Slipline.Game.Tests.Foundation;

public class SavedRecordTests
{
    private readonly PreferencesSaveLoad _saves = new(new ValueStore(), new DefaultJsonParser());

    [Theory]
    [InlineData("""{"t":null,"r":null}""", 0)]
    [InlineData("""{"t":[null,{"t":0,"v":4,"u":null}],"r":[null]}""", 4)]
    public void A_null_resets_only_its_own_member(string saved, int value)
    {
        _saves.SetString("key", saved);
        var record = _saves.Read<MissionsSaveEntity>("key");
        // This call has to work on a record whose nulls were replaced while reading, and it leaves
        // the value at 0 or 4.
        record.AddUniqueValue(0, 1);
        Assert.Equal((value, false), (record.GetValue(0), record.IsRewardClaimed(1)));
    }

    /// <summary>
    /// Name is null, missing or a number in the first three rows. In the last one it is usable, and
    /// the negative ChapterIndex alone condemns the whole record.
    /// </summary>
    [Theory]
    [InlineData("""{"Name":null,"Race":{}}""")]
    [InlineData("""{"Race":{}}""")]
    [InlineData("""{"Name":7,"Race":{}}""")]
    [InlineData("""{"Name":"a","Race":{"ChapterIndex":-1,"RaceIndex":2}}""")]
    public void A_record_that_cannot_be_used_is_set_aside(string saved)
    {
        _saves.SetString("key", saved);
        Assert.Equal("default", _saves.Read("key", new Entry("default", default)).Name);
        Assert.Equal(saved, _saves.GetString("key.damaged"));
    }

    [Fact]
    public void An_argument_that_matches_no_member_is_left_empty()
    {
        _saves.Write("key", new Lap(61, "unsaved"));
        var lap = _saves.Read<Lap?>("key", null)!;
        Assert.Equal((61, null), (lap.Seconds, lap.Note()));
    }

    private sealed record Entry(string Name, RaceNumber Race);

    /// <summary>
    /// Seconds is a property and gets saved, while remark is only reachable through a method. On
    /// reading, that constructor argument finds no value and becomes null.
    /// </summary>
    private sealed class Lap(int seconds, string? remark)
    {
        public int Seconds => seconds;

        public string? Note() => remark;
    }
}
