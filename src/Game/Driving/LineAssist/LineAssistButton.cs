/*
 * Shows one of two buttons for the state of the line assist and passes clicks on to the service.
 * Enabling reads the saved state, a click writes the opposite one, and both end in Refresh, which
 * also checks the current map.
 */
using Slipline.Engine.Ui;
using Slipline.Game.World;

namespace Slipline.Game.Driving;

/// <summary>Switches the line assist. Hidden on roads without lanes.</summary>
public sealed class LineAssistButton : UiComponent
{
    private IPlayerLineAssistService _lineAssistService = null!;
    private IRaceMapSelector _raceMapSelector = null!;
    private float _width;

    public required Button EnabledButton { get; init; }
    public required Button DisabledButton { get; init; }

    public void SetDependencies(IPlayerLineAssistService lineAssistService, IRaceMapSelector raceMapSelector) =>
        (_lineAssistService, _raceMapSelector) = (lineAssistService, raceMapSelector);

    protected override void OnWake()
    {
        // Taken before Refresh can set the width to 0, since it is needed to restore the size
        // later.
        _width = RectTransform.Size.X;
        EnabledButton.Clicked += () => Switch(false);
        DisabledButton.Clicked += () => Switch(true);
    }

    protected override void OnEnabled() => Refresh(_lineAssistService.IsLineAssistEnabled());

    private void Switch(bool isOn)
    {
        _lineAssistService.SetLineAssistEnabled(isOn);
        Refresh(isOn);
    }

    private void Refresh(bool isOn)
    {
        // Without a current map the comparison is with null and gives false, so both buttons are
        // hidden.
        var isAvailable = _raceMapSelector.GetCurrentRaceMap()?.PlayerDriftType == PlayerRaceMapDriftType.Highway;
        EnabledButton.SceneObject.SetActive(isAvailable && isOn);
        DisabledButton.SceneObject.SetActive(isAvailable && !isOn);
        RectTransform.Size = RectTransform.Size with { X = isAvailable ? _width : 0 };
    }
}
