/*
 * Fills the battle's part of the finish screen whenever it is enabled, from the battle entity in
 * the lifecycle context, the selected rival and the difficulty progression. Without a battle
 * entity the holder is hidden and the rest is skipped. SetDependencies must run before the
 * component is first enabled.
 */
using System.Globalization;
using Slipline.Engine.Ui;
using Slipline.Game.Ai;
using Slipline.Game.Economy;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Battle;

/// <summary>The battle's lines on the finish screen: the rival, the pay, what was left of both bars, and what the win unlocked.</summary>
public sealed class BattleResultLines : UiComponent
{
    private GameLifecycleContext _lifecycle = null!;
    private IPvpBotConfigSelector _rivals = null!;
    private IPvpBotDifficultyProgression _ladder = null!;
    private IPvpBotVisualsService _looks = null!;
    private ILocalizationProvider _localization = null!;

    /// <summary>Hidden after a race of another mode.</summary>
    public required SceneObject Holder { get; init; }
    public required Label RivalLabel { get; init; }
    public required Label PayLabel { get; init; }
    public required IProgressBar PlayerBar { get; init; }
    public required IProgressBar BotBar { get; init; }
    public required Label BotNameLabel { get; init; }
    public required SceneObject UnlockedHolder { get; init; }
    public required Label UnlockedLabel { get; init; }

    public void SetDependencies(
        GameLifecycleContext lifecycle,
        IPvpBotConfigSelector rivals,
        IPvpBotDifficultyProgression ladder,
        IPvpBotVisualsService looks,
        ILocalizationProvider localization
    )
    {
        _lifecycle = lifecycle;
        _rivals = rivals;
        _ladder = ladder;
        _looks = looks;
        _localization = localization;
    }

    protected override void OnEnabled()
    {
        var battle = _lifecycle.Battles().FirstOrDefault();
        Holder.SetActive(battle != null);
        if (battle == null)
            return;

        var rival = _rivals.GetSelectedBotConfig();
        // The result comes from the presence of a GameWin entity, not from a comparison of the two
        // bars.
        var isWon = _lifecycle.GetGroup(GameLifecycleMatcher.GameWin).Count > 0;
        BotNameLabel.Text = _looks.GetCarConfig(rival.CarHash).CarName;
        RivalLabel.Text = $"{BotNameLabel.Text} · {_localization.GetLocalizedDifficulty(rival.Difficulty)}";
        // A loss shows 0 and leaves the label visible.
        PayLabel.Text = (isWon ? rival.Rewards.GetFirstMoneyReward() : 0).WithComasBetweenThousands();
        PlayerBar.SetProgress01(battle.PlayerProgress01);
        BotBar.SetProgress01(battle.BotProgress01);
        ShowUnlockedDifficulty();
    }

    /// <summary>The choices still carry the locks from before the race.</summary>
    private void ShowUnlockedDifficulty()
    {
        // Compares the old locks with the progress as it is now. If the highest completed
        // difficulty has the value 2, a choice still marked as locked that requires 2 has just
        // opened, while one that requires 3 stays closed. Choices that were open before the race
        // are ruled out by IsLocked. The first match in the list is shown, and without a match the
        // holder is hidden.
        var beaten = _ladder.GetHighestCompletedDifficulty();
        var unlocked = _rivals.GetBotConfigs().FirstOrDefault(choice => choice.IsLocked && choice.RequiredDifficulty <= beaten);
        UnlockedHolder.SetActive(unlocked != null);
        if (unlocked == null)
            return;

        // The localized text is itself the format string and receives the name of the difficulty
        // as its argument 0.
        UnlockedLabel.Text = string.Format(
            CultureInfo.InvariantCulture,
            _localization.GetLocalizationOrDefault(TextLocalizer.GameTable, "Battle.Unlocked"),
            _localization.GetLocalizedDifficulty(unlocked.Difficulty)
        );
    }
}
