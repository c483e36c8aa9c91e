using System.Text;
using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>
/// Marks other cars with a fixed number of indicators. Any further cars are not marked. Where indicators meet, only the
/// nearest car keeps its text.
/// </summary>
public sealed class OffScreenIndicatorsHolder : UiComponent
{
    private readonly List<OffScreenTargetIndicatorWithInfo> _nearestFirst = [];
    private int _freeIndicatorIndex;

    /// <summary>Distance from the screen's edges of the indicators for cars out of view.</summary>
    public required Insets Room { get; init; }

    /// <summary>Size of the areas in the lower corners that stay free of indicators.</summary>
    public required Vector2 FreeCorners { get; init; }
    public required IReadOnlyList<OffScreenTargetIndicatorWithInfo> Indicators { get; init; }

    /// <summary>Whether cars behind the camera are marked at the lower edge.</summary>
    public bool MarksCarsBehind { get; set; } = true;

    public void ClearView() => HideFrom(0);

    public void StartRenderFrame() => _freeIndicatorIndex = 0;

    /// <param name="target">The place of the mark over the middle of the car.</param>
    /// <param name="forward">Zero for a car without a direction.</param>
    /// <param name="isHidden">Fades the indicator out, since the car cannot be seen where it would point.</param>
    public void RenderIndicatorInFrame(
        Vector3 target,
        Vector3 forward,
        Vector3 size,
        float scale,
        StringBuilder info,
        bool isVip,
        bool isHidden
    )
    {
        if (_freeIndicatorIndex >= Indicators.Count || ActiveCamera.Instance is not { } camera)
            return;
        var indicator = Indicators[_freeIndicatorIndex++];
        indicator.Show();
        indicator.SetLabelText(info);
        indicator.SetIsVip(isVip);
        var screen = RectTransform.Size;
        var seen = camera.ToViewport(target, screen.X / screen.Y);
        var isBehind = seen.Z <= 0;
        var place = OffScreenTargetIndicator.Place(new Vector2(seen.X - 0.5f, seen.Y - 0.5f) * screen, isBehind, screen, Room, FreeCorners);
        indicator.SeenCar = CarInPicture.Bounds(screen, camera, target, forward, size);
        // A car that the edge of the picture cuts is seen without a plate.
        var isCutByEdge = place.IsOnPlate && !indicator.SeenCar.IsEmpty;
        indicator.IsTargetHidden = isHidden || isCutByEdge || (isBehind && !MarksCarsBehind);
        indicator.UpdateIndicator(place, scale, metresAway: MathF.Abs(seen.Z));
    }

    public void FinishRenderFrame()
    {
        HideFrom(_freeIndicatorIndex);
        MergeOverlaps();
    }

    private void MergeOverlaps()
    {
        _nearestFirst.Clear();
        for (var i = 0; i < _freeIndicatorIndex; i++)
        {
            var place = _nearestFirst.Count;
            while (place > 0 && _nearestFirst[place - 1].MetresAway > Indicators[i].MetresAway)
                place--;
            _nearestFirst.Insert(place, Indicators[i]);
        }

        for (var i = 0; i < _nearestFirst.Count; i++)
            _nearestFirst[i].MakeRoomFor(_nearestFirst, nearerCount: i, Host.Clock.DeltaTime);
    }

    private void HideFrom(int first)
    {
        for (var i = first; i < Indicators.Count; i++)
            Indicators[i].Hide();
    }
}
