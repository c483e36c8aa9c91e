/*
 * Swaps the full-screen mode selection for the menu and back. ShowUIFromMenu hides the menu at
 * once and starts the show animation without waiting for it, whereas the slide methods leave the
 * menu alone and return tasks to await. Both ways in go through Show, which hands the screen
 * ReturnToMenu as its way out.
 */
using Slipline.Game.Menu;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes;

public sealed class GameModeSelectorUIService(IFullScreenUIService fullScreenUIService) : IGameModeSelectorUIService
{
    public void ShowUIFromMenu()
    {
        fullScreenUIService.InstantHide<MenuScreen>();
        Show().PlayShowAnimationAsync().Forget();
    }

    public Task AnimateSlideShowAsync() => Show().PlaySwipeShowAnimationAsync();

    public async Task AnimateSlideHideAsync()
    {
        await fullScreenUIService.FindUI<GameModeSelectionScreen>()!.PlaySwipeHideAnimationAsync();
        // Waits for the swipe to end, or the screen would vanish before the player saw it move.
        fullScreenUIService.InstantHide<GameModeSelectionScreen>();
    }

    private GameModeSelectionScreen Show()
    {
        fullScreenUIService.InstantShow<GameModeSelectionScreen, GameModeSelectionScreenShowUIEntity>(new(ReturnToMenu));
        return fullScreenUIService.FindUI<GameModeSelectionScreen>()!;
    }

    private void ReturnToMenu()
    {
        fullScreenUIService.InstantHide<GameModeSelectionScreen>();
        fullScreenUIService.InstantShow<MenuScreen>();
    }
}
