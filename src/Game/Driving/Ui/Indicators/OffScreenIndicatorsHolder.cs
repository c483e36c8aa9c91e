using System.Text;
using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>Marks other cars with a fixed number of indicators. Any further cars are not marked.</summary>
public sealed class OffScreenIndicatorsHolder : UiComponent
{
    private int _freeIndicatorIndex;

    public IndicatorArea Area { get; set; } = new(Margins: 0);

    /// <summary>The first lies above the others.</summary>
    public required IReadOnlyList<OffScreenTargetIndicatorWithInfo> Indicators { get; init; }

    public void ClearView() => HideFrom(0);

    public void StartRenderFrame() => _freeIndicatorIndex = 0;

    /// <summary>Texts that would cover those of earlier calls are left out, so the nearest car comes first.</summary>
    public void RenderIndicatorInFrame(Vector3 target, float scale, StringBuilder info, bool isVip)
    {
        if (_freeIndicatorIndex >= Indicators.Count || ActiveCamera.Instance is not { } camera)
            return;
        var screen = RectTransform.Size;
        var seen = camera.ToViewport(target, screen.X / screen.Y);
        var (point, isBehind) = (new Vector2(seen.X - 0.5f, seen.Y - 0.5f) * screen, seen.Z <= 0);
        var indicator = Indicators[_freeIndicatorIndex];
        if (isBehind && Area.IsLowerEdgeTaken)
            point = new Vector2(indicator.SideOf(point), 0);

        indicator.SetLabelText(info);
        indicator.SetIsVip(isVip);
        indicator.UpdateIndicator(OffScreenTargetIndicator.Place(point, isBehind, screen, Area), scale, screen);
        indicator.Show(isInfoCovered: IsCovered(indicator));
        _freeIndicatorIndex++;
    }

    public void FinishRenderFrame() => HideFrom(_freeIndicatorIndex);

    private bool IsCovered(OffScreenTargetIndicatorWithInfo indicator)
    {
        for (var i = 0; i < _freeIndicatorIndex; i++)
            if (Indicators[i].CoversInfoOf(indicator))
                return true;
        return false;
    }

    private void HideFrom(int first)
    {
        for (var i = first; i < Indicators.Count; i++)
            Indicators[i].Hide();
    }
}
