/*
 * Drives the finish screen from an entity that carries both the data and the callbacks of the
 * finish flow. The registrar must be set before the first show, and Initialize must run once, as
 * it adds the click handlers. OnShown fills the screen and starts a presentation of three steps:
 * the first timeline, the payment and the second timeline, after which the buttons are enabled. A
 * counter raised on each show and hide tells a presentation that is still waiting that its show is
 * over.
 */
using System.Globalization;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>Shows the result and pays the rewards of a race, and offers the next race, a replay and the way home.</summary>
public sealed class FinishScreen : FullScreenUI, IResultScreen
{
    /// <summary>
    /// Guards the three buttons that lead away. The reward button is outside it and is switched
    /// through Interactable.
    /// </summary>
    private readonly ButtonMutex _buttonMutex = new();
    private IRewardUIHoldersParentRegistrar _registrar = null!;
    private FinishScreenUIEntity _entity = null!;
    private TimelineUIAnimation _part1Animation = null!;
    private TimelineUIAnimation _part1AnimationNoBackground = null!;
    private TimelineUIAnimation _part2Animation = null!;
    /// <summary>
    /// The number of the current show. A presentation keeps the number it started with: a show
    /// makes it 1, hiding makes it 2, and the run that holds 1 stops at its next check.
    /// </summary>
    private int _showing;

    public required CanvasGroup Background { get; init; }
    public required SceneObject WinHolder { get; init; }
    public required SceneObject RaceFinishHolder { get; init; }
    public required SceneObject LoseHolder { get; init; }
    public required IReadOnlyList<IRewardUIHoldersParent> RewardUIHoldersParents { get; init; }
    public required ICurrencyRewardHoldersBlock CurrenciesAfterDoubleRewardBlock { get; init; }
    public required Label DoubleRewardMultiplierLabel { get; init; }
    public required RewardedAdsButton DoubleRewardButton { get; init; }

    /// <summary>Replaces the button after the pit stop and names the multiplier, so that the amounts can be followed.</summary>
    public required Label MultipliedLabel { get; init; }

    public required Button HomeButton { get; init; }
    public required Button NextButton { get; init; }
    public required Button ReplayButton { get; init; }
    public required RaceSummary Summary { get; init; }
    public required FinishWallet Wallet { get; init; }
    public required FinishWallet GemWallet { get; init; }
    public required Timeline Part1Timeline { get; init; }
    public required Timeline Part1NoBackgroundTimeline { get; init; }
    public required Timeline Part2Timeline { get; init; }

    public void SetDependencies(IRewardUIHoldersParentRegistrar registrar) => _registrar = registrar;

    /// <summary>Must be called before each show.</summary>
    public void SetScreenEntity(FinishScreenUIEntity entity) => _entity = entity;

    public override void Initialize()
    {
        _part1Animation = new TimelineUIAnimation(Part1Timeline);
        _part1AnimationNoBackground = new TimelineUIAnimation(Part1NoBackgroundTimeline);
        _part2Animation = new TimelineUIAnimation(Part2Timeline);
        DoubleRewardButton.Initialize("finish_screen", "double_win", MultiplyReward);
        // The handlers read the entity at the click, because it is replaced for each show while
        // they are added only here.
        HomeButton.Clicked += () => Leave(_entity.ClickGoToMenuAction);
        NextButton.Clicked += () => Leave(_entity.ClickNextGameAction);
        // Shares its action with the next button. The finish flow has already bound that action to
        // either the next game or a replay, in step with the button type.
        ReplayButton.Clicked += () => Leave(_entity.ClickNextGameAction);
    }

    public override void OnShown()
    {
        WinHolder.SetActive(_entity.FinishLabelType == FinishLabelType.Win);
        LoseHolder.SetActive(_entity.FinishLabelType == FinishLabelType.Lose);
        RaceFinishHolder.SetActive(_entity.FinishLabelType == FinishLabelType.RaceFinish);
        // The parents are registered before the action below requests the holders, so that they
        // are known by the time the holders are made.
        foreach (var parent in RewardUIHoldersParents)
            _registrar.RegisterHoldersParent(parent);
        _entity.CreateRewardHoldersAction();

        Summary.Show();
        Wallet.Open();
        GemWallet.Open();
        OfferMultiplication();
        HomeButton.SceneObject.SetActive(_entity.HasGoToMenuButton);
        // Enter leads on, and does not start the wait for a multiplied reward.
        HomeButton.IsMain = _entity.NextGameButtonType == NextGameButtonType.none;
        // The type selects at most one of these two buttons, and with none both are hidden.
        NextButton.SceneObject.SetActive(_entity.NextGameButtonType == NextGameButtonType.next);
        ReplayButton.SceneObject.SetActive(_entity.NextGameButtonType == NextGameButtonType.replay);
        PresentAsync(++_showing).Forget();
    }

