/*
 * Passes the values and announcements of the campaign's systems on to the progress bar within the
 * game screen, and those about the standing to the bar's own display. It keeps no race state, only
 * a reference to the bar. The gates' distances must be set before the player's progress, which
 * colours the gates by them, and the player's progress before the opponents', whose marks are
 * spaced around it.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Connects the campaign's systems to its part of the race HUD.</summary>
public interface IEliminationRaceProgressBarUIService
{
    event Action? onProgressBarShown;

    RectTransform GetTutorialHighlightTransform();
    void ShowScreen();

    /// <param name="distances">Of the gates and, last, of the finish, in metres along the road.</param>
    void SetCheckpointsDistances(float startDistance, float[] distances);
    void SetPlayerProgress01(float progress);
    void SetOpponentsProgress01(IReadOnlyList<float> progresses);

    /// <inheritdoc cref="EliminationStandingDisplay.Show"/>
    void SetStanding(EliminationStanding standing, bool isOpen);
    void AnnounceElimination(string opponentName);
    void AnnounceDanger();
    /// <summary>
    /// True when the player moved up, as from place 3 to 2.
    /// </summary>
    void AnnouncePlace(bool isWon);
    void AnnounceGate();
}

public sealed class EliminationRaceProgressBarUIService(IFullScreenUIService ui) : IEliminationRaceProgressBarUIService
{
    private EliminationRaceProgressBar? _cachedBar;

    public event Action? onProgressBarShown;

    /// <summary>
    /// Looks the bar up on first use, and again once the kept one is destroyed. A GameScreen must
    /// exist by then.
    /// </summary>
    private EliminationRaceProgressBar Bar =>
        _cachedBar is { IsDestroyed: false } bar ? bar : _cachedBar = ui.FindUI<GameScreen>()!.Part<EliminationRaceProgressBar>();

    public RectTransform GetTutorialHighlightTransform() => Bar.TutorialHighlightHolder;

    public void ShowScreen()
    {
        // The bar is shown before the event is raised, so a listener can already point at it.
        Bar.Show();
        onProgressBarShown?.Invoke();
    }

    public void SetCheckpointsDistances(float startDistance, float[] distances) => Bar.SetCheckpointsDistances(startDistance, distances);

    public void SetPlayerProgress01(float progress) => Bar.SetPlayerProgress01(progress);

    public void SetOpponentsProgress01(IReadOnlyList<float> progresses) => Bar.SetOpponentsProgress01(progresses);

    public void SetStanding(EliminationStanding standing, bool isOpen) => Bar.Standing.Show(standing, isOpen);

    public void AnnounceElimination(string opponentName) => Bar.Standing.AnnounceElimination(opponentName);

    public void AnnounceDanger() => Bar.Standing.AnnounceDanger();

    public void AnnouncePlace(bool isWon) => Bar.Standing.AnnouncePlace(isWon);

    public void AnnounceGate() => Bar.Standing.AnnounceGate();
}
