using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Scoring;

/// <summary>Shows the current combo of close passes.</summary>
public interface ICloseCallUIService
{
    void ShowUI();
    void HideExpired();
    void HideFailed();
    void SetCombosCount(int count);

    /// <summary>The share of the time for the next pass that is left; 1 just after a pass.</summary>
    void SetComboTimeout(float progress01);
}

public sealed class CloseCallUIService(IFullScreenUIService fullScreenUIService) : ICloseCallUIService
{
    private CloseCallInfoLabel? _cachedCloseCallLabel;

    private CloseCallInfoLabel Label =>
        _cachedCloseCallLabel is { IsDestroyed: false } label
            ? label
            : _cachedCloseCallLabel = fullScreenUIService.FindUI<GameScreen>()!.CloseCallLabel;

    public void ShowUI() => Label.AnimateShow();

    public void HideExpired() => Label.AnimateHideExpired();

    public void HideFailed() => Label.AnimateHideFailed();

    public void SetCombosCount(int count) => Label.SetCombosCount(count);

    public void SetComboTimeout(float progress01) => Label.SetComboTimeout(progress01);
}
