/*
 * Forwards changes of the player's hit points to the bar service and to the damage screen. The
 * reactive systems watch a group, drop entities that do not pass Filter, and make one call for
 * each that remains. The system that hides the screen is no reactive one: it looks through its
 * group at every cleanup. A change of the current or of the maximum value sends both numbers, so
 * the displays need not combine them.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Race;

// These systems pass the player's hit points and damage on to the HUD.

public sealed class NotifyUIAboutPlayerHpChangeSystem(GameContext game, IPlayerHP_UI_Service hpUI)
    : ReactiveSystem<GameEntity>(game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.Hp)))
{
    /// <summary>
    /// The group does not ask for a maximum, so the filter checks for it before Execute reads
    /// MaxHp.
    /// </summary>
    protected override bool Filter(GameEntity player) => player is { isPlayer: true, hasHp: true, hasMaxHp: true };

    /// <summary>Rounded up: while the car drives, the bar is never empty.</summary>
    protected override void Execute(List<GameEntity> players)
    {
        foreach (var player in players)
            hpUI.NotifyHpChange((int)MathF.Ceiling(player.Hp), (int)MathF.Round(player.MaxHp));
    }
}

public sealed class NotifyUIAboutPlayerMaxHpChangeSystem(GameContext game, IPlayerHP_UI_Service hpUI)
    : ReactiveSystem<GameEntity>(game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.MaxHp)))
{
    protected override bool Filter(GameEntity player) => player is { isPlayer: true, hasHp: true, hasMaxHp: true };

    protected override void Execute(List<GameEntity> players)
    {
        foreach (var player in players)
            hpUI.NotifyHpChange((int)MathF.Round(player.Hp), (int)MathF.Round(player.MaxHp));
    }
}

public sealed class ShowDamageEffectUIWhenPlayerCreatedSystem(GameContext game, IPlayerDamageUIService damageUI)
    : ReactiveSystem<GameEntity>(game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.Hp, GameMatcher.MaxHp)))
{
    /// <summary>
    /// A car already destructed when its change is handled must not bring up the screen that the
    /// cleanup system hides.
    /// </summary>
    protected override bool Filter(GameEntity player) => player is { isPlayer: true, hasHp: true, hasMaxHp: true, isDestructed: false };

    protected override void Execute(List<GameEntity> players)
    {
        foreach (var _ in players)
            damageUI.ShowScreen();
    }
}

public sealed class HideDamageEffectUIWhenPlayerDestructedSystem(GameContext game, IPlayerDamageUIService damageUI) : ICleanupSystem
{
    private readonly Group<GameEntity> _leaving = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.Hp, GameMatcher.Destructed)
    );

    public void Cleanup()
    {
        foreach (var _ in _leaving)
            damageUI.HideScreen();
    }
}

public sealed class NotifyDamageEffectUIAboutPlayerDamageSystem_Fixed(GameContext game, IPlayerDamageUIService damageUI)
    : ReactiveSystem<GameEntity>(game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.Hp)))
{
    protected override bool Filter(GameEntity player) => player is { isPlayer: true, hasHp: true };

    protected override void Execute(List<GameEntity> players)
    {
        foreach (var player in players)
        {
            var hp = (int)MathF.Round(player.Hp);
            // The callback tells a hit from other changes of the hit points. It must still be on
            // the entity when this runs, or the hit would be shown as a revival. Only the damage
            // is scaled by the hardness, not the hit points left.
            if (player.hasHpDamageCallback)
                damageUI.AnimateDamage(hp, (int)MathF.Round(player.HpDamageCallback * Crash.Hardness));
            else
                damageUI.ReviveHp(hp);
        }
    }
}
