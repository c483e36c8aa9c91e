using System.Text;
using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>An arrow to a car, with a text behind it. Without a text the arrow is small.</summary>
public sealed class OffScreenTargetIndicatorWithInfo : UiComponent
{
    private const float QuietScale = 0.65f;

    private static readonly Vector2 TextMargin = new(20, -6);

    /// <summary>The arrow. Its tip is its origin.</summary>
    public required CanvasGroup Indicator { get; init; }
    public required CanvasGroup InfoHolder { get; init; }

    /// <summary>Length of the arrow at scale 1.</summary>
    public required float ArrowLength { get; init; }
    public required Label InfoLabel { get; init; }
    public required float VipOffset { get; init; }
    public required RectTransform VipHolder { get; init; }

    /// <summary>Lies behind the text, as wide as the text.</summary>
    public required RectTransform TextBacking { get; init; }

    public void Show() => Indicator.SceneObject.SetActive(true);

    public void Hide()
    {
        Indicator.SceneObject.SetActive(false);
        InfoHolder.SceneObject.SetActive(false);
    }

    public void SetLabelText(StringBuilder text)
    {
        InfoHolder.SceneObject.SetActive(text.Length > 0);
        InfoLabel.SetText(text);
    }

    public void SetIsVip(bool isVip)
    {
        VipHolder.SceneObject.SetActive(isVip);
        if (isVip)
            VipHolder.SetAnchoredPositionX(-InfoLabel.PreferredWidth / 2 - VipOffset);
    }

    public void UpdateIndicator(OffScreenTargetIndicator place, float scale)
    {
        var hasText = InfoHolder.SceneObject.ActiveSelf;
        Indicator.RectTransform.AnchoredPosition = place.Position;
        Indicator.RectTransform.LocalEulerAngles = new Vector3(0, 0, place.Degrees);
        Indicator.RectTransform.LocalScale = new Vector3(hasText ? scale : scale * QuietScale);
        if (!hasText)
            return;

        var text = new Vector2(InfoLabel.PreferredWidth, InfoLabel.PreferredHeight(InfoHolder.RectTransform.Size.X));
        TextBacking.Size = text + TextMargin;
        var (sin, cos) = MathF.SinCos(place.Degrees * Angles.ToRadians);
        var pointing = new Vector2(-sin, cos);
        var textEnd = Vector2.Dot(Vector2.Abs(pointing), TextBacking.Size) / 2;
        InfoHolder.RectTransform.AnchoredPosition = place.Position - pointing * (ArrowLength + textEnd) * scale;
        InfoHolder.RectTransform.LocalScale = new Vector3(scale);
    }
}
