/*
 * Runs the screen on which the player picks a game mode. Initialize wraps the timelines and
 * prepares the buttons, OnShown and OnHidden switch the back button and the music effect on and
 * off, and the three animation methods share PlayAsync. That method blocks both the mode buttons
 * and the back button until its animation has ended.
 */
using Slipline.Engine.Motion;
using Slipline.Game.Presentation;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes;

public readonly record struct GameModeSelectionScreenShowUIEntity(Action ClickCloseScreen);

/// <summary>Shows one button for each mode. The buttons are disabled during animations.</summary>
public sealed class GameModeSelectionScreen
    : FullScreenUIBase,
        IFullScreenShowableWithParam<GameModeSelectionScreenShowUIEntity>,
        IFullScreenHideable
{
    private ITopBarButtonsService _topBar = null!;
    private IMusicUnderwaterEffectService _music = null!;
    private GameModeSelectionScreenShowUIEntity _showEntity;
    /// <summary>
    /// Guards only the back button, through Close. The mode buttons keep a flag of their own, so
    /// PlayAsync has to set both.
    /// </summary>
    private bool _isClickable;
    private TimelineUIAnimation _show = null!;
    private TimelineUIAnimation _swipeHide = null!;
    private TimelineUIAnimation _swipeShow = null!;

    public required IReadOnlyList<IGameModeSelectionButton> Buttons { get; init; }
    public required Timeline ShowDirector { get; init; }
    public required Timeline SwipeHideDirector { get; init; }
    public required Timeline SwipeShowDirector { get; init; }

    public void SetDependencies(ITopBarButtonsService topBar, IMusicUnderwaterEffectService music) => (_topBar, _music) = (topBar, music);

    /// <summary>
    /// Must run before any animation, because the three animation fields are null until then.
    /// </summary>
    public override void Initialize()
    {
        (_show, _swipeHide, _swipeShow) = (new(ShowDirector), new(SwipeHideDirector), new(SwipeShowDirector));
        foreach (var button in Buttons)
            button.Initialize();
    }

    public void OnShown(GameModeSelectionScreenShowUIEntity param)
    {
        // Stored before the back button appears, because Close takes its callback from here.
        // Showing the screen again replaces the callback.
        _showEntity = param;
        _topBar.ShowBackButton<GameModeSelectionScreen>(Close);
        _music.ApplyUnderwaterEffect();
    }

    /// <summary>
    /// Undoes both effects of OnShown. Without it the back button and the muffled music would
    /// outlast the screen.
    /// </summary>
    public void OnHidden()
    {
        _topBar.HideBackButton<GameModeSelectionScreen>();
        _music.DiscardUnderwaterEffect();
    }

    public Task PlayShowAnimationAsync()
    {
        // An earlier slide has left the screen outside the picture.
        _swipeShow.InstantPlay();
        return PlayAsync(_show);
    }

    public Task PlaySwipeHideAnimationAsync() => PlayAsync(_swipeHide);

    public Task PlaySwipeShowAnimationAsync() => PlayAsync(_swipeShow);

    private async Task PlayAsync(TimelineUIAnimation animation)
    {
        // Clicks are blocked before the first await, so none can get in between the call and the
        // start of the animation.
        _isClickable = false;
        foreach (var button in Buttons)
            button.DisableButtonsClick();
        try
        {
            // Runs for each of the three animations, the hiding one included, so a button's
            // OnShown must bear repeated calls. It stands inside the try, so if a button throws,
            // clicks are still enabled again.
            foreach (var button in Buttons)
                button.OnShown();
            await animation.PlayAsync();
        }
        finally
        {
            // After a failed animation too, the player must be able to leave.
            _isClickable = true;
            foreach (var button in Buttons)
                button.EnableButtonsClick();
        }
    }

    private void Close()
    {
        // A click during an animation is dropped, not kept for later, so the player has to click
        // again.
        if (_isClickable)
            _showEntity.ClickCloseScreen();
    }
}
