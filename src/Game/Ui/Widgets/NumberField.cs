using System.Globalization;
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>Reads the <see cref="TextField"/> on its object as a number. While that is edited, left and right step the value.</summary>
public sealed class NumberField : UiComponent
{
    private float _value;

    /// <summary>Raised for every change that leaves a number in the field.</summary>
    public event Action<float>? ValueChanged;

    public required TextField Field { get; init; }
    public float Step { get; init; } = 1;

    public void SetValueWithoutNotify(float value)
    {
        _value = value;
        Field.Text = Format(value);
    }

    protected override void OnWake()
    {
        Field.TextAfterStep = direction => Format(_value + direction * Step);
        Field.Changed += Parse;
        Field.Committed += _ => SetValueWithoutNotify(_value);
    }

    private static string Format(float value) => value.ToString("0.###", CultureInfo.InvariantCulture);

    private void Parse(string text)
    {
        const NumberStyles plain = NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint;
        if (!float.TryParse(text.Replace(',', '.'), plain, CultureInfo.InvariantCulture, out var value) || !float.IsFinite(value))
            return;
        _value = value;
        ValueChanged?.Invoke(value);
    }
}
