using System.Text;
using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>Marks other cars with a fixed number of indicators. Any further cars are not marked.</summary>
public sealed class OffScreenIndicatorsHolder : UiComponent
{
    private int _freeIndicatorIndex;

    /// <summary>Distance from the screen's edges of the indicators for cars out of view.</summary>
    public required Insets Room { get; init; }

    /// <summary>Size of the areas in the lower corners that stay free of indicators.</summary>
    public required Vector2 FreeCorners { get; init; }

    /// <summary>The first lies above the others.</summary>
    public required IReadOnlyList<OffScreenTargetIndicatorWithInfo> Indicators { get; init; }

    /// <summary>Whether cars behind the camera are marked at the lower edge.</summary>
    public bool MarksCarsBehind { get; set; } = true;

    public void ClearView() => HideFrom(0);

    public void StartRenderFrame() => _freeIndicatorIndex = 0;

    /// <param name="info">Empty for a small arrow without a text.</param>
    public void RenderIndicatorInFrame(Vector3 target, float scale, StringBuilder info, bool isVip)
    {
        if (_freeIndicatorIndex >= Indicators.Count || ActiveCamera.Instance is not { } camera)
            return;
        var screen = RectTransform.Size;
        var seen = camera.ToViewport(target, screen.X / screen.Y);
        var isBehind = seen.Z <= 0;
        if (isBehind && !MarksCarsBehind)
            return;
        var indicator = Indicators[_freeIndicatorIndex++];
        indicator.Show();
        indicator.SetLabelText(info);
        indicator.SetIsVip(isVip);
        var point = new Vector2(seen.X - 0.5f, seen.Y - 0.5f) * screen;
        indicator.UpdateIndicator(OffScreenTargetIndicator.Place(point, isBehind, screen, Room, FreeCorners), scale);
    }

    public void FinishRenderFrame() => HideFrom(_freeIndicatorIndex);

    private void HideFrom(int first)
    {
        for (var i = first; i < Indicators.Count; i++)
            Indicators[i].Hide();
    }
}
