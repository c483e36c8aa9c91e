using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>Shows short notices on the race HUD.</summary>
public interface IInfoViewUIService
{
    void ShowInfoLabel(string info, InfoLabelIconType iconType);
}

public sealed class InfoViewUIService(IFullScreenUIService fullScreenUIService) : IInfoViewUIService
{
    public void ShowInfoLabel(string info, InfoLabelIconType iconType) =>
        fullScreenUIService.FindUI<GameScreen>()!.InfoViewHolder.ShowInfo(info, iconType);
}

/// <summary>Bound by default, since the score labels already show the same events.</summary>
public sealed class DummyInfoViewUIService : IInfoViewUIService
{
    public void ShowInfoLabel(string info, InfoLabelIconType iconType) { }
}
