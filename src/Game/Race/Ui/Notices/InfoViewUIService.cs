using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>Tells the player of a race something in a few words.</summary>
public interface IInfoViewUIService
{
    void ShowInfoLabel(string info, InfoLabelIconType iconType);
}

public sealed class InfoViewUIService(IFullScreenUIService fullScreenUIService) : IInfoViewUIService
{
    public void ShowInfoLabel(string info, InfoLabelIconType iconType) =>
        fullScreenUIService.FindUI<GameScreen>()!.InfoViewHolder.ShowInfo(info, iconType);
}

/// <summary>Bound for now: the score labels say it all.</summary>
public sealed class DummyInfoViewUIService : IInfoViewUIService
{
    public void ShowInfoLabel(string info, InfoLabelIconType iconType) { }
}
