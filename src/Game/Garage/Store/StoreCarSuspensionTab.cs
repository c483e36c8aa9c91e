/*
 * Both axle blocks feed the same two reactions: a changed value refreshes the apply button and
 * turns the camera to that axle. A clean show sets up both blocks and looks at the front axle,
 * while a restore refreshes only the button, so tries and view stay as they were. Paying saves
 * both blocks, then reports the change to analytics and missions. SetDependencies has to run
 * before the tab is first shown.
 */
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Services;

namespace Slipline.Game.Garage;

/// <summary>Tries height, camber and offset on both axles of the selected car. One payment saves them all.</summary>
public sealed class StoreCarSuspensionTab : StoreWorkshopTab
{
    private IStaticDataProvider _staticData = null!;
    private IDrevantAnalytics _analytics = null!;
    private IMissionsAggregator _missions = null!;
    private IPlayerCarSkinController _cars = null!;
    private IPlayerCarPreview _preview = null!;
    private IMenuCameraService _camera = null!;
    /// <summary>
    /// Null until the first clean show and again after a clean hide. A hide that saves state leaves
    /// it set.
    /// </summary>
    private SuspensionBlock? _watched;

    public required SuspensionBlock FrontWheelsSuspensionBlock { get; init; }
    public required SuspensionBlock BackWheelsSuspensionBlock { get; init; }
    public required DoublePriceButton ApplyModificationsButton { get; init; }

    private SuspensionBlock[] Blocks => [FrontWheelsSuspensionBlock, BackWheelsSuspensionBlock];

    public void SetDependencies(
        IStaticDataProvider staticData,
        IDrevantAnalytics analytics,
        IMissionsAggregator missions,
        IPlayerCarSkinController cars,
        IPlayerCarPreview preview,
        IMenuCameraService camera
    )
    {
        _staticData = staticData;
        _analytics = analytics;
        _missions = missions;
        _cars = cars;
        _preview = preview;
        _camera = camera;
    }

    protected override void OnInitialize()
    {
        ApplyModificationsButton.Subscribe(Click_ApplyModifications, Click_OpenShop);
        FrontWheelsSuspensionBlock.Initialize(WheelAxisType.Front);
        BackWheelsSuspensionBlock.Initialize(WheelAxisType.Rear);
        foreach (var block in Blocks)
        {
            // These handlers are never removed, so a second initialisation would make each change
            // react twice.
            block.onValueChanged += ShowApplyButtonIfHasModifications;
            block.onValueChanged += () => Watch(block);
        }
    }

    protected override void OnShow(RestoreStateFlag restoreStateFlag)
    {
        ApplyModificationsButton.SetPrice(CurrencyType.money, _staticData.GetInt(StaticDataKeys.ApplySuspensionPrice));
        ShowApplyButtonIfHasModifications();
        if (restoreStateFlag != RestoreStateFlag.ClearState)
            return;
        var stance = _preview.Car?.Get<CarStance>();
        // The lower limit is the axle's own MinDistance, but never less than CarStance.MinHeight.
        // Without a car or stance the 0 fallback loses to any positive MinHeight.
        foreach (var block in Blocks)
            block.Show(MathF.Max(CarStance.MinHeight, stance?[block.WheelAxis].MinDistance ?? 0));
        // With _watched null, this passes the check in Watch and moves the camera.
        Watch(FrontWheelsSuspensionBlock);
    }

    protected override void OnHide(SaveStateFlag saveStateFlag)
    {
        if (saveStateFlag != SaveStateFlag.ClearState)
            return;
        foreach (var block in Blocks)
            block.Hide();
        // If this kept the front block, the next clean show would return early from Watch and
        // leave the camera where it was.
        _watched = null;
        _camera.ExitRimsCameraAngle();
    }

    /// <summary>
    /// Moves the camera to the axle being changed. While it stays the same, a view that the player has turned is kept.
    /// </summary>
    private void Watch(SuspensionBlock block)
    {
        if (block == _watched)
            return;
        _watched = block;
        _camera.EnterAxleCameraAngle(block.WheelAxis);
        _camera.RecenterCamera();
    }

    private void ShowApplyButtonIfHasModifications() =>
        ApplyModificationsButton.SceneObject.SetActive(Blocks.Any(static block => block.HasTryValues));

    /// <summary>Called after the button has taken the price.</summary>
    private void Click_ApplyModifications()
    {
        foreach (var block in Blocks)
            block.SaveTryValues();
        // The tries have just been saved, so the button goes without asking the blocks again.
        ApplyModificationsButton.SceneObject.SetActive(false);
        _analytics.ReportCarSuspensionModification(_cars.GetSelectedSkinHash());
        // This call leaves the count unsaved, so SaveChanges has to follow it.
        _missions.IncrementValue_WithoutSave(MissionType.ModifyCarSuspension, 1);
        _missions.SaveChanges();
    }
}
