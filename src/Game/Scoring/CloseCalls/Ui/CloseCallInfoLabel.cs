using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Scoring;

/// <summary>A part of the label that is green during a combo, and red once a hit has ended it.</summary>
public sealed record CloseCallStateObject(Graphic Graphic, Color Green, Color Red);

/// <summary>Shows the number of close passes in a combo. It pulses with each pass, and shakes if a hit ends the combo.</summary>
public sealed class CloseCallInfoLabel : UiComponent, IGameScreenPart
{
    private IStringBuilderService _texts = null!;
    private ICloseCallLabelState _hiddenState = null!;
    private ICloseCallLabelState _animateShowState = null!;
    private ICloseCallLabelState _animateHideExpiredState = null!;
    private ICloseCallLabelState _animateHideFailedState = null!;
    private ICloseCallLabelState? _currentState;
    private int _comboValue;

    public required Label ComboLabel { get; init; }
    public required IProgressBar ComboTimeoutProgressBar { get; init; }
    public required IReadOnlyList<CloseCallStateObject> StateObjects { get; init; }
    public required Timeline ShowPlayable { get; init; }
    public required Timeline HidePlayable { get; init; }

    /// <summary>Calls <see cref="UpdateComboToActualCallback"/> at its largest scale.</summary>
    public required Timeline ComboIncreasePlayable { get; init; }
    public required Timeline ShakeAnimation { get; init; }

    public void SetDependencies(IStringBuilderService texts) => _texts = texts;

    public void Initialize()
    {
        _hiddenState = new CloseCallLabelHiddenState(this);
        _animateShowState = new CloseCallLabelAnimateShowState(this);
        _animateHideExpiredState = new CloseCallLabelAnimateHideExpiredState(this);
        _animateHideFailedState = new CloseCallLabelAnimateHideFailedState(this);
    }

    public void ClearViewBeforeGameStart() => Hide();

    public void Hide() => ChangeState(_hiddenState);

    public void AnimateShow() => ChangeState(_animateShowState);

    public void AnimateHideExpired() => ChangeState(_animateHideExpiredState);

    public void AnimateHideFailed() => ChangeState(_animateHideFailedState);

    public void SetComboTimeout(float progress01) => ComboTimeoutProgressBar.SetProgress01(progress01);

    public void SetCombosCount(int value)
    {
        _comboValue = value;
        _currentState?.OnComboCountChanged(value);
    }

    public void UpdateComboToActualCallback() => ShowCombo(_comboValue);

    internal void ShowCombo(int count) => ComboLabel.SetText(_texts.CleanReusableSb.AppendInt(count).Append('X'));

    internal void MakeGreen()
    {
        foreach (var part in StateObjects)
            part.Graphic.Color = part.Green;
    }

    internal void MakeRed()
    {
        foreach (var part in StateObjects)
            part.Graphic.Color = part.Red;
    }

    private void ChangeState(ICloseCallLabelState state)
    {
        if (state == _currentState)
            return;
        _currentState?.OnExit();
        _currentState = state;
        state.OnEnter();
    }
}
