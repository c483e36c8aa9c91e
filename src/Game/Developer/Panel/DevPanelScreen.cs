/*
 * Runs the developer panel, whose buttons grant currency, toggle the frame rate and the log
 * console, open two detail views, or erase the saved data and quit. SetDependencies stores the
 * services and must come before Initialize, which attaches the buttons to them. The content in
 * Holder and the two views take turns: opening a view hides Holder, and the view's onHidden event
 * shows it again. OnShown resets all this at each opening.
 */
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Economy;
using Slipline.Game.Ui;

namespace Slipline.Game.Developer;

/// <summary>
/// Initialize attaches each entry of CurrencyButtons, so a further grant needs only another entry.
/// </summary>
public sealed record DevPanelCurrencyButton(Button Button, CurrencyType Currency, int Amount);

/// <summary>Shows the game state and offers debugging actions. The game keeps running behind it.</summary>
public sealed class DevPanelScreen : FullScreenUI, IUpdate
{
    private const float CountUpSeconds = 0.4f;

    private IGame _game = null!;
    private IFullScreenUIService _ui = null!;
    private ICurrencyAggregator _currencies = null!;
    private IDebugConsole _console = null!;
    private IFrameRateDisplayService _frameRate = null!;
    private SavedGameEraser _eraser = null!;

    /// <summary>The panel's content, hidden while one of the two views is open.</summary>
    public required SceneObject Holder { get; init; }
    public required Button CloseButton { get; init; }
    public required Button DeleteAllDataButton { get; init; }
    public required Button ShowFpsButton { get; init; }
    public required Label CurrentGsmLabel { get; init; }
    public required Button ShowPlayerStatsButton { get; init; }
    public required Button ShowPlayerCameraButton { get; init; }
    public required DevPanelPlayerStats PlayerStats { get; init; }
    public required DevPanelCameraInfo PlayerCameraInfo { get; init; }
    public required Button DebugConsoleShowButton { get; init; }
    public required Button DebugConsoleHideButton { get; init; }
    public required IReadOnlyList<DevPanelCurrencyButton> CurrencyButtons { get; init; }

    public void SetDependencies(
        IGame game,
        IFullScreenUIService ui,
        ICurrencyAggregator currencies,
        IDebugConsole console,
        IFrameRateDisplayService frameRate,
        SavedGameEraser eraser
    )
    {
        _game = game;
        _ui = ui;
        _currencies = currencies;
        _console = console;
        _frameRate = frameRate;
        _eraser = eraser;
    }

    public override void Initialize()
    {
        // The handlers are never removed, so this must run once per screen. After a second run,
        // one click would grant a currency twice.
        CloseButton.Clicked += Close;
        DeleteAllDataButton.Clicked += _eraser.EraseAndQuit;
        ShowFpsButton.Clicked += ToggleFrameRate;
        // Handlers run in the order they were added: the console changes first, then the panel
        // closes. OnShown picks the right one of the two buttons at the next opening.
        DebugConsoleShowButton.Clicked += _console.Show;
        DebugConsoleShowButton.Clicked += Close;
        DebugConsoleHideButton.Clicked += _console.Hide;
        DebugConsoleHideButton.Clicked += Close;
        ShowPlayerStatsButton.Clicked += PlayerStats.Show;
        ShowPlayerStatsButton.Clicked += HideContent;
        ShowPlayerCameraButton.Clicked += PlayerCameraInfo.Show;
        ShowPlayerCameraButton.Clicked += HideContent;
        PlayerStats.onHidden += ShowContent;
        PlayerCameraInfo.onHidden += ShowContent;
        // Each handler captures the grant of its own iteration, and so its own currency and
        // amount.
        foreach (var grant in CurrencyButtons)
            grant.Button.Clicked += () => AddCurrency(grant.Currency, grant.Amount);
    }

    public override void OnShown()
    {
        DebugConsoleShowButton.SceneObject.SetActive(!_console.IsShown);
        DebugConsoleHideButton.SceneObject.SetActive(_console.IsShown);
        // Hiding the views also raises onHidden, which makes Holder active through ShowContent.
        // The panel therefore starts with its main content even if it was closed with a view open.
        PlayerStats.Hide();
        PlayerCameraInfo.Hide();
    }

    // Test play has no game state.
    public void Update() => CurrentGsmLabel.Text = _game.GetCurrentState()?.GetType().Name ?? "";

    private void Close() => _ui.HideAsync<DevPanelScreen>().Forget();

    private void ShowContent() => Holder.SetActive(true);

    private void HideContent() => Holder.SetActive(false);

    private void ToggleFrameRate()
    {
        if (_frameRate.IsFpsShown)
            _frameRate.HideFPS();
        else
            _frameRate.ShowFPS();
    }

    private void AddCurrency(CurrencyType type, int amount)
    {
        var currency = _currencies.FindCurrencyController(type);
        // The amount is added before the animation starts, since that counts up to the actual
        // value. Nothing waits for the animation to end.
        currency.IncreaseSoftCurrencyWithoutNotify(amount);
        currency.AnimateUpdateVisualToActualAsync(CountUpSeconds).Forget();
    }
}
