using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.Ui;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Race;

/// <summary>
/// Turns collisions with objects that have an <see cref="HpHitMarker"/> into damage. A car without hit points only
/// reports it.
/// </summary>
public sealed class DecreaseHpOnCollisionSystem(GameContext game, IStaticDataProvider staticData) : IExecuteSystem
{
    private readonly Group<GameEntity> _hits = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.CollisionEnterCallback,
            GameMatcher.ReceiverId,
            GameMatcher.CollisionOtherCollider,
            GameMatcher.CollisionImpulse
        )
    );

    public void Execute()
    {
        foreach (var hit in _hits)
        {
            if (game.GetEntityWithId(hit.ReceiverId) is not { isHpReceiver: true, hasRigidbody: true } car)
                continue;
            if (hit.CollisionOtherCollider.Get<HpHitMarker>() is not { } marker)
                continue;
            var damage = MathF.Min(
                hit.CollisionImpulse.Length() * staticData.GetFloat(StaticDataKeys.HitDamageMultiplier) * marker.DamageMultiplier,
                staticData.GetFloat(StaticDataKeys.MaxHitDamage)
            );
            if (!(damage > staticData.GetFloat(StaticDataKeys.MinHitDamage)))
                continue;
            car.ReplaceHpDamageCallback(damage);
            if (car.hasHp)
                car.ReplaceHp(MathF.Max(car.Hp - damage * Crash.Hardness, 0));
        }
    }
}

/// <summary>Almost stops time for a moment when the player's car is hit hard, so that the blow is felt before its debris flies.</summary>
public sealed class HitStopSystem(GameContext game, GameLifecycleContext lifecycle, IFullScreenUIService ui, ITimeService time)
    : IExecuteSystem
{
    /// <summary>N·s: 15 km/h into a wall, or 30 km/h into a car.</summary>
    private const float MinImpulse = 5000;

    /// <summary>N·s from which the debris flies in slow motion: 90 km/h between two cars.</summary>
    private const float HardImpulse = 14_000;

    /// <summary>The time scale after a crash, by real seconds.</summary>
    private static readonly Curve Stop = Curve.Lines(new(0, 0.04f), new(0.06f, 0.04f), new(0.13f, 1));

    /// <summary>The same after a crash of <see cref="HardImpulse"/> or more.</summary>
    private static readonly Curve HardStop = Curve.Lines(
        new(0, 0.04f),
        new(0.08f, 0.04f),
        new(0.13f, 0.35f),
        new(0.45f, 0.45f),
        new(0.65f, 1)
    );

    private readonly Group<GameEntity> _hits = game.GetGroup(GameMatcher.AllOf(GameMatcher.PlayerCollisionCallback, GameMatcher.Crash));
    private readonly Group<GameLifecycleEntity> _ends = lifecycle.GetGroup(GameLifecycleMatcher.GameFinished);

    public void Execute()
    {
        // After the end of a race, and in a pause, the time scale belongs to others. A pause hides the HUD before it changes the scale.
        if (_ends.Count > 0 || ui.IsHidden<GameScreen>() || time.GetTimeScale() != 1)
            return;
        foreach (var hit in _hits)
        {
            var impulse = hit.Crash.Impulse.Length();
            if (impulse < MinImpulse)
                continue;
            time.SetTimeScaleAsync(impulse < HardImpulse ? Stop : HardStop).Forget();
            return;
        }
    }
}

public sealed class CleanUpHpDamageCallbackSystem(GameContext game) : ICleanupSystem
{
    private readonly Group<GameEntity> _damaged = game.GetGroup(GameMatcher.HpDamageCallback);

    public void Cleanup()
    {
        foreach (var car in _damaged)
            car.RemoveHpDamageCallback();
    }
}

/// <summary>Flags a car once when its hit points run out, and again only after they were restored.</summary>
public sealed class NotifyAboutHpBellowZeroSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _alive = game.GetGroup(GameMatcher.AllOf(GameMatcher.Hp).NoneOf(GameMatcher.HpBelowZero));

    public void Execute()
    {
        foreach (var car in _alive)
        {
            if (car.Hp > 0)
                continue;
            car.isHpBelowZero = true;
            car.isProcessHpBelowZero = true;
        }
    }
}

public sealed class CleanupHpBellowZeroProcessSystem(GameContext game) : ICleanupSystem
{
    private readonly Group<GameEntity> _wrecked = game.GetGroup(GameMatcher.AllOf(GameMatcher.Hp, GameMatcher.ProcessHpBelowZero));

    public void Cleanup()
    {
        foreach (var car in _wrecked)
            car.isProcessHpBelowZero = false;
    }
}

public sealed class ShowCarConditionSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.CarCondition, GameMatcher.Hp, GameMatcher.MaxHp)
    );

    public void Execute()
    {
        foreach (var car in _cars)
            car.CarCondition.Show(car.Hp / car.MaxHp);
    }
}
