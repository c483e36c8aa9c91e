using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>Shows the controls of the selected steering type. If it needs no thumb, the brake is under the left one.</summary>
public sealed class CarMobileInputButtonsLayoutFromMode : Component
{
    private IInputTypeSettings _inputTypeSettings = null!;

    public required PressButton BrakeButton { get; init; }
    public required PressButton LeftButton { get; init; }
    public required PressButton RightButton { get; init; }
    public required SteeringWheelController SteeringWheel { get; init; }
    public required RectTransform BrakeLeftParent { get; init; }
    public required RectTransform BrakeRightParent { get; init; }

    public void SetDependencies(IInputTypeSettings inputTypeSettings) => _inputTypeSettings = inputTypeSettings;

    protected override void OnEnabled()
    {
        UpdateLayout(_inputTypeSettings.GetSavedInputType());
        _inputTypeSettings.onInputChanged += UpdateLayout;
    }

    protected override void OnDisabled() => _inputTypeSettings.onInputChanged -= UpdateLayout;

    private void UpdateLayout(InputType inputType)
    {
        // Without a pad's stick in place of the tilt sensor, only the arrow buttons can steer.
        if (inputType == InputType.Gyroscope && !Host.Input.HasPad)
            inputType = InputType.Buttons;
        SteeringWheel.SceneObject.SetActive(inputType == InputType.SteeringWheel);
        LeftButton.SceneObject.SetActive(inputType == InputType.Buttons);
        RightButton.SceneObject.SetActive(inputType == InputType.Buttons);
        BrakeButton.Transform.SetParent(inputType == InputType.Gyroscope ? BrakeLeftParent : BrakeRightParent, keepWorldPlace: false);
        BrakeButton.RectTransform.AnchoredPosition = Vector2.Zero;
    }
}
