/*
 * Shows the driving controls and handles their buttons. TouchControls shows or hides them by the
 * kind of input in use and submits buttons hit by further fingers. ClickButton turns a click event
 * into a flag that can be polled, and PlayerManualGearboxButtonsPlaceholder ties the gear buttons
 * to the gearbox type.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>The on-screen driving controls. The first touch shows them, and the next key press hides them.</summary>
public sealed class TouchControls : Component, IUpdate
{
    public required SceneObject Shown { get; init; }
    public required ButtonPressDetector Detector { get; init; }
    public required PressButton Throttle { get; init; }
    public required PressButton Brake { get; init; }
    public required PressButton Handbrake { get; init; }
    public required PressButton Left { get; init; }
    public required PressButton Right { get; init; }
    public required SteeringWheelController SteeringWheel { get; init; }
    public required ClickButton GearUp { get; init; }
    public required ClickButton GearDown { get; init; }

    public void Update()
    {
        if (Shown.ActiveSelf != Host.Input.IsByTouch)
            Shown.SetActive(Host.Input.IsByTouch);
        PressWithFurtherFingers();
    }

    /// <summary>The pointer follows only the first finger, which may stay on a pedal for the whole race.</summary>
    private void PressWithFurtherFingers()
    {
        var touches = Host.Input.Touches;
        // Starts at 1 because the pointer already handles the first touch, which would otherwise
        // click twice. IsNew limits a held finger to one click, and the search through the parents
        // finds the button when a child of it is hit.
        for (var i = 1; i < touches.Count; i++)
            if (touches[i].IsNew && Host.Ui.Hit(touches[i].Position)?.GetInParents<Button>() is { IsUsable: true } button)
                button.Submit();
    }
}

/// <summary>Stores a click until it is read.</summary>
public sealed class ClickButton : Component
{
    public required Button Button { get; init; }
    /// <summary>
    /// Stays true until CleanClickedState is called, so the reader has to clear it after use. Two
    /// clicks before that count as one.
    /// </summary>
    public bool IsClicked { get; private set; }

    public void CleanClickedState() => IsClicked = false;

    protected override void OnWake() => Button.Clicked += () => IsClicked = true;

    /// <summary>
    /// A click left over from before the button was hidden must not act when it returns.
    /// </summary>
    protected override void OnEnabled() => CleanClickedState();

    protected override void OnDisabled() => CleanClickedState();
}

/// <summary>Shows the gear buttons with the manual gearbox.</summary>
public sealed class PlayerManualGearboxButtonsPlaceholder : Component
{
    private IPlayerManualGearboxService _manualGearboxService = null!;

    public required SceneObject ManualGearboxButtonsHolder { get; init; }

    public void SetDependencies(IPlayerManualGearboxService manualGearboxService) => _manualGearboxService = manualGearboxService;

    /// <summary>
    /// Lasts from waking to destruction, so a change also reaches the component while it is
    /// disabled. SetDependencies must come before waking.
    /// </summary>
    protected override void OnWake() => _manualGearboxService.onGearboxTypeChanged += Show;

    protected override void OnDestroyed() => _manualGearboxService.onGearboxTypeChanged -= Show;

    /// <summary>
    /// The event reports only changes, so the type saved earlier has to be read here.
    /// </summary>
    protected override void OnEnabled() => Show(_manualGearboxService.GetSavedGearboxType());

    private void Show(GearboxType gearboxType) => ManualGearboxButtonsHolder.SetActive(gearboxType == GearboxType.Manual);
}
