/*
 * Copies the state of one car into the needle and the labels on each update, by polling it rather
 * than by listening to events. SetCarController chooses that car and also hands it to the drift
 * button and the traction indicator, which update themselves. SetDependencies has to run before
 * the first update that has a car, since both services are used there without a check.
 */
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Driving;

/// <summary>Speed, gear and revs of the player's car.</summary>
public sealed class CarDashboardUI : Component, IUpdate, ICarDashboardUIController
{
    private IDistanceUnitService _distanceUnitService = null!;
    private IStringBuilderService _stringBuilderService = null!;
    private ICarController? _carController;

    public required IRpmNeedle RPMNeedle { get; init; }
    public required Label KMHLabel { get; init; }
    public required Label KMHUnitLabel { get; init; }
    public required Label GearLabel { get; init; }
    public required CarDriftModeButton DriftModeButton { get; init; }
    public required ICarTractionStatusIndicator TractionStatusButton { get; init; }

    public void SetDependencies(IDistanceUnitService distanceUnitService, IStringBuilderService stringBuilderService) =>
        (_distanceUnitService, _stringBuilderService) = (distanceUnitService, stringBuilderService);

    public void SetCarController(ICarController carController)
    {
        _carController = carController;
        DriftModeButton.SetCarController(carController);
        TractionStatusButton.SetCarController(carController);
    }

    public void Update()
    {
        // Without a car, or once its platform object is destroyed, the instruments keep their last
        // values.
        if (_carController is not { IsPlatformObjectDestroyed: false } car)
            return;
        RPMNeedle.SetRpm(car.EngineRPM);
        // Rounded to whole km/h before the unit conversion, with halves going to the even number:
        // 62.5 gives 62 and 63.5 gives 64.
        var speed = (int)MathF.Round(car.SpeedKmh, MidpointRounding.ToEven);
        KMHLabel.SetText(_stringBuilderService.CleanReusableSb.AppendInt(_distanceUnitService.FromKilometersPerHourToUnit(speed)));
        KMHUnitLabel.Text = _distanceUnitService.GetSelectedUnitTypeDashboardSpeedPostfix();
        // Neutral and shifting are tested first, so a car that shifts while moving backward shows
        // N, not R.
        if (car.IsNeutralGear || car.IsShiftingGear)
            GearLabel.Text = "N";
        else if (car.Direction == CarMovementDirection.Backward)
            GearLabel.Text = "R";
        else
            GearLabel.SetText(_stringBuilderService.CleanReusableSb.AppendInt(car.CurrentGear));
    }
}
