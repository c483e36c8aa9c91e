/*
 * Decides when the hit points are explained and which bar is highlighted. WaitForCueAsync has
 * FrameTasks check IsDue until it holds or the race is left, and IsDue reads the player's entity
 * and the state of the free ride tutorial.
 */
using Slipline.Engine.Entities;
using Slipline.Engine.Ui;
using Slipline.Game.Race;
using Slipline.Game.Tutorials;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.FreeRide;

/// <summary>Explains the hit points after the first damage in a free ride, or after a long way without any.</summary>
public sealed class HpBarTutorial(
    TutorialServices services,
    IFreeRideTutorial freeRideTutorial,
    IFullScreenUIService ui,
    GameContext game,
    FrameTasks tasks
) : RaceTutorial<FreeRideGSM>(services, "tutor.hp", ReplicasKey)
{
    public const string ReplicasKey = "tutor_hp";

    private const float MetresWithoutDamage = 1000;

    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.Hp, GameMatcher.MaxHp, GameMatcher.TravelDistance)
    );

    /// <summary>
    /// GameScreen must be present when this is read. A missing bar only gives null.
    /// </summary>
    protected override RectTransform? Highlight =>
        ui.FindUI<GameScreen>()!.SceneObject.GetInChildren<HpProgressBarScreen>()?.Holder.Transform as RectTransform;

    protected override Task WaitForCueAsync(CancellationToken raceLeft) => tasks.Until(IsDue, raceLeft);

    /// <summary>
    /// With 80 of 100 hit points this is due at once, with 100 of 100 only from 1000 metres on.
    /// Either way the free ride tutorial must be completed first, and without a player the answer
    /// is false.
    /// </summary>
    private bool IsDue() =>
        _players.First is { } player
        && (player.Hp < player.MaxHp || player.TravelDistance >= MetresWithoutDamage)
        && freeRideTutorial.IsCompleted;
}
