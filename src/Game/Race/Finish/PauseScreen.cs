/*
 * Lets the player resume, open the settings or end the race from a pause. The resume and end
 * buttons hand over to the game pauser, while the settings button swaps this screen for the
 * settings and the currency bar, and a callback swaps them back. SetDependencies must run before
 * the screen is shown or a button is clicked, because the fields are null until then.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

public sealed class PauseScreen : FullScreenUI
{
    private IGamePauser _gamePauser = null!;
    private IFullScreenUIService _fullScreenUIService = null!;
    private IGameModeSelector _modes = null!;

    public required Button ResumeButton { get; init; }
    public required Button SettingsButton { get; init; }
    public required Button EndGameButton { get; init; }
    public required TextLocalizer EndGameCaption { get; init; }
    public required Timeline ShowTimeline { get; init; }

    public void SetDependencies(IGamePauser gamePauser, IFullScreenUIService fullScreenUIService, IGameModeSelector modes)
    {
        _gamePauser = gamePauser;
        _fullScreenUIService = fullScreenUIService;
        _modes = modes;
    }

    public override void Initialize()
    {
        ResumeButton.Clicked += () => _gamePauser.ResumeGameAsync().Forget();
        EndGameButton.Clicked += () => _gamePauser.EndGameAsync().Forget();
        SettingsButton.Clicked += OpenSettings;
    }

    /// <summary>
    /// Chosen anew at each showing, so the caption follows the mode that is current then.
    /// </summary>
    public override void OnShown() => EndGameCaption.Key = _modes.GetCurrentGameMode().IsLostWhenEnded ? "Pause.GiveUp" : "Pause.End";

    protected override UIAnimation CreateShowAnimation() => new TimelineUIAnimation(ShowTimeline);

    /// <summary>
    /// CloseSettings travels with the settings screen as its close callback. It must undo all three
    /// steps, or the currency bar stays up or the pause screen does not return.
    /// </summary>
    private void OpenSettings()
    {
        _fullScreenUIService.InstantHide<PauseScreen>();
        _fullScreenUIService.InstantShow<CurrenciesScreenWithTopBar>();
        _fullScreenUIService.InstantShow<SettingsScreen, SettingsScreenShowUIEntity>(new(CloseSettings));
    }

    private void CloseSettings()
    {
        _fullScreenUIService.InstantHide<SettingsScreen>();
        _fullScreenUIService.InstantHide<CurrenciesScreenWithTopBar>();
        _fullScreenUIService.InstantShow<PauseScreen>();
    }
}
