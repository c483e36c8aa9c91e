using Slipline.Engine.Entities;
using Slipline.Game.Race;

namespace Slipline.Game.Ai;

/// <summary>
/// An opponent neither reverses nor rams, so the player could win by parking or crawling in front of it. One that is held
/// up like that turns into a ghost until it is past. Blocking at racing speed stays possible.
/// </summary>
public sealed class PassBlockingPlayerSystem(
    GameContext game,
    GameLifecycleContext gameLifecycle,
    IGhostSystemService ghost,
    ICountdownStatusService countdown,
    ITimeService time
) : IExecuteSystem, ITearDownSystem
{
    /// <summary>Seconds after the start in which opponents sprint away, so that the player is slow beside them without crawling.</summary>
    private const float StartSeconds = 12;

    private const float SecondsUntilPassing = 3;

    /// <summary>Below this share of the opponent's target speed, the player crawls, unless it gains speed.</summary>
    private const float CrawlShare = 0.6f;

    /// <summary>m/s² from which the player gains speed, as after the start.</summary>
    private const float MinGain = 1;

    /// <summary>The seconds over which that is measured.</summary>
    private const float GainSeconds = 0.5f;

    // Metres between the two cars' bodies.
    private const float BlockingGap = 15;
    private const float BlockingGapAcross = 1;
    private const float EscapeGap = 40;

    private readonly Group<GameEntity> _players = game.GetGroup(PathfindUtils.OnTheRoad.WithAllOf(GameMatcher.Player));
    private readonly Group<GameEntity> _bots = game.GetGroup(
        PathfindUtils.OnTheRoad.WithAllOf(GameMatcher.PvpBot, GameMatcher.TargetSpeed, GameMatcher.TransparentNearPlayerBehaviour)
    );

    private readonly RaceStatus _race = new(gameLifecycle);

    private float _playerSpeed;
    private float _playerGain;

    public void Execute()
    {
        if (_players.First is not { } player || countdown.IsRunning)
            return;
        MeasureGain(player.Speed);
        foreach (var bot in _bots)
        {
            if (bot.isPassingThroughPlayer)
                EndWhenClear(bot, player);
            else if (!bot.isTrackNearPlayer)
                BeginWhenBlocked(bot, player);
        }
    }

    public void TearDown() => (_playerSpeed, _playerGain) = (0, 0);

    private void MeasureGain(float speed)
    {
        if (time.DeltaTime <= 0)
            return;
        var gain = (speed - _playerSpeed) / time.DeltaTime;
        _playerGain = float.Lerp(_playerGain, gain, MathF.Min(1, time.DeltaTime / GainSeconds));
        _playerSpeed = speed;
    }

    private static bool IsBehind(GameEntity bot, GameEntity player) => bot.SplineTotalTravelDistance < player.SplineTotalTravelDistance;

    // While an opponent pushes against the player's rear, its target speed drops to its own speed, so this case has its own test.
    private bool IsBlocked(GameEntity bot, GameEntity player) =>
        IsBehind(bot, player)
        && bot.GapTo(player) < BlockingGap
        && MathF.Abs(bot.SplineOffsetX - player.SplineOffsetX) < (bot.Size3D.X + player.Size3D.X) / 2 + BlockingGapAcross
        && (bot.isTBoneHit || IsCrawling(player, bot.TargetSpeed));

    private bool IsCrawling(GameEntity player, float targetSpeed) =>
        _race.Duration > StartSeconds && _playerGain < MinGain && player.Speed < CrawlShare * targetSpeed;

    private void BeginWhenBlocked(GameEntity bot, GameEntity player)
    {
        var soFar = bot.hasBlockedDuration ? bot.BlockedDuration : 0;
        bot.ReplaceBlockedDuration((soFar + (IsBlocked(bot, player) ? time.DeltaTime : -time.DeltaTime)).ZeroIfNegative());
        if (bot.BlockedDuration < SecondsUntilPassing)
            return;

        bot.isPassingThroughPlayer = true;
        bot.ReplaceBlockedDuration(0).MakeGhost();
    }

    private void EndWhenClear(GameEntity bot, GameEntity player)
    {
        var isClear = IsBehind(bot, player) ? bot.GapTo(player) > EscapeGap : !bot.isNearPlayer;
        // The ghost setting may have made it solid in the meantime.
        if (!isClear && bot.isTrackNearPlayer)
            return;

        bot.isPassingThroughPlayer = false;
        if (!ghost.IsGhost)
            bot.MakeSolid();
    }
}
