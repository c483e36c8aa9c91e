using System.Text;
using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>
/// An arrow with a name and a distance: above a car in view, and on a plate at the edge of the screen for a car out of the picture.
/// </summary>
public sealed class OffScreenTargetIndicatorWithInfo : UiComponent
{
    private const float FadeSeconds = 0.2f;

    /// <summary>Scale and opacity of an arrow without a text.</summary>
    private const float QuietScale = 0.6f,
        QuietAlpha = 0.75f;

    /// <summary>The text of a car in view fades out between these distances from the camera, in metres.</summary>
    private const float TextFromMetres = 13,
        WholeTextFromMetres = 17;

    /// <summary>Least distance between the texts of two cars, at scale 1.</summary>
    private const float TextGap = 26;

    /// <summary>Free space around a hidden part, in pixels, at which it appears again. Without it, parts that just touch would flicker.</summary>
    private const float RoomToReturn = 14;

    private static readonly Vector2 TextMargin = new(20, -6);

    private Rect _sign,
        _arrow;
    private bool _isOnPlate;
    private bool _hasText = true,
        _hasArrow = true;
    private float _textShare,
        _arrowShare;
    private float _scale;

    /// <summary>The arrow. Its tip is its origin.</summary>
    public required CanvasGroup Indicator { get; init; }
    public required CanvasGroup InfoHolder { get; init; }

    /// <summary>Size of the arrow at scale 1.</summary>
    public required Vector2 ArrowSize { get; init; }
    public required Label InfoLabel { get; init; }
    public required float VipOffset { get; init; }
    public required RectTransform VipHolder { get; init; }

    /// <summary>Lies behind arrow and text of a car out of the picture.</summary>
    public required RectTransform Plate { get; init; }

    /// <summary>Lies behind the text of a car in view, as wide as the text.</summary>
    public required RectTransform TextBacking { get; init; }

    public bool IsTargetHidden { get; set; }

    /// <summary>The part of the screen, from its centre, that the car covers.</summary>
    public Rect SeenCar { get; set; }

    /// <summary>Distance of the car from the camera along the line of sight.</summary>
    public float MetresAway { get; private set; }

    public void Show() => SetShown(true);

    public void Hide()
    {
        _textShare = _arrowShare = 0;
        SetShown(false);
    }

    public void SetLabelText(StringBuilder text) => InfoLabel.SetText(text);

    public void SetIsVip(bool isVip)
    {
        VipHolder.SceneObject.SetActive(isVip);
        if (isVip)
            VipHolder.SetAnchoredPositionX(-InfoLabel.PreferredWidth / 2 - VipOffset);
    }

    public void UpdateIndicator(OffScreenTargetIndicator place, float scale, float metresAway)
    {
        MetresAway = metresAway;
        _scale = scale;
        _isOnPlate = place.IsOnPlate;
        var arrow = ArrowSize * scale;
        var text = new Vector2(InfoLabel.PreferredWidth, InfoLabel.PreferredHeight(InfoHolder.RectTransform.Size.X)) * scale;
        Vector2 tip,
            middle;
        if (_isOnPlate)
        {
            // The plate keeps its distance from the edge of the screen.
            var plate = Plate.Size * scale;
            var side = place.Degrees == 180 ? 0 : -MathF.Sign(place.Degrees);
            var outward = side == 0 ? -Vector2.UnitY : new Vector2(side, 0);
            var center = place.Position + outward * (Plate.Size - plate) / 2;
            _sign = new Rect(center - plate / 2, plate);
            var arrowEnd = plate.X / 2 - plate.Y / 4;
            tip = center + (side == 0 ? new Vector2(arrow.X / 2 - arrowEnd, -arrow.Y / 2) : outward * arrowEnd);
            middle = center + new Vector2(side == 0 ? arrow.X : -side * arrow.Y, 0) / 2;
            Plate.SetAnchoredPositionX((center.X - middle.X) / scale);
        }
        else
        {
            tip = place.Position;
            middle = tip + new Vector2(0, arrow.Y + text.Y / 2);
            var width = MathF.Max(arrow.X, text.X + TextGap * scale);
            _sign = new Rect(tip.X - width / 2, tip.Y, width, arrow.Y + text.Y);
            TextBacking.Size = text / scale + TextMargin;
        }
        _arrow = new Rect(tip.X - arrow.X / 2, tip.Y, arrow.X, arrow.Y);
        Plate.SceneObject.SetActive(_isOnPlate);
        TextBacking.SceneObject.SetActive(!_isOnPlate);
        Indicator.RectTransform.AnchoredPosition = tip;
        Indicator.RectTransform.LocalEulerAngles = new Vector3(0, 0, place.Degrees);
        InfoHolder.RectTransform.AnchoredPosition = middle;
        InfoHolder.RectTransform.LocalScale = new Vector3(scale);
    }

    /// <summary>
    /// Hides the text, or all, where an indicator of a nearer car needs the space, and a plate that would cover a car. Call it for
    /// the nearest car first.
    /// </summary>
    public void MakeRoomFor(IReadOnlyList<OffScreenTargetIndicatorWithInfo> indicators, int nearerCount, float seconds)
    {
        var (sign, arrow) = (_hasText ? _sign : Widened(_sign), _hasArrow ? _arrow : Widened(_arrow));
        _hasText = _hasArrow = !IsTargetHidden;
        for (var i = 0; i < nearerCount; i++)
        {
            var nearer = indicators[i];
            if (!nearer._hasArrow)
                continue;
            var taken = nearer._hasText ? nearer._sign : nearer._arrow;
            _hasText &= sign.CutBy(taken).IsEmpty;
            _hasArrow &= arrow.CutBy(taken).IsEmpty;
        }
        if (_isOnPlate)
        {
            for (var i = 0; i < indicators.Count; i++)
                _hasText &= sign.CutBy(indicators[i].SeenCar).IsEmpty;
            _hasArrow = _hasText;
        }
        _textShare = Smoothing.MoveTowards(_textShare, _hasText ? 1 : 0, seconds / FadeSeconds);
        _arrowShare = Smoothing.MoveTowards(_arrowShare, _hasArrow ? 1 : 0, seconds / FadeSeconds);
        InfoHolder.Alpha = _textShare * (_isOnPlate ? 1 : MetresAway.RemapClamped(TextFromMetres, WholeTextFromMetres, 0, 1));
        Indicator.Alpha = _arrowShare * float.Lerp(QuietAlpha, 1, _textShare);
        Indicator.RectTransform.LocalScale = new Vector3(_scale * float.Lerp(QuietScale, 1, _textShare));
    }

    private static Rect Widened(Rect rect) => new(rect.Min - new Vector2(RoomToReturn), rect.Size + new Vector2(2 * RoomToReturn));

    private void SetShown(bool isShown)
    {
        Indicator.SceneObject.SetActive(isShown);
        InfoHolder.SceneObject.SetActive(isShown);
    }
}
