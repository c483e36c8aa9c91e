namespace Slipline.Game.Foundation;

/// <summary>Replaces the colour placeholders in a text by the game's highlight colour.</summary>
public interface ITextModifier
{
    string ReplaceColorsPlaceholder(string input);
}

public sealed class TextModifier : ITextModifier
{
    private const string Highlight = "<color=#D9FF00>";

    public string ReplaceColorsPlaceholder(string input) => input.Replace("<color=RED>", Highlight).Replace("<color=GREEN>", Highlight);
}
