using System.Globalization;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>A number to edit. A press starts and ends the editing; in between it takes digits, and left and right step it.</summary>
public sealed class NumberField : Button, IUpdate
{
    private const int MaxLength = 7;
    private const string Caret = "|";

    private string _text = "";
    private float _value;
    private bool _isEditing;
    private bool _isReplacedByTyping;

    /// <summary>Raised only while the text is a number.</summary>
    public event Action<float>? ValueChanged;

    public float Step { get; set; } = 1;

    private Label Label => field ??= SceneObject.GetInChildren<Label>(includeInactive: true)!;

    public void SetValueWithoutNotify(float value)
    {
        _value = value;
        _text = value.ToString("0.###", CultureInfo.InvariantCulture);
        _isReplacedByTyping = true;
        ShowText();
    }

    public override void Submit()
    {
        if (!IsUsable)
            return;
        base.Submit();
        Host.Ui.Focused = this;
        SetEditing(!_isEditing);
    }

    public override bool Steer(Vector2 direction)
    {
        if (!_isEditing || direction.X == 0)
            return false;
        SetValueWithoutNotify(_value + MathF.Sign(direction.X) * Step);
        ValueChanged?.Invoke(_value);
        return true;
    }

    public void Update()
    {
        if (!_isEditing)
            return;
        if (Host.Ui.Focused != this)
        {
            SetEditing(false);
            return;
        }
        if (Host.Input.WasPressed(Key.Backspace) && _text.Length > 0)
            Edit(_text[..^1]);
        foreach (var character in Host.Input.Typed.Replace(',', '.'))
            if (char.IsAsciiDigit(character) || character is '.' or '-')
                Edit((_isReplacedByTyping ? "" : _text) + character);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        SetEditing(false);
    }

    private void SetEditing(bool isEditing)
    {
        _isEditing = isEditing;
        SetValueWithoutNotify(_value);
    }

    private void Edit(string text)
    {
        if (text.Length > MaxLength)
            return;
        _text = text;
        _isReplacedByTyping = false;
        ShowText();
        if (!float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value))
            return;
        _value = value;
        ValueChanged?.Invoke(value);
    }

    private void ShowText() => Label.Text = _isEditing ? _text + Caret : _text;
}
