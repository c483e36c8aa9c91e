using System.Text;
using Slipline.Engine.Ui;

namespace Slipline.Engine.Tests.Ui;

public class TextBlockTests : UiFixture
{
    private readonly TextBlock _block = new();

    private string[] Lines()
    {
        var lines = new List<string>();
        foreach (var line in _block.Lines)
        {
            var text = new StringBuilder();
            foreach (var letter in _block.Letters.Slice(line.First, line.Count))
                text.Append(letter.Character);
            lines.Add(text.ToString());
        }
        return [.. lines];
    }

    [Theory]
    [InlineData("one two three", 4.0f, "onetwo|three", 3.5f)]
    [InlineData("one two", 3.5f, "onetwo", 3.5f)]
    [InlineData("a\nb\n", 9f, "a|b|", 0.5f)]
    [InlineData("unbreakable x", 2f, "unbreakable|x", 5.5f)]
    [InlineData("10\u00A0km left", 2.6f, "10km|left", 2.5f)]
    [InlineData("so far — yes", 3f, "so|far—|yes", 2.5f)]
    [InlineData("up (-), down", 2.1f, "up|(-),|down", 2f)]
    public void Lines_break_at_spaces(string text, float width, string lines, float widest)
    {
        _block.Set(text, Font, width);
        Assert.Equal(lines.Split('|'), Lines());
        Assert.Equal(widest, _block.Width, 4);
    }

    [Fact]
    public void A_sharp_s_becomes_two_capitals()
    {
        _block.Set("Stoßverkehr-Spaß", Font, capitals: true);
        Assert.Equal("STOSSVERKEHR-SPASS", Lines()[0]);
    }

    [Fact]
    public void Tags_colour_what_they_enclose_and_take_no_room()
    {
        _block.Set("a<color=#D9FF00>b<color=#FF000080>c</color>d</color>e<b>", Font);
        var colors = _block.Letters.ToArray().Take(5).Select(l => l.Color).ToArray();
        Assert.Equal([null, Color.Hex(0xD9FF00), Color.Hex(0xFF0000, 128 / 255f), Color.Hex(0xD9FF00), null], colors);
        Assert.Equal("abcde<b>", Lines()[0]);
        Assert.Equal(4, _block.Width, 4);
    }

    [Fact]
    public void A_label_copies_the_builder_and_an_unchanged_canvas_keeps_its_list()
    {
        var label = Add(new Label { Font = Font }, 0, 0, 500, 50);
        var shared = new StringBuilder("187");
        label.SetText(shared);
        shared.Clear().Append("gone");
        Assert.Equal("187", label.Text);

        Frame();
        var version = Canvas.Picture.Version;
        Assert.Equal(3, Canvas.Picture.Quads.Length);
        label.Text = "187";
        Frame();
        Assert.Equal(version, Canvas.Picture.Version);
        label.Text = "1870";
        Frame();
        Assert.Equal(4, Canvas.Picture.Quads.Length);
    }
}
