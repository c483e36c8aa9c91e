using System.Text;
using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>An arrow with a name and a distance beside it.</summary>
public sealed class OffScreenTargetIndicatorWithInfo : UiComponent
{
    /// <summary>Speed in pixels per second at which a text sinks back to its arrow.</summary>
    private const float SinkSpeed = 240;

    /// <summary>Pixels between two texts from which the upper one begins to rise, so that it is above the other when they meet.</summary>
    private const float Approach = 60;

    private Vector2 _textPlace;
    private Vector2 _textSize;
    private float _raise;
    private float _shownRaise;

    public required RectTransform Indicator { get; init; }
    public required RectTransform InfoHolder { get; init; }

    /// <summary>From the arrow to the middle of the text's lower edge, at scale 1.</summary>
    public required Vector2 InfoOffset { get; init; }
    public required Label InfoLabel { get; init; }
    public required float VipOffset { get; init; }
    public required RectTransform VipHolder { get; init; }

    /// <summary>Present height of the text. Sorting by it keeps two texts in order while their cars are level.</summary>
    public float ShownTextHeight => _textPlace.Y + _shownRaise;

    public void Show() => SetShown(true);

    public void Hide()
    {
        _shownRaise = 0;
        SetShown(false);
    }

    public void SetLabelText(StringBuilder text) => InfoLabel.SetText(text);

    public void SetIsVip(bool isVip)
    {
        VipHolder.SceneObject.SetActive(isVip);
        if (isVip)
            VipHolder.SetAnchoredPositionX(-InfoLabel.PreferredWidth / 2 - VipOffset);
    }

    public void UpdateIndicator(OffScreenTargetIndicator place, float scale)
    {
        Indicator.AnchoredPosition = place.Position;
        Indicator.LocalEulerAngles = new Vector3(0, 0, place.Degrees);
        Indicator.LocalScale = InfoHolder.LocalScale = new Vector3(scale);
        _textSize = new Vector2(InfoLabel.PreferredWidth, InfoLabel.PreferredHeight(InfoHolder.Size.X)) * scale;
        _textPlace = place.Position + InfoOffset * scale + new Vector2(0, _textSize.Y / 2);
    }

    public void ClearRaise() => _raise = 0;

    public void RaiseTextAbove(OffScreenTargetIndicatorWithInfo other)
    {
        var reach = (_textSize + other._textSize) / 2;
        var lowest = other._textPlace.Y + other._raise + reach.Y;
        var gap = MathF.Abs(_textPlace.X - other._textPlace.X) - reach.X;
        _raise = MathF.Max(_raise, (lowest - _textPlace.Y) * Math.Clamp(1 - gap / Approach, 0, 1));
    }

    public void PlaceText(float seconds)
    {
        _shownRaise = MathF.Max(_raise, _shownRaise - SinkSpeed * seconds);
        InfoHolder.AnchoredPosition = _textPlace + new Vector2(0, _shownRaise);
    }

    private void SetShown(bool isShown)
    {
        Indicator.SceneObject.SetActive(isShown);
        InfoHolder.SceneObject.SetActive(isShown);
    }
}
