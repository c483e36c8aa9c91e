/*
 * Shows one of two buttons, depending on whether a test drive is available for the selected car.
 * Actualize reads that state from the test drive service and keeps no copy, so it has to be called
 * again whenever the car or the count changes.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>Starts a test drive, or the pit stop that pays for it.</summary>
public sealed class TestDriveButton : UiComponent
{
    private IPlayerCarTestDrive _testDrive = null!;

    public required Label AdsWatchCountLabel { get; init; }
    public required RewardedAdsButton ActiveTestDriveButton { get; init; }
    public required ExtendedButton EnterTestDriveButton { get; init; }

    public void SetDependencies(IPlayerCarTestDrive testDrive) => _testDrive = testDrive;

    public void Initialize()
    {
        ActiveTestDriveButton.Initialize("store", "test_drive", Click_ActivateTestDrive);
        EnterTestDriveButton.Clicked += Click_EnterTestDrive;
    }

    public void Actualize()
    {
        var (isAvailable, needed) = (_testDrive.IsTestDriveAvailableForSelectedCar, _testDrive.SelectedCarTargetWatchAdsCount);
        // With 1 of 3 ads watched the text is "1/3"; when a single ad is enough, it stays empty.
        AdsWatchCountLabel.Text = isAvailable || needed < 2 ? "" : $"{_testDrive.WatchedAdsCount}/{needed}";
        ActiveTestDriveButton.SceneObject.SetActive(!isAvailable);
        EnterTestDriveButton.SceneObject.SetActive(isAvailable);
    }

    private void Click_EnterTestDrive() => _testDrive.EnterTestDriveMode();

    private void Click_ActivateTestDrive()
    {
        _testDrive.OnAdsWatchedForTestDrive();
        Actualize();
        // Availability is read again because this ad may not have been the last one needed.
        if (_testDrive.IsTestDriveAvailableForSelectedCar)
            _testDrive.EnterTestDriveMode();
    }
}
