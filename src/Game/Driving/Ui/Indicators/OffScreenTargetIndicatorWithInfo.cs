using System.Text;
using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>An arrow with a name and a distance beside it.</summary>
public sealed class OffScreenTargetIndicatorWithInfo : UiComponent
{
    public required RectTransform Indicator { get; init; }
    public required RectTransform InfoHolder { get; init; }

    /// <summary>From the arrow to the text, at scale 1.</summary>
    public required Vector2 InfoOffset { get; init; }
    public required Label InfoLabel { get; init; }
    public required float VipOffset { get; init; }
    public required RectTransform VipHolder { get; init; }

    public void Show() => SetShown(true);

    public void Hide() => SetShown(false);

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
        InfoHolder.AnchoredPosition = place.Position + InfoOffset * scale;
    }

    private void SetShown(bool isShown)
    {
        Indicator.SceneObject.SetActive(isShown);
        InfoHolder.SceneObject.SetActive(isShown);
    }
}
