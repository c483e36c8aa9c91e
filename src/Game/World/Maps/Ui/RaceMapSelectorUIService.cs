/*
 * Opens and closes the map selection screen through the full-screen service. Both methods that
 * take an entity store it before showing, so that InstantShowRestoreState can reopen the screen
 * with the same callbacks and settings.
 */
using Slipline.Game.Ui;

namespace Slipline.Game.World;

public sealed class RaceMapSelectorUIService(IFullScreenUIService fullScreenUIService) : IRaceMapSelectorUIService
{
    private RaceMapsScreenShowUIEntity _showEntity;

    public void InstantShow(RaceMapsScreenShowUIEntity showEntity)
    {
        _showEntity = showEntity;
        InstantShowRestoreState();
    }

    /// <summary>
    /// Needs an earlier show with an entity; until then the stored struct is the default one, whose
    /// callbacks are null.
    /// </summary>
    public void InstantShowRestoreState() =>
        fullScreenUIService.InstantShow<RaceMapsSelectionScreen, RaceMapsScreenShowUIEntity>(_showEntity);

    public void InstantHide() => fullScreenUIService.InstantHide<RaceMapsSelectionScreen>();

    public Task SlideShowAsync(RaceMapsScreenShowUIEntity showEntity)
    {
        _showEntity = showEntity;
        return fullScreenUIService.ShowAsync<RaceMapsSelectionScreen, RaceMapsScreenShowUIEntity>(showEntity);
    }

    public Task SlideHideAsync() => fullScreenUIService.HideAsync<RaceMapsSelectionScreen>();
}
