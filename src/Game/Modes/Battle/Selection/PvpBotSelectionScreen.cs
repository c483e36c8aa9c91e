/*
 * Draws the selector's current rival and forwards presses to callbacks that the selection state
 * supplies. Initialize connects the buttons to the callback fields, and SubscribeOnButtonCallbacks
 * fills those fields. OnShown and each step of the selection lead to UpdatePvpBotInfoView, which
 * reads the selection anew and redraws every part. SetDependencies has to come before the first
 * show.
 */
using System.Buffers.Binary;
using System.Globalization;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Battle;

/// <summary>Shows the selected rival beside the car: who it is, how hard, what a win pays, and Play or the reason for the lock.</summary>
public sealed class PvpBotSelectionScreen : FullScreenUI
{
    private IPvpBotConfigSelector _rivals = null!;
    private IPvpBotDifficultyProgression _ladder = null!;
    private ITopBarButtonsService _topBar = null!;
    private TimelineUIAnimation _showInfoAnimation = null!;
    private Action? _back;
    private Action? _previousCar;
    private Action? _nextCar;
    private Action? _play;

    public enum AnimationParam
    {
        NoAnimation = 0,
        PlayAnimation = 1,
    }

    public required Label IndexLabel { get; init; }
    public required PvpBotCarInfo CarInfo { get; init; }
    public required IDifficultyHolder DifficultyHolder { get; init; }
    public required ICurrencyRewardHoldersBlock RewardsBlock { get; init; }
    public required ProgressionKnobLayout Knobs { get; init; }
    public required Button PreviousButton { get; init; }
    public required Button NextButton { get; init; }
    public required SteppingButton PlayButton { get; init; }

    /// <summary>Replaces Play for a locked rival. It takes the focus, and shakes when pressed.</summary>
    public required SteppingButton LockedButton { get; init; }
    public required Label LockReasonLabel { get; init; }
    public required IReadOnlyDictionary<Difficulty, Color> LockReasonColors { get; init; }
    public required Timeline ShowInfoTimeline { get; init; }

    public void SetDependencies(IPvpBotConfigSelector rivals, IPvpBotDifficultyProgression ladder, ITopBarButtonsService topBar)
    {
        _rivals = rivals;
        _ladder = ladder;
        _topBar = topBar;
    }

    public override void Initialize()
    {
        _showInfoAnimation = new TimelineUIAnimation(ShowInfoTimeline);
        // The lambda reads the field at the moment of the click, so callbacks may be set or
        // replaced later without adding handlers, and a click before that does nothing.
        PreviousButton.Clicked += () => _previousCar?.Invoke();
        NextButton.Clicked += () => _nextCar?.Invoke();
        PlayButton.Clicked += () => _play?.Invoke();
        LockedButton.Clicked += LockedButton.Shake;
        PlayButton.Stepped += Step;
        LockedButton.Stepped += Step;
    }

    public void SubscribeOnButtonCallbacks(Action back, Action previousCar, Action nextCar, Action play)
    {
        _back = back;
        _previousCar = previousCar;
        _nextCar = nextCar;
        _play = play;
    }

    public override void OnShown()
    {
        _topBar.ShowBackButton<PvpBotSelectionScreen>(() => _back?.Invoke());
        UpdatePvpBotInfoView(AnimationParam.NoAnimation);
    }

    public override void OnHidden()
    {
        _topBar.HideBackButton<PvpBotSelectionScreen>();
        RewardsBlock.ClearRewards();
    }

    /// <summary>
    /// The rival is read from the selector and not passed in, so the selection has to change before
    /// this call.
    /// </summary>
    public void UpdatePvpBotInfoView(AnimationParam animation)
    {
        var rival = _rivals.GetSelectedBotConfig();
        CarInfo.Show(rival);
        DifficultyHolder.SetDifficultyLevel(rival.Difficulty);
        ShowPlaceInList();
        ShowPlayAvailability(rival);
        // Rewards without GameWin among their conditions are left out, as the block shows what a
        // win pays.
        RewardsBlock.ShowHorizontalRewards(
            [.. rival.Rewards.Where(static reward => reward.GrantRewardConditions.Contains(GrantRewardCondition.GameWin))],
            CurrencyRewardPrefix.NoPrefix,
            CurrencyRewardHolderContentOrder.CurrencyFirst,
            withThousandsSeparators: true
        );

        // The animation is not awaited: the texts are already up to date, and the method returns
        // while it plays.
        if (animation == AnimationParam.PlayAnimation)
            _showInfoAnimation.PlayAsync().Forget();
        else
            _showInfoAnimation.InstantPlay();
    }

    /// <summary>
    /// Play and the locked button pass their steps to the arrow buttons, so both ways of stepping
    /// end in the same callbacks. A negative direction means Previous, anything else Next.
    /// </summary>
    private void Step(int direction) => (direction < 0 ? PreviousButton : NextButton).Submit();

    private void ShowPlaceInList()
    {
        var choices = _rivals.GetBotConfigs();
        var index = _rivals.GetSelectedBotConfigIndex();
        // The index counts from 0 and the label from 1: index 2 of five rivals reads 3/5.
        IndexLabel.Text = string.Create(CultureInfo.InvariantCulture, $"{index + 1}/{choices.Count}");
        // Each arrow disappears at its end of the list, and a single rival hides both.
        PreviousButton.SceneObject.SetActive(index != 0);
        NextButton.SceneObject.SetActive(index + 1 != choices.Count);

        var beaten = _ladder.GetHighestCompletedDifficulty();
        // While nothing has been beaten, beaten is null; a comparison with null is false, so the
        // count is 0. Otherwise it counts the rivals up to and including the highest beaten
        // difficulty.
        Knobs.UpdateLayout(choices.Count(choice => choice.Difficulty <= beaten), index);
        // The layout has a fixed set of knobs, and the surplus is hidden: with five knobs and
        // three rivals, those at 3 and 4 go off.
        for (var i = 0; i < Knobs.Knobs.Count; i++)
            Knobs.Knobs[i].SceneObject.SetActive(i < choices.Count);
    }

    private void ShowPlayAvailability(PvpBotCreationEntityConfig rival)
    {
        PlayButton.SceneObject.SetActive(!rival.IsLocked);
        LockedButton.SceneObject.SetActive(rival.IsLocked);
        // An unlocked rival has an empty format, which clears the label. Where RequiredDifficulty
        // is null, the rival's own difficulty stands in, so both arguments always have a colour.
        LockReasonLabel.Text = string.Format(
            CultureInfo.InvariantCulture,
            rival.LockReason,
            ColorCodeOf(rival.RequiredDifficulty ?? rival.Difficulty),
            ColorCodeOf(rival.Difficulty)
        );
    }

    /// <summary>
    /// Reverses the four bytes and writes them as eight hex digits: 0x11223344 becomes #44332211. A
    /// difficulty without an entry gets white.
    /// </summary>
    private string ColorCodeOf(Difficulty difficulty) =>
        $"#{BinaryPrimitives.ReverseEndianness(LockReasonColors.GetValueOrDefault(difficulty, Color.White).ToRgba()):X8}";
}
