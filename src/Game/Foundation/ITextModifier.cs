namespace Slipline.Game.Foundation;

/// <summary>Gives the words that a text marks for emphasis the game's highlight colour.</summary>
public interface ITextModifier
{
    string ReplaceColorsPlaceholder(string input);
}

public sealed class TextModifier : ITextModifier
{
    private const string Highlight = "<color=#D9FF00>";

    public string ReplaceColorsPlaceholder(string input) => input.Replace("<color=RED>", Highlight).Replace("<color=GREEN>", Highlight);
}
