/*
 * Checks how typed values are turned into ints and strings in a ValueStore, and what comes back
 * when a value is missing, foreign or damaged. The tests hold both the store and the save layer
 * above it, so they can write on one side and look on the other. This pins the stored text itself,
 * on which existing saves depend, and not just a round trip.
 */
using Slipline.Engine.Saving;

namespace Slipline.Game.Tests.Foundation;

public class SaveLoadTests
{
    private readonly ValueStore _store = new();
    private readonly PreferencesSaveLoad _saves;

    public SaveLoadTests() => _saves = new PreferencesSaveLoad(_store, new DefaultJsonParser());

    private sealed class Garage
    {
        /// <summary>
        /// A public field next to a property, so the parser has to handle both. The initial values
        /// double as the defaults expected when nothing usable is stored.
        /// </summary>
        public int Selected = 3;
        public List<string> Cars { get; set; } = ["hatchback"];
    }

    [Fact]
    public void Every_type_has_its_stored_form()
    {
        _saves.SetBool("bool", true);
        _saves.SetEnum("enum", FrameRateType.FPS60);
        _saves.SetArray("array", [3, 1, 2]);
        _saves.SetList("list", ["a"]);
        // The stored text ends at whole seconds, so the 750 ms are lost and the value read back
        // has none.
        _saves.SetDateTime("date", new DateTime(2024, 3, 5, 14, 3, 9, 750));
        _saves.SetColor("color", new Color(1, 0.5f, 0));
        _saves.Write("object", new Garage());
        _saves.IncrementInt("count", 0);
        _saves.IncrementInt("count", 0);

        Assert.Equal(1, _store.Get("bool", 0));
        Assert.Equal(2, _store.Get("count", 0));
        Assert.Equal(
            ["FPS60", """{"array":[3,1,2]}""", """{"list":["a"]}""", "03/05/2024 14:03:09", "1,0.5,0,1"],
            new[] { "enum", "array", "list", "date", "color" }.Select(key => _store.Get(key, ""))
        );

        Assert.Equal(new DateTime(2024, 3, 5, 14, 3, 9), _saves.GetDateTime("date"));
        Assert.Equal(new Color(1, 0.5f, 0), _saves.GetColor("color", Color.Black));
        // A new Garage already holds one car. Loading must replace that list, since appending to
        // it would give two.
        Assert.Equal("hatchback", Assert.Single(_saves.Read<Garage>("object").Cars));
    }

    [Fact]
    public void Missing_and_foreign_values_give_the_default()
    {
        _store.Set("two", 2);
        _store.Set("low", "fps60");
        // The key exists, so the default of true is not used, and a stored 2 reads as false.
        Assert.False(_saves.GetBool("two", true));
        // Enum names are matched by case, so "fps60" is not FPS60 and the default is returned.
        Assert.Equal(FrameRateType.FPS30, _saves.GetEnum("low", FrameRateType.FPS30));
        Assert.Equal("", _saves.GetString("two"));
        Assert.Equal(3, _saves.Read<Garage>("none").Selected);

        List<int> defaults = [7];
        var copy = _saves.GetList("none", defaults);
        // The caller gets its own list, so changing the result must not alter the default that was
        // passed in.
        copy.Add(8);
        Assert.Equal([7], defaults);
    }

    [Fact]
    public void Damaged_values_are_set_aside()
    {
        foreach (var key in new[] { "object", "list", "date", "color" })
            _store.Set(key, "{oops");
        // This is valid JSON, but a null list is treated as damaged too.
        _store.Set("no list", """{"list":null}""");
        Assert.Equal(3, _saves.Read<Garage>("object").Selected);
        Assert.Equal([7], _saves.GetList("list", [7]));
        Assert.Equal([7], _saves.GetList("no list", [7]));
        Assert.Equal(DateTime.MinValue, _saves.GetDateTime("date", DateTime.MinValue));
        Assert.Equal(Color.White, _saves.GetColor("color", Color.White));
        Assert.Equal("{oops", _store.Get("object.damaged", ""));
        // Setting aside moves the text to a key ending in ".damaged" and removes the original, so
        // the next read finds the key missing.
        Assert.All(["date", "no list"], key => Assert.False(_saves.HasKey(key)));
    }
}
