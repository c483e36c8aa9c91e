/*
 * Rotates through the weekly events on a single button. Update adds up the frame time and, when an
 * event has had its share, calls Highlight, which resets the timer and redraws the name, picture,
 * place and bars. SetDependencies has to come before the component wakes, as OnWake and OnEnabled
 * already use the presenter and the localization. WeeklyEvents must hold at least one entry, since
 * index 0 is shown first and the count is a divisor.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Modes;
using Slipline.Game.Ui;

namespace Slipline.Game.Events;

/// <summary>The menu's button for the weekly events. It shows each event in turn, with the player's place and the time left.</summary>
public sealed class OpenWeeklyEventsButton : UiComponent, IUpdate
{
    private IOpenWeeklyEventsButtonPresenter _presenter = null!;
    private ILocalizationProvider _localization = null!;
    private int _highlightEventIndex;
    private float _highlightEventTimer;

    public required Button Button { get; init; }
    public required Label TimerLabel { get; init; }
    public required Label EventNameLabel { get; init; }
    public required Label EventPlaceLabel { get; init; }
    public required Image EventImage { get; init; }
    public required IReadOnlyList<WeeklyEventData> WeeklyEvents { get; init; }

    /// <summary>Seconds.</summary>
    public float HighlightEventDuration { get; init; } = 3;

    public void SetDependencies(IOpenWeeklyEventsButtonPresenter presenter, ILocalizationProvider localization)
    {
        _presenter = presenter;
        _localization = localization;
    }

    public void Update()
    {
        TimerLabel.SetText(_presenter.GetEventLeftDurationSb());
        _highlightEventTimer += Host.Clock.DeltaTime;
        // The remainder wraps the index: with three events, 2 is followed by (2 + 1) % 3 = 0.
        // Highlight sets the timer to 0, so the bar below belongs to the new event and starts
        // empty.
        if (_highlightEventTimer >= HighlightEventDuration)
            Highlight((_highlightEventIndex + 1) % WeeklyEvents.Count);
        WeeklyEvents[_highlightEventIndex].HighlightProgressBar.SetProgress01(_highlightEventTimer / HighlightEventDuration);
    }

    protected override void OnWake() => Button.Clicked += _presenter.Click_OpenEvents;

    protected override void OnEnabled() => Highlight(0);

    private void Highlight(int index)
    {
        _highlightEventIndex = index;
        _highlightEventTimer = 0;

        var row = WeeklyEvents[index];
        EventNameLabel.Text = _localization.GetLocalizationOrDefault(TextLocalizer.GameTable, row.EventNameLocalizationKey, row.EventName);
        EventImage.Sprite = row.EventSprite;
        // The place is read only when the highlight changes, while the time left is read in each
        // Update.
        EventPlaceLabel.SetText(_presenter.GetPlaceInEventSb(row.GameModeHash));
        // Bars before the current one are full and the rest are empty: index 1 of three gives 1,
        // 0, 0. Update then fills the current bar.
        for (var i = 0; i < WeeklyEvents.Count; i++)
            WeeklyEvents[i].HighlightProgressBar.SetProgress01(i < index ? 1 : 0);
    }

    public sealed record WeeklyEventData(
        string EventName,
        string EventNameLocalizationKey,
        GameModeHash GameModeHash,
        Sprite? EventSprite,
        IProgressBar HighlightProgressBar
    );
}
