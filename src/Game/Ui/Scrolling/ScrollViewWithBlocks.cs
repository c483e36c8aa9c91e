using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>One tab of a scroll view: its block, the card to scroll to, and its button.</summary>
public sealed record ScrollViewContentTabConfiguration(CanvasGroup Content, RectTransform FirstCard, ISegmentButton TabButton);

/// <summary>
/// Blocks side by side with a row of tabs: the tabs follow the scrolling, and a click on one scrolls to its block.
/// </summary>
public sealed class ScrollViewWithBlocks : UiComponent, IUpdate
{
    private bool _isShown;
    private int _selectedTabIndex;

    public required LayoutGroup LayoutGroup { get; init; }
    public required IActiveElementInContentView ActiveElement { get; init; }
    public required IContentSnapperForElementHighlight ContentSnapper { get; init; }
    public required ISegmentButtonsBlock TabButtonsBlock { get; init; }
    public required IContentBlockAnimator ContentsBlockAnimator { get; init; }
    public required IReadOnlyList<ScrollViewContentTabConfiguration> Tabs { get; init; }

    /// <summary>Canvas units a second.</summary>
    public float ScrollSpeedBetweenTabs { get; init; } = 6000;

    public void Initialize()
    {
        ContentsBlockAnimator.Initialize([.. Tabs.Select(static tab => tab.Content)]);
        ActiveElement.SetElements([.. Tabs.Select(static tab => tab.Content.RectTransform)]);
        TabButtonsBlock.ManualInitialize(Tabs.Select(static tab => tab.TabButton));
        TabButtonsBlock.onSelectionChanged += ScrollToTab;
        TabButtonsBlock.onClickedOnSelected += ScrollToTab;
    }

    public void ShowAtTab(int tab)
    {
        _selectedTabIndex = tab;
        _isShown = true;
        LayoutGroup.Rebuild();
        ContentSnapper.Highlight(Tabs[tab].FirstCard);
        TabButtonsBlock.ForceSelectAtIndexWithoutNotify(tab);
        ContentsBlockAnimator.SelectBlock(tab);
    }

    public void Hide() => _isShown = false;

    public void ScrollToTab(int tab) => ContentSnapper.HighlightAsync(Tabs[tab].FirstCard, ScrollSpeedBetweenTabs).Forget();

    public void Update()
    {
        if (!_isShown)
            return;
        var index = ActiveElement.FindActiveElementIndex();
        if (index < 0 || index == _selectedTabIndex)
            return;
        // While a click on a tab scrolls past other blocks, the clicked tab stays selected.
        if (!ContentSnapper.IsAnimatingHighlight)
            TabButtonsBlock.AnimateSelectAtIndexWithoutNotify(index);
        ContentsBlockAnimator.AnimateSelectBlock(_selectedTabIndex, index);
        _selectedTabIndex = index;
    }
}