    public override void OnHidden()
    {
        // Ends a presentation that is still waiting, which would otherwise go on to act on a
        // closed screen.
        _showing++;
        Wallet.Close();
        GemWallet.Close();
        foreach (var parent in RewardUIHoldersParents)
        {
            _registrar.UnregisterHolderParent(parent);
            parent.ClearView();
        }
        CurrenciesAfterDoubleRewardBlock.ClearRewards();
    }

    /// <summary>
    /// Sets the button and the label in both cases, because the screen is reused: a multiplied race
    /// leaves the button hidden and the label filled, and the next show has to undo that.
    /// </summary>
    private void OfferMultiplication()
    {
        // Without a reward there is nothing to multiply.
        var isOffered = _entity is { HasRewardMultiplication: true, CurrenciesAfterDoubleReward.Length: > 0 };
        DoubleRewardButton.SceneObject.SetActive(isOffered);
        MultipliedLabel.Text = "";
        if (!isOffered)
            return;
        // Shows a whole number, with halves rounded to the even neighbour: 2.5 gives x2 and 3.5
        // gives x4.
        DoubleRewardMultiplierLabel.Text = string.Create(
            CultureInfo.InvariantCulture,
            $"x{MathF.Round(_entity.RewardMultiplier, MidpointRounding.ToEven)}"
        );
        CurrenciesAfterDoubleRewardBlock.ShowHorizontalRewards(
            _entity.CurrenciesAfterDoubleReward,
            CurrencyRewardPrefix.NoPrefix,
            CurrencyRewardHolderContentOrder.CurrencyFirst,
            withThousandsSeparators: true
        );
    }

    private async Task PresentAsync(int showing)
    {
        SetButtonsEnabled(false);
        // With InstantShow the background has to be opaque from the start, so its alpha is set
        // directly and the timeline without a background plays.
        var isBackgroundThere = _entity.BackgroundAnimationType == BackgroundAnimationType.InstantShow;
        if (isBackgroundThere)
            Background.Alpha = 1;
        await (isBackgroundThere ? _part1AnimationNoBackground : _part1Animation).PlayAsync();
        // A run whose show ended during the timeline stops here, before it pays. The same check
        // follows each wait, since the screen can be hidden in any of them.
        if (showing != _showing)
            return;
        _entity.GrantRewardsAction();
        // Waits in real time, because the finish flow may be easing the time scale to 0 behind
        // this screen. The wait lets the amounts finish counting before the second part begins.
        await Host.Tasks.RealSeconds(_entity.GrantRewardsDuration);
        if (showing != _showing)
            return;
        await _part2Animation.PlayAsync();
        if (showing == _showing)
            SetButtonsEnabled(true);
    }

    /// <summary>
    /// Disables the buttons before the action runs, so that no second way out can be chosen while
    /// the first is under way. The action is null when the entity offers neither a next game nor a
    /// replay.
    /// </summary>
    private void Leave(Action? where) =>
        _buttonMutex.TryProcessButtonClick(() =>
        {
            SetButtonsEnabled(false);
            where?.Invoke();
        });

    /// <summary>Enabled from the payment of the reward, which it multiplies, until the player leaves.</summary>
    private void SetButtonsEnabled(bool areEnabled)
    {
        _buttonMutex.SetButtonClickEnabled(areEnabled);
        DoubleRewardButton.Button.Interactable = areEnabled;
    }

    /// <summary>
    /// The callback given to the rewarded button in Initialize. The label copies the text written
    /// by OfferMultiplication, so both show the same rounded multiplier.
    /// </summary>
    private void MultiplyReward()
    {
        _entity.MultiplyRewardAction?.Invoke();
        DoubleRewardButton.SceneObject.SetActive(false);
        MultipliedLabel.Text = DoubleRewardMultiplierLabel.Text;
    }
}
