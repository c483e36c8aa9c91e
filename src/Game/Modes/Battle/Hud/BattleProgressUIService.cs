/*
 * Passes the battle's progress, standing and announcements on to the progress bar within
 * GameScreen. ShowPvpBattleProgressBar titles the bar with the name of the selected rival's car
 * and then raises the event that the tutorial waits for.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Ai;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Battle;

/// <summary>Connects the battle's systems to its part of the race HUD.</summary>
public interface IBattleProgressUIService
{
    event Action? onBattleModeProgressBarShown;

    RectTransform GetTutorialHighlightTransform();
    void ShowPvpBattleProgressBar();
    void SetPvpBattleProgress(float playerProgress01, float botProgress01, int secondsLeft);
    void SetStanding(BattleStanding standing);
    void AnnounceLead(bool isPlayerLeading);
    void AnnounceLastSecond();
}

public sealed class BattleProgressUIService(IFullScreenUIService ui, IPvpBotConfigSelector rivals, IPvpBotVisualsService looks)
    : IBattleProgressUIService
{
    private PvpBattleProgressBar? _cachedBar;

    public event Action? onBattleModeProgressBarShown;

    /// <summary>
    /// Reuses the bar while it is alive. A missing or destroyed one fails the pattern, so the bar
    /// is looked up again and cached; GameScreen must exist at that moment.
    /// </summary>
    private PvpBattleProgressBar Bar =>
        _cachedBar is { IsDestroyed: false } bar ? bar : _cachedBar = ui.FindUI<GameScreen>()!.Part<PvpBattleProgressBar>();

    public RectTransform GetTutorialHighlightTransform() => Bar.RectTransform;

    public void ShowPvpBattleProgressBar()
    {
        Bar.Show(looks.GetCarConfig(rivals.GetSelectedBotConfig().CarHash).CarName);
        // Raised after the bar is shown, so that a listener asking for the highlight transform
        // gets a bar that is already set up.
        onBattleModeProgressBarShown?.Invoke();
    }

    public void SetPvpBattleProgress(float playerProgress01, float botProgress01, int secondsLeft)
    {
        Bar.SetPlayerProgress01(playerProgress01);
        Bar.SetBotProgress01(botProgress01);
        Bar.SetBattleTimeLeft(secondsLeft);
    }

    public void SetStanding(BattleStanding standing) => Bar.SetStanding(standing);

    public void AnnounceLead(bool isPlayerLeading) => Bar.AnnounceLead(isPlayerLeading);

    public void AnnounceLastSecond() => Bar.AnnounceLastSecond();
}
