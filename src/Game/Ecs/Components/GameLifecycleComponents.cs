using Slipline.Engine.Entities;
using Slipline.Game.Race;
using Slipline.Game.Scoring;

namespace Slipline.Game.Ecs.Components;

// The running race.
[GameLifecycle(27)] public sealed class GameMode : Flag; // the race itself
[GameLifecycle(6)] public sealed class Duration : Data<float>; // s since the countdown
[GameLifecycle(35)] public sealed class HighwayMap : Flag;
[GameLifecycle(19)] public sealed class DriftMap : Flag;
[GameLifecycle(44)] public sealed class ReviveCallback : Flag; // the player was revived in this frame

// Result of the race. At most one entity has these.
[GameLifecycle(23)] public sealed class GameFinished : Flag;
[GameLifecycle(28)] public sealed class GameWin : Flag;
[GameLifecycle(24)] public sealed class GameLose : Flag;
[GameLifecycle(34)] public sealed class GameWinReason : Data<WinReason>; // on a condition: the reason if the race is won by it
[GameLifecycle(26)] public sealed class GameLoseReason : Data<LoseReason>; // on a condition: the reason if the race is lost by it
[GameLifecycle(40)] public sealed class ProcessGameFinish : Flag; // for the frame that handles the end
[GameLifecycle(42)] public sealed class ProcessGameWin : Flag; // for the frame that handles the end
[GameLifecycle(41)] public sealed class ProcessGameLose : Flag; // for the frame that handles the end

// End conditions.
[GameLifecycle(22)] public sealed class GameFinishCondition : Flag;
[GameLifecycle(29)] public sealed class GameWinConditionIfPlayerHpIsZero : Flag;
[GameLifecycle(25)] public sealed class GameLoseConditionIfPlayerHpIsZero : Flag;
[GameLifecycle(30)] public sealed class GameWinConditionInDriftEventMode : Flag;
[GameLifecycle(31)] public sealed class GameWinConditionInTrafficWeaveMode : Flag;
[GameLifecycle(32)] public sealed class GameWinLoseConditionInEliminationRaceMode : Flag;
[GameLifecycle(33)] public sealed class GameWinLoseConditionInPvpBotBattle : Flag;

// Battle: two bars. That of the car behind shrinks.
[GameLifecycle(39)] public sealed class PlayerProgress01 : Data<float>; // from 1 down to 0
[GameLifecycle(17)] public sealed class BotProgress01 : Data<float>; // from 1 down to 0
[GameLifecycle(38)] public sealed class PlayerDecreaseProgressMultiplier : Data<float>;
[GameLifecycle(16)] public sealed class BotDecreaseProgressMultiplier : Data<float>;

// Elimination race.
[GameLifecycle(21)] public sealed class EliminationStartDistanceAtSpline : Data<float>; // m along the road
[GameLifecycle(20)] public sealed class EliminationDistancesAtSpline : Data<float[]>; // m along the road, where the last car is out

// Weaving through traffic.
[GameLifecycle(36)] public sealed class LeftLifesCount : Data<int>;
[GameLifecycle(15)] public sealed class BlacklistCooldownEntitiesComponent : Data<BlacklistCooldownEntities>; // cars that may not score for a while
[GameLifecycle(3)] public sealed class CurrentPoints : Data<int>; // shown value, which counts up to the total
[GameLifecycle(2)] public sealed class AnimationPointsComponent : Data<AnimationPoints>;
[GameLifecycle(37)] public sealed class MapMultiplier : Data<float>;
[GameLifecycle(45)] public sealed class SpeedMultiplier : Data<float>;
[GameLifecycle(18)] public sealed class ComboMultiplier : Data<float>;
[GameLifecycle(43)] public sealed class RecentCloseCallMultiplier : Data<float>;

// Drift event.
[GameLifecycle(11)] public sealed class PointsCountChangedCallback : Flag; // in this frame

// Not used by any rule yet.
[GameLifecycle(5)] public sealed class Distance : Data<float>; // m
[GameLifecycle(10)] public sealed class PlaceChangedCallback : Flag;
