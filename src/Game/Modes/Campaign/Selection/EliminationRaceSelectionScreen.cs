/*
 * Presents the campaign's races as a scrolling list and passes clicks on to whoever opened the
 * screen. SetDependencies must come before Initialize, which wires the adapter to the list;
 * OnShown then stores the caller's actions and scrolls to the current race. Clicks on cards and on
 * the back button go through one gate that is open only between the end of the show animation and
 * the start of the hide animation. OnHidden undoes what OnShown did to the list, the top bar and
 * the music.
 */
using Slipline.Engine.Motion;
using Slipline.Game.Presentation;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Campaign;

public readonly record struct EliminationRaceSelectionScreenUIEntity(Action CloseScreenAction, Action ClickRaceCardAction);

/// <summary>All races of the campaign in a row, opened at the current one.</summary>
public sealed class EliminationRaceSelectionScreen
    : FullScreenUIBase,
        IFullScreenShowableWithParam<EliminationRaceSelectionScreenUIEntity>,
        IFullScreenHideable
{
    private ITopBarButtonsService _topBar = null!;
    private IEliminationRaceProgressionService _progression = null!;
    private IMusicUnderwaterEffectService _music = null!;
    private RecycleViewAdapterForEliminationRaceCards _adapter = null!;
    private EliminationRaceSelectionScreenUIEntity _entity;
    /// <summary>
    /// Gates both card clicks and the back button, so a press during an animation cannot start a
    /// second transition.
    /// </summary>
    private bool _isButtonsClickable;

    public required Timeline ShowTimeline { get; init; }
    public required Timeline HideTimeline { get; init; }
    public required Template<EliminationRaceCard> CardTemplate { get; init; }
    public required IRecycleView RecycleView { get; init; }
    public int CardsPoolSize { get; init; } = 7;

    /// <summary>
    /// Computed on each read, so it follows the player's progress between two showings.
    /// </summary>
    private int CurrentElement => _adapter.GetElementIndexByRaceNumber(_progression.GetCurrentRaceNumber());

    public void SetDependencies(
        ITopBarButtonsService topBar,
        IEliminationRaceProgressionService progression,
        IMusicUnderwaterEffectService music,
        RecycleViewAdapterForEliminationRaceCards adapter
    )
    {
        _topBar = topBar;
        _progression = progression;
        _music = music;
        _adapter = adapter;
    }

    public override void Initialize()
    {
        // The adapter's pool has to exist before the list is initialized with the adapter below,
        // because showing an element takes a card from that pool.
        _adapter.Initialize(CardTemplate, CardsPoolSize);
        // The lambda reads the entity at the moment of the click, so this one subscription serves
        // every later showing. Running Initialize twice would make each click act twice.
        _adapter.onClickRaceCard += () => Click(_entity.ClickRaceCardAction);

        // Centring the focused card keeps its neighbours in the list, so that the arrows can reach them.
        _adapter.onElementFocused += RecycleView.ScrollTo;
        RecycleView.Initialize(_adapter);
    }

    public void OnShown(EliminationRaceSelectionScreenUIEntity param)
    {
        _entity = param;
        // Closed again on each showing, until OnShowAnimationFinished opens it.
        _isButtonsClickable = false;
        RecycleView.ShowViewAndHighlightElement(CurrentElement);
        _topBar.ShowBackButton<EliminationRaceSelectionScreen>(() => Click(_entity.CloseScreenAction));
        _music.ApplyUnderwaterEffect();
    }

    public override void OnShowAnimationFinished()
    {
        // The focus is set only now, once clicks are accepted. If the current card is not in view,
        // the focus is cleared.
        _isButtonsClickable = true;

        // Left alone, the focus would return to the pooled card it was on, which now shows another race.
        Host.Ui.Focused = _adapter.FindShownCard(CurrentElement)?.Button;
    }

    public override void OnBeforeHideAnimationStarted() => _isButtonsClickable = false;

    public void OnHidden()
    {
        // Each call pairs with one in OnShown; leaving one out would keep the back button or the
        // music effect alive after the screen is gone.
        RecycleView.HideView();
        _topBar.HideBackButton<EliminationRaceSelectionScreen>();
        _music.DiscardUnderwaterEffect();
    }

    protected override UIAnimation CreateShowAnimation() => new TimelineUIAnimation(ShowTimeline);

    protected override UIAnimation CreateHideAnimation() => new TimelineUIAnimation(HideTimeline);

    /// <summary>
    /// A click that comes while the gate is closed is dropped, not kept for later.
    /// </summary>
    private void Click(Action action)
    {
        if (_isButtonsClickable)
            action();
    }
}
