using Slipline.Engine.Input;
using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>Writes on a key cap what the player's keyboard has in the place of a letter's key.</summary>
public sealed class KeyLetter : UiComponent, IUpdate
{
    private char _shown;

    public required Label Label { get; init; }
    public required Key Key { get; init; }

    public void Update()
    {
        var letter = Host.Input.LetterOn(Key);
        if (letter == _shown)
            return;
        _shown = letter;
        Label.Text = (Label.Font.Has(letter) ? letter : (char)Key).ToString();
    }
}
