using Slipline.Engine.Entities;
using Slipline.Game.Economy;
using Slipline.Game.Race;

namespace Slipline.Game.Ecs.Components;

// Countdown.
[Meta(35)] public sealed class Countdown : Flag; // the race has not begun while any entity has this
[Meta(39)] public sealed class CountdownTik : Data<int>; // 3, 2, 1, 0 for "go", -1 while "go" fades
[Meta(40)] public sealed class CountdownTikDuration : Data<float>; // s
[Meta(37)] public sealed class CountdownCallback : Flag; // signals a tick, for one frame
[Meta(38)] public sealed class CountdownFinished : Flag; // "go": the player has control
[Meta(36)] public sealed class CountdownAnimationFinished : Flag; // "go" has faded: time and distance count from here
[Meta(42)] public sealed class FlyCameraCountdown : Flag; // a camera flight replaces the count
[Meta(43)] public sealed class FlyCameraCountdownBehaviourComponent : Data<IFlyCameraCountdownBehaviour>;
[Meta(7)] public sealed class CompletedCallback : Flag; // completed in this frame

// Rewards of the race.
[Meta(49)] public sealed class Reward : Flag;
[Meta(33)] public sealed class CarReward : Flag; // its value is the hash of a car
[Meta(55)] public sealed class RewardId : Data<string>;
[Meta(59)] public sealed class RewardValue : Data<int>;
[Meta(50)] public sealed class RewardCurrency : Data<CurrencyType>;
[Meta(56)] public sealed class RewardMultiplier : Data<float>;
[Meta(58)] public sealed class RewardUIHolderIdComponent : Data<RewardUIHolderId>; // where it is shown
[Meta(45)] public sealed class GrantRewardConditions : Data<GrantRewardCondition[]>;
[Meta(54)] public sealed class RewardGranted : Flag;
[Meta(53)] public sealed class RewardForTravelDistance : Flag;
[Meta(51)] public sealed class RewardForCloseCall : Flag;
[Meta(52)] public sealed class RewardForDrift : Flag;

// Requests that the reward systems carry out in their next turn.
[Meta(57)] public sealed class RewardRequest : Flag;
[Meta(34)] public sealed class ClearRewardUIHoldersRequest : Flag;
[Meta(48)] public sealed class RegisterRewardUIHoldersRequest : Flag;
[Meta(41)] public sealed class DestroyRewardRequest : Flag;
[Meta(46)] public sealed class GrantRewardRequest : Flag; // on the drift tracker: bank the drift now
[Meta(47)] public sealed class MultiplyGrantedRewardsRequest : Flag;
[Meta(44)] public sealed class GrantRewardConditionComponent : Data<GrantRewardCondition>;
[Meta(1)] public sealed class AnimationDuration : Data<float>; // s

// Close calls.
[Meta(30)] public sealed class CloseCall : Flag;
[Meta(18)] public sealed class GameEntityLink : Data<int>; // id of the car that is watched
[Meta(16)] public sealed class GameEntitiesBuffer : Data<HashSet<int>>; // ids of the traffic beside it
[Meta(17)] public sealed class GameEntitiesBufferBlacklist : Data<HashSet<int>>; // ids that cannot count again
[Meta(32)] public sealed class TotalCount : Data<int>;
[Meta(9)] public sealed class CountInFrame : Data<int>; // in this physics step
[Meta(10)] public sealed class CountInRow : Data<int>;
[Meta(31)] public sealed class MaxCombination : Data<int>; // the longest row of the race
[Meta(22)] public sealed class ShownCallback : Flag; // a row began in this physics step
[Meta(13)] public sealed class ExpiredCallback : Flag; // the row ran out in this physics step
[Meta(14)] public sealed class FailedCallback : Flag; // a hit broke the row in this physics step

// Drift points.
[Meta(68)] public sealed class DriftTracker : Flag;
[Meta(65)] public sealed class DriftPointsHolder : Flag; // its total belongs to the race's drift points
[Meta(23)] public sealed class ShowUI : Flag;
[Meta(15)] public sealed class GainedPoints : Data<int>; // banked from finished drifts
[Meta(20)] public sealed class PointsMultiplier : Data<float>;
[Meta(25)] public sealed class TimeLeftProgress01 : Data<float>;

// Combos of drifts or of close calls.
[Meta(2)] public sealed class ComboPoints : Data<float>; // gathered towards the next step
[Meta(3)] public sealed class ComboProgress01 : Data<float>;
[Meta(4)] public sealed class CombosCount : Data<int>;
[Meta(5)] public sealed class ComboTimeoutDuration : Data<float>; // s
[Meta(21)] public sealed class ReadyForCombo : Flag;
[Meta(19)] public sealed class PerformCombo : Flag;

// Spins.
[Meta(67)] public sealed class DriftSpinTracker : Flag;
[Meta(63)] public sealed class Drift360Tracker : Flag;
[Meta(64)] public sealed class DriftDonutsTracker : Flag;
[Meta(60)] public sealed class Angle : Data<float>; // degrees turned towards the next spin
[Meta(61)] public sealed class AngleDifference : Data<float>; // degrees turned in this physics step
[Meta(69)] public sealed class TargetAngle : Data<float>; // degrees that make a spin
[Meta(62)] public sealed class DetectionDuration : Data<float>; // s in which an unfinished spin is forgotten

// View.
[Meta(28)] public sealed class MetaView : Data<MetaEntityView>;
[Meta(29)] public sealed class MetaViewTemplate : Data<Template<MetaEntityView>>; // requests a view
