using System.Text;
using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>An arrow to a car, with a text behind it.</summary>
public sealed class OffScreenTargetIndicatorWithInfo : UiComponent
{
    private const float FadeSeconds = 0.15f;

    /// <summary>The distance of texts from the edges of the screen, and the distance that two need before a covered one returns.</summary>
    private const float Margin = 10;

    /// <summary>The share of its way down at which a car right behind changes the side on which it is marked.</summary>
    private const float SideShare = 0.15f;

    private static readonly Vector2 TextMargin = new(18, 4);

    private float _side = 1;
    private bool _isInfoCovered;
    private Rect _infoBounds;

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

    /// <param name="isInfoCovered">Whether the text has to make room for that of a nearer car.</param>
    public void Show(bool isInfoCovered)
    {
        var wasShown = Indicator.SceneObject.ActiveSelf;
        _isInfoCovered = isInfoCovered;
        Indicator.SceneObject.SetActive(true);
        InfoHolder.SceneObject.SetActive(true);
        var alpha = isInfoCovered ? 0 : 1;
        InfoHolder.Alpha = wasShown ? Smoothing.MoveTowards(InfoHolder.Alpha, alpha, Host.Clock.UnscaledDeltaTime / FadeSeconds) : alpha;
    }

    public void Hide()
    {
        Indicator.SceneObject.SetActive(false);
        InfoHolder.SceneObject.SetActive(false);
    }

    public void SetLabelText(StringBuilder text) => InfoLabel.SetText(text);

    public void SetIsVip(bool isVip)
    {
        VipHolder.SceneObject.SetActive(isVip);
        if (isVip)
            VipHolder.SetAnchoredPositionX(-InfoLabel.PreferredWidth / 2 - VipOffset);
    }

    /// <summary>1 for a car on the right, -1 for one on the left. A car right behind keeps its side.</summary>
    public float SideOf(Vector2 way)
    {
        if (MathF.Abs(way.X) > SideShare * MathF.Abs(way.Y))
            _side = MathF.Sign(way.X);
        return _side;
    }

    public bool CoversInfoOf(OffScreenTargetIndicatorWithInfo farther)
    {
        var gap = farther._isInfoCovered ? Margin : 0;
        return !_isInfoCovered && !_infoBounds.Inset(-gap).CutBy(farther._infoBounds).IsEmpty;
    }

    public void UpdateIndicator(OffScreenTargetIndicator place, float scale, Vector2 screen)
    {
        Indicator.RectTransform.AnchoredPosition = place.Position;
        Indicator.RectTransform.LocalEulerAngles = new Vector3(0, 0, place.Degrees);
        Indicator.RectTransform.LocalScale = new Vector3(scale);

        TextBacking.Size = new Vector2(InfoLabel.PreferredWidth, InfoLabel.PreferredHeight(InfoHolder.RectTransform.Size.X)) + TextMargin;
        var (sin, cos) = MathF.SinCos(place.Degrees * Angles.ToRadians);
        var pointing = new Vector2(-sin, cos);
        var textEnd = Vector2.Dot(Vector2.Abs(pointing), TextBacking.Size) / 2;
        var half = TextBacking.Size * scale / 2;
        var farthest = screen / 2 - half - new Vector2(Margin);
        var middle = Vector2.Clamp(place.Position - pointing * (ArrowLength + textEnd) * scale, -farthest, farthest);
        InfoHolder.RectTransform.AnchoredPosition = middle;
        InfoHolder.RectTransform.LocalScale = new Vector3(scale);
        _infoBounds = new Rect(middle - half, half * 2);
    }
}
