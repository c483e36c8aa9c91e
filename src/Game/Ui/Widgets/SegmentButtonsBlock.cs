/*
 * Keeps at most one of a group of segment buttons selected. Initialization gives each button its
 * place in the list as its index, and clicks come back with that index to Click, which updates the
 * selection and raises the events. The methods ending in WithoutNotify change the selection and
 * the look without raising events, for callers that set the state themselves.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

public abstract class ISegmentButtonsBlock : UiComponent
{
    /// <summary>Raised when a click selects another segment, or none (-1).</summary>
    public abstract event Action<int>? onSelectionChanged;
    public abstract event Action<int>? onClickedOnSelected;

    public abstract bool HasSelection { get; }
    public abstract int SelectionIndex { get; }
    public abstract void ManualInitialize(IEnumerable<ISegmentButton> buttons);
    public abstract void ForceUnselectWithoutNotify();
    public abstract void ForceSelectAtIndexWithoutNotify(int index);
    public abstract void AnimateSelectAtIndexWithoutNotify(int index);
}

/// <summary>A group of buttons of which at most one is selected.</summary>
public sealed class SegmentButtonsBlock : ISegmentButtonsBlock
{
    private const int None = -1;

    private List<ISegmentButton> _buttons = [];
    private int _selectedButtonIndex = None;

    /// <summary>Whether a click on the selected button clears the selection.</summary>
    public bool IsUnselectableOnClick { get; init; }
    /// <summary>
    /// If false, ManualInitialize has to be called, or the buttons get no index and their clicks
    /// are not heard.
    /// </summary>
    public bool AutomaticInitialization { get; init; } = true;
    public IReadOnlyList<ISegmentButton> Buttons
    {
        get => _buttons;
        init => _buttons = [.. value];
    }

    public override event Action<int>? onSelectionChanged;
    public override event Action<int>? onClickedOnSelected;

    public override bool HasSelection => _selectedButtonIndex != None;
    public override int SelectionIndex => _selectedButtonIndex;

    public override void ManualInitialize(IEnumerable<ISegmentButton> buttons)
    {
        _buttons = [.. buttons];
        for (var i = 0; i < _buttons.Count; i++)
        {
            _buttons[i].Initialize(i);
            // Keeps one subscription for each button when initialization is repeated, as when
            // ManualInitialize is called before OnWake runs it again.
            _buttons[i].onClicked -= Click;
            _buttons[i].onClicked += Click;
        }
    }

    public override void ForceUnselectWithoutNotify() => ForceSelectAtIndexWithoutNotify(None);

    public override void ForceSelectAtIndexWithoutNotify(int index)
    {
        // Every button is deselected, not just the remembered one, because before the first call
        // the look of the buttons need not match the stored selection.
        foreach (var button in _buttons)
            button.ForceDeselectSegment();
        // None (-1) fails this check, which leaves all the buttons deselected.
        if (index >= 0 && index < _buttons.Count)
            _buttons[index].ForceSelectSegment();
        _selectedButtonIndex = index;
    }

    public override void AnimateSelectAtIndexWithoutNotify(int index)
    {
        // HasSelection is asked twice, on purpose around the assignment: here it concerns the old
        // segment, below the new one. The index has to be None or a valid place in the list, as it
        // is used without a range check.
        if (HasSelection)
            _buttons[_selectedButtonIndex].AnimateDeselectSegment();
        _selectedButtonIndex = index;
        if (HasSelection)
            _buttons[index].AnimateSelectSegment();
    }

    protected override void OnWake()
    {
        if (AutomaticInitialization)
            ManualInitialize(_buttons);
    }

    private void Click(int index)
    {
        // Here the selection stays as it is, so listeners get onClickedOnSelected instead of a
        // change.
        if (index == _selectedButtonIndex && !IsUnselectableOnClick)
        {
            onClickedOnSelected?.Invoke(index);
            return;
        }
        // With 2 selected, a click on 2 clears the selection and reports -1, while a click on 1
        // selects and reports 1. The state is updated before the event, so listeners already read
        // the new SelectionIndex.
        AnimateSelectAtIndexWithoutNotify(index == _selectedButtonIndex ? None : index);
        onSelectionChanged?.Invoke(_selectedButtonIndex);
    }
}
