/*
 * Writes pedal and engine values to labels while the stats view is open. Update takes the player's
 * input from the input reader and the car's values from the entities in _players, so that the two
 * can be compared. Show and Hide only switch StatsHolder, and Hide also raises onHidden, by which
 * DevPanelScreen shows its content again.
 */
using Slipline.Engine.Entities;
using Slipline.Engine.Ui;
using Slipline.Game.Driving;

namespace Slipline.Game.Developer;

/// <summary>Shows the pedal inputs as pressed by the player and as received by the car.</summary>
public sealed class DevPanelPlayerStats : Component, IUpdate
{
    private const string NoData = "No data";

    private ICarMobileInputReader _input = null!;
    private IStringBuilderService _texts = null!;
    private Group<GameEntity> _players = null!;

    public event Action? onHidden;

    public required SceneObject StatsHolder { get; init; }
    public required Button CloseButton { get; init; }
    public required Label ThrottleInput { get; init; }
    public required Label BrakeInput { get; init; }
    public required Label CarThrottleInput { get; init; }
    public required Label CarClutchInput { get; init; }
    public required Label CarBrakeInput { get; init; }
    public required Label CarRPM { get; init; }
    public required Label CarRPMAutoControl { get; init; }

    public void SetDependencies(ICarMobileInputReader input, GameContext game, IStringBuilderService texts)
    {
        _input = input;
        _texts = texts;
        // The loop in Update reads CarController, so the matcher has to require it.
        _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController));
    }

    public void Show() => StatsHolder.SetActive(true);

    public void Hide()
    {
        StatsHolder.SetActive(false);
        onHidden?.Invoke();
    }

    public void Update()
    {
        // The holder is switched off, not this component, so Update has to check for itself
        // whether the labels are visible.
        if (!StatsHolder.ActiveSelf)
            return;
        Write(ThrottleInput, "Throttle ", _input.ThrottleInput);
        Write(BrakeInput, "Brake ", _input.BrakeInput);
        CarClutchInput.Text = NoData;
        // Without this, the values of a car that is gone would stay on screen. If there are
        // several players, the loop below leaves those of the last one.
        if (_players.Count == 0)
            foreach (var label in (ReadOnlySpan<Label>)[CarThrottleInput, CarBrakeInput, CarRPM, CarRPMAutoControl])
                label.Text = NoData;
        foreach (var player in _players)
        {
            Write(CarThrottleInput, "Throttle: ", player.CarController.RawThrottleInput);
            Write(CarBrakeInput, "Brake: ", player.CarController.RawBrakeInput);
            Write(CarRPM, "RPM: ", player.CarController.EngineRPM);
            CarRPMAutoControl.SetText(_texts.CleanReusableSb.Append("AutoControl: ").Append(player.isAutoControl));
        }
    }

    protected override void OnWake() => CloseButton.Clicked += Hide;

    /// <summary>
    /// Nothing is cleared here: the code relies on CleanReusableSb being empty at each read, or
    /// captions would pile up. Each text goes to its label before the next one is begun.
    /// </summary>
    private void Write(Label label, string caption, float value) => label.SetText(_texts.CleanReusableSb.Append(caption).AppendF2(value));
}
