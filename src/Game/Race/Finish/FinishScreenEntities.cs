/*
 * Holds what the finish flow hands to the finish screen. A mode states its wishes for the label
 * and the buttons, and the flow turns them into the data and callbacks of one show. The screen
 * calls these back in order: it creates the holders on opening, grants the rewards after its first
 * animation, and then waits for a click.
 */
using Slipline.Game.Economy;

namespace Slipline.Game.Race;

public enum BackgroundAnimationType
{
    Fade = 0,
    InstantShow = 1,
}

public enum FinishLabelType
{
    Win = 0,
    Lose = 1,
    RaceFinish = 2,
}

public enum NextGameButtonType
{
    none = 0,
    next = 1,
    replay = 2,
}

public enum GoToMenuButtonAvailability
{
    noButton = 0,
    hasButton = 1,
}

/// <summary>The buttons that a mode wants on its finish screen.</summary>
public sealed record GameModeFinishScreenUIEntity(
    FinishLabelType FinishLabelType,
    GoToMenuButtonAvailability GoToMenuButtonAvailability,
    NextGameButtonType NextGameButtonType
)
{
    /// <summary>
    /// Win and Lose fix the label and leave the buttons to the mode. RaceFinish has no such method
    /// and goes through the constructor.
    /// </summary>
    public static GameModeFinishScreenUIEntity Win(GoToMenuButtonAvailability goToMenu, NextGameButtonType next) =>
        new(FinishLabelType.Win, goToMenu, next);

    public static GameModeFinishScreenUIEntity Lose(GoToMenuButtonAvailability goToMenu, NextGameButtonType next) =>
        new(FinishLabelType.Lose, goToMenu, next);
}

/// <summary>The parameters of showing the finish screen.</summary>
public sealed record FinishScreenUIEntity
{
    public required BackgroundAnimationType BackgroundAnimationType { get; init; }
    public required FinishLabelType FinishLabelType { get; init; }
    public required bool HasGoToMenuButton { get; init; }
    public required NextGameButtonType NextGameButtonType { get; init; }
    public required Action CreateRewardHoldersAction { get; init; }
    public required float GrantRewardsDuration { get; init; }
    public required Action GrantRewardsAction { get; init; }
    public required Action ClickGoToMenuAction { get; init; }
    /// <summary>
    /// Null when neither a next game nor a replay is offered.
    /// </summary>
    public Action? ClickNextGameAction { get; init; }

    /// <summary>Offers to multiply the reward for a pit stop.</summary>
    public bool HasRewardMultiplication => MultiplyRewardAction != null;
    /// <summary>
    /// Has a meaning only together with MultiplyRewardAction, and stays 0 without it.
    /// </summary>
    public float RewardMultiplier { get; init; }
    public Action? MultiplyRewardAction { get; init; }
    /// <summary>
    /// The amounts to preview beside the offer. If it is empty, the screen makes no offer even when
    /// the action is set.
    /// </summary>
    public CurrencyRewardConfigEntity[] CurrenciesAfterDoubleReward { get; init; } = [];
}
