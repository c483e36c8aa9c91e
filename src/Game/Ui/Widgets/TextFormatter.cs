/*
 * Writes numbers into a label, taking the label's own text as the format: it is parsed once, on
 * the first call, and reused for each later one.
 */
using System.Globalization;
using System.Text;
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

public abstract class ITextLabelFormatter : UiComponent
{
    public abstract void SetTextParameters(float first);
    public abstract void SetTextParameters(float first, float second);
}

/// <summary>Fills numbers into the text that the label was made with: {0} and {1}, with a format if need be ({0:0.0}).</summary>
public sealed class TextFormatter : ITextLabelFormatter
{
    private readonly StringBuilder _text = new();
    private Label _cachedLabel = null!;
    private CompositeFormat? _textTemplate;

    /// <summary>
    /// A {1} in the text shows 0 here.
    /// </summary>
    public override void SetTextParameters(float first) => SetTextParameters(first, 0);

    public override void SetTextParameters(float first, float second)
    {
        if (_textTemplate == null)
        {
            // Must run before the first SetText, which replaces the placeholders with numbers. A
            // text given to the label later does not become the template.
            _cachedLabel = SceneObject.Require<Label>();
            _textTemplate = CompositeFormat.Parse(_cachedLabel.Text);
        }
        _text.Clear().AppendFormat(CultureInfo.InvariantCulture, _textTemplate, first, second);
        _cachedLabel.SetText(_text);
    }
}
