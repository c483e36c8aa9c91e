/*
 * Puts the figures of a free ride on the HUD. The label formats the numbers, and the service in
 * front of it gives the ride's systems one place to send them without knowing the game screen. The
 * service finds the label when first needed and again if it has been destroyed. ShowUI makes the
 * label visible and then announces it.
 */
using System.Text;
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.FreeRide;

/// <summary>Shows distance, close calls, drift points and the money earned on the HUD.</summary>
public sealed class FreeRideInfoLabel : UiComponent, IGameScreenPart
{
    private IDistanceUnitService _units = null!;
    private IStringBuilderService _texts = null!;

    /// <summary>
    /// Handed out through the service, so a tutorial can point at the label without holding it.
    /// </summary>
    public required RectTransform TutorialHighlightTransform { get; init; }
    public required Label DistanceLabel { get; init; }
    public required Label DriftPointsLabel { get; init; }
    public required Label OvertakesLabel { get; init; }
    public required Label TotalPointsLabel { get; init; }

    /// <summary>
    /// Must be called before the first figure is set, as each setter takes its text builder from
    /// here.
    /// </summary>
    public void SetDependencies(IDistanceUnitService units, IStringBuilderService texts) => (_units, _texts) = (units, texts);

    public void Show() => SceneObject.SetActive(true);

    /// <summary>
    /// Keeps the label out of sight until Show is called.
    /// </summary>
    public void ClearViewBeforeGameStart() => SceneObject.SetActive(false);

    public void SetTravelDistance(float meters)
    {
        // The builder is a shared one, so it is filled and handed to the label before anyone takes
        // it again.
        var text = _texts.CleanReusableSb;
        _units.AppendFromMetersToUnitKMString(text, meters);
        DistanceLabel.SetText(text);
    }

    public void SetDriftPoints(int points) => DriftPointsLabel.SetText(Written(points));

    public void SetOvertakesCount(int count) => OvertakesLabel.SetText(Written(count));

    /// <summary>
    /// The suffix goes into the same builder, so 12500 becomes "12,500 pts" without an extra string
    /// being joined.
    /// </summary>
    public void SetTotalPoints(int points) => TotalPointsLabel.SetText(Written(points).Append(" pts"));

    /// <summary>
    /// Returns the shared builder, not a copy: pass it to a label at once and do not keep it,
    /// because the next call reuses it.
    /// </summary>
    private StringBuilder Written(int value) => _texts.CleanReusableSb.AppendInt_CommasBetweenThousands(value);
}

/// <summary>Connects the free ride's systems to the label on the HUD.</summary>
public interface IFreeRideLabelUIService
{
    event Action? onUIShown;
    RectTransform TutorialHighlightTransform { get; }
    void ShowUI();
    void SetTravelDistance(float meters);
    void SetDriftPoints(int points);
    void SetOvertakesCount(int count);
    void SetTotalPoints(int points);
}

public sealed class FreeRideLabelUIService(IFullScreenUIService fullScreenUIService) : IFreeRideLabelUIService
{
    /// <summary>
    /// May point to a destroyed label after its screen is gone, so read it only through Label.
    /// </summary>
    private FreeRideInfoLabel? _cachedLabel;

    public event Action? onUIShown;

    public RectTransform TutorialHighlightTransform => Label.TutorialHighlightTransform;

    /// <summary>
    /// Searches the game screen only when there is no live label, which spares a lookup on each
    /// update. The game screen must exist by then, as its absence is not handled.
    /// </summary>
    private FreeRideInfoLabel Label =>
        _cachedLabel is { IsDestroyed: false } label
            ? label
            : _cachedLabel = fullScreenUIService.FindUI<GameScreen>()!.Part<FreeRideInfoLabel>();

    public void ShowUI()
    {
        // The label is shown before the event is raised, so listeners find it already active.
        Label.Show();
        onUIShown?.Invoke();
    }

    public void SetTravelDistance(float meters) => Label.SetTravelDistance(meters);

    public void SetDriftPoints(int points) => Label.SetDriftPoints(points);

    public void SetOvertakesCount(int count) => Label.SetOvertakesCount(count);

    public void SetTotalPoints(int points) => Label.SetTotalPoints(points);
}
