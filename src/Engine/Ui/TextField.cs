using Slipline.Engine.Input;

namespace Slipline.Engine.Ui;

/// <summary>
/// One line of editable text. A click or Enter starts editing, Enter or a click elsewhere commits, Esc cancels. At first
/// the whole text is selected, so that typing replaces it. On a pad, up and down change the last letter, right adds one and
/// left deletes one.
/// </summary>
public sealed class TextField : Control, IPointerClick
{
    private const string PadLetters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789_-";
    private const float BlinkSeconds = 0.5f;
    private const float FirstRepeat = 0.4f;
    private const float NextRepeats = 0.05f;

    private string _textBefore = "";
    private float _sinceChange;
    private float _untilRepeat;

    /// <summary>Raised when editing ends, unless the player cancels it.</summary>
    public event Action<string>? Committed;

    /// <summary>Raised for every change of the text while it is edited, and when a cancel restores the old text.</summary>
    public event Action<string>? Changed;

    public required Label Label { get; init; }
    public required Graphic Caret { get; init; }

    /// <summary>Visible while the whole text is selected.</summary>
    public required Graphic Selection { get; init; }

    public int MaxLength { get; init; } = 16;

    /// <summary>For number fields: returns the text after a step left (-1) or right (1). Replaces the pad's selection of letters.</summary>
    public Func<int, string>? TextAfterStep { get; set; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    public bool IsEditing => Host.Ui.EditedField == this;

    public void PointerClick(PointerEvent e) => Submit();

    public override void Submit()
    {
        if (!IsUsable || IsEditing)
            return;

        Host.Ui.EditedField = this;
        _textBefore = Text;
        _sinceChange = 0;
        Selection.Enabled = true;
    }

    /// <summary>Handles the input of one frame in place of the menu navigation.</summary>
    internal void Edit(InputState input, MenuKeys keys, float seconds)
    {
        var step = keys.Step(seconds);
        if (TextAfterStep != null && step.X != 0)
            Change(TextAfterStep((int)step.X));
        else if (TextAfterStep == null && input.IsByPad)
            EditByPad(step);
        else if (input.WasPressed(Key.Right) || input.WasPressed(Key.End))
            Change(Text);

        if (IsErasing(input, seconds))
            Change(Selection.Enabled ? "" : WithoutLastLetter);
        foreach (var letter in input.Typed)
            if (!char.IsControl(letter) && (letter == ' ' || Label.Font.Has(letter)))
                Change((Selection.Enabled ? "" : Text) + letter);

        _sinceChange += seconds;
        Caret.Enabled = _sinceChange % (2 * BlinkSeconds) < BlinkSeconds;

        if (keys.GoesBack)
        {
            Change(_textBefore);
            EndEditing();
            keys.ConsumeBack();
        }
        else if (keys.Confirms || (input.PointerPressed && !Host.Ui.BoundsOf(RectTransform).Contains(input.Pointer)))
            Commit();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (IsEditing)
            Commit();
    }

    private string WithoutLastLetter => Text.Length == 0 ? "" : Text[..^1];

    private bool IsErasing(InputState input, float seconds)
    {
        if (input.WasPressed(Key.Backspace) || input.WasPressed(Key.Delete))
        {
            _untilRepeat = FirstRepeat;
            return true;
        }
        if (!input.IsDown(Key.Backspace) || (_untilRepeat -= seconds) > 0)
            return false;

        _untilRepeat = NextRepeats;
        return true;
    }

    private void EditByPad(Vector2 step)
    {
        if (step.X < 0)
            Change(Selection.Enabled ? "" : WithoutLastLetter);
        else if (step.X > 0 || (step.Y != 0 && Text.Length == 0))
            Change(Text + (Text.Length == 0 ? 'A' : 'a'));
        else if (step.Y != 0)
        {
            var next = Math.Max(PadLetters.IndexOf(Text[^1]), 0) + (int)step.Y;
            Change(WithoutLastLetter + PadLetters[(next + PadLetters.Length) % PadLetters.Length]);
        }
    }

    private void Change(string text)
    {
        Text = text.Length > MaxLength ? text[..MaxLength] : text;
        Selection.Enabled = false;
        _sinceChange = 0;
        Changed?.Invoke(Text);
    }

    private void Commit()
    {
        EndEditing();
        Committed?.Invoke(Text);
    }

    private void EndEditing()
    {
        Host.Ui.EditedField = null;
        Selection.Enabled = false;
        Caret.Enabled = false;
    }
}
