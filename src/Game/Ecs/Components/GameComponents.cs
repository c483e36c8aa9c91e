using Slipline.Engine.Drawing;
using Slipline.Engine.Entities;
using Slipline.Engine.Physics;
using Slipline.Game.Ai;
using Slipline.Game.Driving;
using Slipline.Game.Race;
using Slipline.Game.Scoring;
using Slipline.Game.Vehicle;
using Slipline.Game.World;

namespace Slipline.Game.Ecs.Components;

// One line makes a component: [context(index)], a name, and Flag or Data<type of its value>. From "Speed" the build makes
// Speed, hasSpeed, AddSpeed, ReplaceSpeed, RemoveSpeed and GameMatcher.Speed; from the flag "Player" isPlayer and
// GameMatcher.Player. A new component takes the next free index: the compiler names indices that are missing or taken.
// The comment behind a line gives the unit or the meaning of the value.

// Identity.
[Game(9)] public sealed class Id : Data<int>; // unique; others refer to the entity by it
[Game(27)] public sealed class ParentEntityId : Data<int>; // ends together with this entity
[Game(6)] public sealed class EntityLink : Data<int>; // id of another entity
[Game(21)] public sealed class Username : Data<string>;
[Game(22)] public sealed class Vip : Flag;
[Game(18)] public sealed class Size3D : Data<Vector3>; // m: width, height, length
[Game(28)] public sealed class SelfDestructTimer : Data<float>; // s

// View: the scene object that shows the entity.
[Game(52)] public sealed class View : Data<EntityView>;
[Game(53)] public sealed class ViewTemplate : Data<Template<EntityView>>; // requests a view made from this template
[Game(54)] public sealed class ViewTemplatePoolKey : Data<string>; // requests a view from this pool
[Game(57)] public sealed class ViewSpawnParent : Data<Transform>;
[Game(58)] public sealed class ViewSpawnPosition : Data<Vector3>; // in the world
[Game(59)] public sealed class ViewSpawnRotation : Data<Quaternion>; // in the world
[Game(51)] public sealed class SpawnViewSnappedToGround : Flag;
[Game(55)] public sealed class ViewSpawnedCallback : Flag; // got its view in this frame
[Game(56)] public sealed class ViewSpawnedFixedUpdateCallback : Flag; // got its view since the last physics step
[Game(20)] public sealed class TransformComponent : Data<Transform>;
[Game(17)] public sealed class RigidbodyComponent : Data<RigidBody>;
[Game(19)] public sealed class SpriteRendererComponent : Data<MeshRenderer>;

// Position, read from the view once a frame.
[Game(15)] public sealed class ReadWorldPositionFromTransform : Flag;
[Game(24)] public sealed class WorldPosition : Data<Vector3>;
[Game(13)] public sealed class PreviousWorldPosition : Data<Vector3>; // of the last frame
[Game(16)] public sealed class ReadWorldRotationFromTransform : Flag;
[Game(25)] public sealed class WorldRotation : Data<Quaternion>;
[Game(14)] public sealed class ReadForwardFromTransform : Flag;
[Game(7)] public sealed class Forward : Data<Vector3>;
[Game(8)] public sealed class ForwardPreviousFrame : Data<Vector3>;
[Game(10)] public sealed class Layer : Data<int>; // requests this layer for all objects of the view without a layer changer
[Game(4)] public sealed class CustomLayers : Data<List<int>>; // requests these layers, in order, from the layer changers of the view
[Game(210)] public sealed class SnapToGround : Flag;

// Physics contacts. A registered entity gets each contact as an entity that lives until the end of the next physics step.
[Game(40)] public sealed class RegisterCollisionEnter : Flag;
[Game(42)] public sealed class RegisterCollisionStay : Flag;
[Game(41)] public sealed class RegisterCollisionExit : Flag;
[Game(29)] public sealed class ActionOnCollisionCallbackEntity : Data<Action<GameEntity>>; // marks the contacts of this receiver
[Game(30)] public sealed class CollisionCallback : Flag;
[Game(31)] public sealed class CollisionEnterCallback : Flag;
[Game(37)] public sealed class CollisionStayCallback : Flag;
[Game(32)] public sealed class CollisionExitCallback : Flag;
[Game(39)] public sealed class ReceiverId : Data<int>; // id of the entity that reported the contact
[Game(38)] public sealed class OtherId : Data<int>; // id of the other entity; absent for scenery
[Game(36)] public sealed class CollisionOtherCollider : Data<Collider>;
[Game(35)] public sealed class CollisionImpulse : Data<Vector3>; // N·s, all contact points together, for the whole impact
[Game(232)] public sealed class CrashComponent : Data<Crash>; // how hard a contact with anything but the road began
[Game(34)] public sealed class CollisionHitPoint : Data<Vector3>;
[Game(33)] public sealed class CollisionHitNormal : Data<Vector3>;
[Game(44)] public sealed class RegisterTriggerEnter : Flag;
[Game(46)] public sealed class RegisterTriggerStay : Flag;
[Game(45)] public sealed class RegisterTriggerExit : Flag;
[Game(43)] public sealed class ActionOnTriggerCallbackEntity : Data<Action<GameEntity>>; // marks the contacts of this receiver
[Game(47)] public sealed class TriggerCallback : Flag;
[Game(48)] public sealed class TriggerEnterCallback : Flag;
[Game(50)] public sealed class TriggerStayCallback : Flag;
[Game(49)] public sealed class TriggerExitCallback : Flag;
[Game(133)] public sealed class PlayerCollisionCallback : Flag; // on contacts of the player's car
[Game(135)] public sealed class PlayerTriggerCallback : Flag; // on contacts of the player's car
[Game(68)] public sealed class BackgroundCarCollisionCallback : Flag; // on contacts of a traffic car
[Game(139)] public sealed class PvpBotCollisionCallback : Flag; // on contacts of an opponent

// The player's car.
[Game(132)] public sealed class Player : Flag;
[Game(134)] public sealed class PlayerSpawnParamsComponent : Data<PlayerSpawnParams>;
[Game(128)] public sealed class NoThrottleDuration : Data<float>; // s
[Game(109)] public sealed class LineAssistEnabled : Flag; // the player's setting
[Game(108)] public sealed class LineAssistAct : Flag; // holds the lane in this frame
[Game(110)] public sealed class LineAssistSteerInput : Data<float>; // -1 to 1
[Game(219)] public sealed class LineAssistOffsetX : Data<float>; // m right of the road's line, where the assist holds the car
[Game(233)] public sealed class SteeredLeftDuration : Data<float>; // s in which the player steered to the left, since the car last crashed or kept to its own lanes
[Game(209)] public sealed class RadialBlurSpeedRangeKmh : Data<Vector2>; // km/h where the blur begins and where it is full

// Controllers.
[Game(75)] public sealed class CarController : Data<ICarController>;
[Game(144)] public sealed class SimpleCarControllerComponent : Data<ISimpleCarController>;
[Game(228)] public sealed class CarConditionComponent : Data<CarCondition>;
[Game(76)] public sealed class CarLightsControllerComponent : Data<ICarLightsController>;
[Game(212)] public sealed class TeleportationRequest : Flag;
[Game(211)] public sealed class TeleportationPosition : Data<Vector3>;
[Game(213)] public sealed class TeleportationRotation : Data<Quaternion>;

// Steering by itself along the road.
[Game(65)] public sealed class AutoControl : Flag;
[Game(159)] public sealed class SplineTargetOffsetX : Data<float>; // m to the right of the road's line
[Game(136)] public sealed class PreviousSplineTargetOffsetX : Data<float>; // m, of the last frame
[Game(66)] public sealed class AutoControlForwardDirection : Data<Vector3>; // wanted heading
[Game(116)] public sealed class MaxTurnAngle : Data<float>; // degrees away from the road at most
[Game(113)] public sealed class MaxOffsetXForMaxTurnAngle : Data<float>; // m off the target at which the car turns by that angle
[Game(111)] public sealed class MaxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput : Data<float>; // degrees that ask for full lock

// Speed.
[Game(147)] public sealed class Speed : Data<float>; // m/s
[Game(149)] public sealed class SpeedKmh : Data<float>; // km/h
[Game(142)] public sealed class ReadSpeedFromRigidbody : Flag;
[Game(115)] public sealed class MaxSpeed : Data<float>; // m/s
[Game(141)] public sealed class ReachTargetSpeed : Flag; // its speed follows the target
[Game(166)] public sealed class TargetSpeed : Data<float>; // m/s
[Game(148)] public sealed class SpeedAcceleration : Data<float>; // m/s²
[Game(172)] public sealed class TrackMaxReachedSpeed : Flag;
[Game(114)] public sealed class MaxReachedSpeed : Data<float>; // m/s, since an opponent last reset it
[Game(150)] public sealed class SpeedLessThanMaxReachedSpeedForSeconds : Data<float>; // s
[Game(151)] public sealed class SpeedLessThanMaxReachedSpeedThreshold : Data<float>; // m/s that do not count as slower
[Game(140)] public sealed class ReachTargetAngularSpeed : Flag; // its angular speed follows the target
[Game(63)] public sealed class AngularSpeed : Data<float>; // degrees/s
[Game(164)] public sealed class TargetAngularSpeed : Data<float>; // degrees/s
[Game(64)] public sealed class AngularSpeedAcceleration : Data<float>; // degrees/s²

// Contact with the ground.
[Game(92)] public sealed class Grounded : Flag;
[Game(186)] public sealed class WasGrounded : Flag; // at the end of the last physics step
[Game(78)] public sealed class CheckRigidbodyGrounded : Flag; // looks for the ground without a car controller

// Place on the road.
[Game(182)] public sealed class UpdateSplinePoint : Flag;
[Game(156)] public sealed class SplinePoint : Data<Vector3>; // closest point of the road's line
[Game(153)] public sealed class SplineForward : Data<Vector3>; // the road's direction here, turned the way it travels
[Game(175)] public sealed class TrackSplineOffsetX : Flag;
[Game(155)] public sealed class SplineOffsetX : Data<float>; // m to the right of the road's line
[Game(152)] public sealed class SplineBounds : Data<FullSplineBounds>; // the part of the road that it covers
[Game(165)] public sealed class TargetMovingDirectionAlongSpline : Data<DirectionAlongSpline>; // intended direction
[Game(173)] public sealed class TrackMovingDirectionAlongSpline : Flag;
[Game(118)] public sealed class MovingDirectionAlongSpline : Data<DirectionAlongSpline>; // actual direction
[Game(119)] public sealed class MovingForwardAlongSpline : Flag;
[Game(117)] public sealed class MovingBackwardAlongSpline : Flag;

// Distance travelled.
[Game(176)] public sealed class TrackSplineTravelDistance : Flag;
[Game(161)] public sealed class SplineTravelDistanceInLoop : Data<float>; // m from the road's start
[Game(158)] public sealed class SplinePreviousTravelDistanceInLoop : Data<float>; // m, of the last frame
[Game(162)] public sealed class SplineTravelLoopsCount : Data<int>; // laps
[Game(160)] public sealed class SplineTotalTravelDistance : Data<float>; // m along the road, laps included
[Game(154)] public sealed class SplineMaxTotalTravelDistance : Data<float>; // m, the farthest it has been
[Game(157)] public sealed class SplinePreviousMaxTotalTravelDistance : Data<float>; // m, of the last frame
[Game(214)] public sealed class Relocated : Flag; // was teleported since the last frame: the distance does not count
[Game(181)] public sealed class TravelDistance : Data<float>; // m that count for this race
[Game(177)] public sealed class TrackTravelDistanceAlgorithmAfterCountdownFinish : Data<TravelDistanceAlgorithmType>;
[Game(179)] public sealed class TrackTravelDistanceFromSpline : Flag;
[Game(178)] public sealed class TrackTravelDistanceFromPositionChange : Flag;

// Hit points.
[Game(104)] public sealed class HpReceiver : Flag; // is damaged by collisions
[Game(101)] public sealed class Hp : Data<float>;
[Game(112)] public sealed class MaxHp : Data<float>;
[Game(103)] public sealed class HpDamageCallback : Data<float>; // damage of this physics step, before Crash.Hardness softens it
[Game(102)] public sealed class HpBelowZero : Flag; // stays set until a revive
[Game(137)] public sealed class ProcessHpBelowZero : Flag; // in the frame in which they ran out

// Drifting.
[Game(82)] public sealed class DoingDrift : Flag;
[Game(127)] public sealed class NotDoingDrift : Flag;
[Game(81)] public sealed class DoingDonuts : Flag;
[Game(188)] public sealed class DriftSlip : Data<float>; // slip of all wheels together
[Game(83)] public sealed class DriftPointsMultiplier : Data<float>; // on a gate: what it multiplies the points by
[Game(84)] public sealed class DriftPointsMultiplierBehaviourComponent : Data<IDriftPointsMultiplierBehaviour>;

// How well the player drives.
[Game(193)] public sealed class TrackDrivingPerfect : Flag;
[Game(191)] public sealed class DrivingPerfect : Flag;
[Game(192)] public sealed class DrivingPerfectDurationInternal : Data<float>; // grows towards a change of the rating
[Game(189)] public sealed class DrivingBad : Flag;
[Game(190)] public sealed class DrivingBadDuration : Data<float>; // s

// Traffic spawners: one for each lane and direction.
[Game(71)] public sealed class BackgroundCarSpawner : Flag;
[Game(70)] public sealed class BackgroundCarSpawnConfigForRoadLine : Data<BackgroundCarSpawnForRoadLineConfigEntity>;
[Game(72)] public sealed class BackgroundCarVisualConfigForRoadLine : Data<BackgroundCarVisualForRoadLineConfigEntity>;
[Game(146)] public sealed class SpawnIndex : Data<int>; // which gap comes next; on a drift gate, its zone
[Game(145)] public sealed class SpawnedCount : Data<int>; // number of its cars on the road
[Game(224)] public sealed class FillingEmptyRoad : Flag; // at a start or a revive: its cars may appear anywhere

// Traffic cars.
[Game(67)] public sealed class BackgroundCar : Flag;
[Game(105)] public sealed class InitialRoadLine : Data<RoadLine>; // the lane in which it was spawned
[Game(79)] public sealed class CurrentRoadLine : Data<RoadLine>; // the lane it drives in or moves to
[Game(77)] public sealed class ChangingLine : Flag;
[Game(220)] public sealed class SignalDuration : Data<float>; // s for which it still only signals; 0 while it then moves over slowly
[Game(223)] public sealed class PlaceInLine : Data<float>; // m beside the middle of its lane, to the right of the road
[Game(216)] public sealed class LineSpeedMultiplier : Data<float>; // wanted speed as a multiple of the lane's speed
[Game(69)] public sealed class BackgroundCarFrontOffsetToDestroy : Data<float>; // m ahead of the player at which it is removed
[Game(88)] public sealed class FrontBackgroundCarData : Data<FrontCarData>; // the traffic car ahead in its lane
[Game(89)] public sealed class FrontPlayerCarData : Data<FrontCarData>; // the player, when in its way
[Game(100)] public sealed class HornDecisionCooldown : Data<float>; // s until it sounds its horn
[Game(131)] public sealed class OvertakePlayerDecisionCooldown : Data<float>; // s until it decides whether to overtake the player
[Game(130)] public sealed class OvertakePlayerCooldown : Data<float>; // s for which it stays in the overtaking lane
[Game(221)] public sealed class OvertakeCarDecisionCooldown : Data<float>; // s for which it follows a slower car before it overtakes
[Game(222)] public sealed class WarnPlayerCooldown : Data<float>; // s until it flashes at the oncoming player again

// Hits between cars.
[Game(94)] public sealed class HitableBackgroundCar : Flag; // traffic that gives way when hit
[Game(95)] public sealed class HitableWithBackgroundCar : Flag; // makes such traffic give way
[Game(96)] public sealed class HitAtBack : Flag;
[Game(97)] public sealed class HitAtFront : Flag;
[Game(215)] public sealed class HitBy : Data<List<int>>; // on traffic: ids of those that touch it, once for each contact
[Game(229)] public sealed class PushedDuration : Data<float>; // s for which the player has pushed it from behind
[Game(217)] public sealed class StrandedDuration : Data<float>; // s for which a car wants to drive on and cannot
[Game(218)] public sealed class BackOffDuration : Data<float>; // s for which it still drives backwards
[Game(98)] public sealed class HitDuration : Data<float>; // s since the hit began
[Game(99)] public sealed class HitSplineOffsetX : Data<float>; // m to the right of the road's line: where a hit sends it
[Game(167)] public sealed class TBoneHit : Flag; // pushed sideways
[Game(106)] public sealed class InteractableWithBackgroundCars : Flag; // an opponent that bumps into traffic
[Game(107)] public sealed class InteractableWithBackgroundCarsCooldown : Data<float>; // s

// Position relative to the player.
[Game(121)] public sealed class MovingSameDirectionAsPlayer : Flag;
[Game(120)] public sealed class MovingOppositeDirectionToPlayer : Flag;
[Game(23)] public sealed class VisibleToCamera : Flag;
[Game(174)] public sealed class TrackNearPlayer : Flag;
[Game(123)] public sealed class NearPlayerInnerRange : Data<Vector2>; // m across and along the road: fully near
[Game(124)] public sealed class NearPlayerOuterRange : Data<Vector2>; // m across and along the road: no longer near
[Game(122)] public sealed class NearPlayer : Flag;
[Game(125)] public sealed class NearPlayerProgress01 : Data<float>; // 1 when fully near
[Game(126)] public sealed class NearPlayerStatusChanged : Flag; // in this frame
[Game(180)] public sealed class TransparentNearPlayerBehaviour : Data<ITransparentNearPlayerBehaviour>;
[Game(74)] public sealed class CalculateTimeBeforeAfterPlayer : Flag;
[Game(169)] public sealed class TimeAfterPlayer : Data<float>; // s ahead of the player without a break
[Game(170)] public sealed class TimeBeforePlayer : Data<float>; // s behind the player without a break

// Opponents.
[Game(138)] public sealed class PvpBot : Flag;
[Game(90)] public sealed class GameCharacter : Flag; // the player or an opponent, not traffic
[Game(91)] public sealed class GameCharacterToMoveAwayFrom : Flag;
[Game(85)] public sealed class EnableCollisionsBetweenCharactersRequest : Flag;
[Game(80)] public sealed class DisableCollisionsBetweenCharactersRequest : Flag;
[Game(184)] public sealed class UtilityAIComponent : Data<IUtilityAI>;
[Game(185)] public sealed class UtilityAIConfig : Data<BotUtilityAIConfig>;
[Game(62)] public sealed class AITempValue : Data<float>; // a value that its utility AI keeps between decisions
[Game(60)] public sealed class AdaptiveBehaviourDefaultRelativePower : Data<float>; // -1 to 1
[Game(61)] public sealed class AdaptiveBehaviourRelativePower : Data<float>; // -1 to 1, in this frame
[Game(183)] public sealed class UseSpeedDifferenceAcceleration : Flag; // a push towards its target speed

// Pathfinding around obstacles.
[Game(196)] public sealed class CarPathfind : Flag;
[Game(202)] public sealed class PathfindObstacle : Flag; // is steered around
[Game(203)] public sealed class PathfindObstacleWhenAhead : Flag; // only from some distance
[Game(204)] public sealed class PathfindObstacleWhenAheadActivationDistance : Data<float>; // m
[Game(201)] public sealed class ObstacleZCheckStartOffset : Data<float>; // m from its rear
[Game(200)] public sealed class ObstacleZCheckEndOffsetFromSpeedKmhCurve : Data<Curve>; // m from its front, by km/h
[Game(208)] public sealed class SafeSidewaysDistance : Data<float>; // m
[Game(207)] public sealed class SafeDistanceToOvertakeFromSpeedKmhCurve : Data<Curve>; // m by km/h
[Game(206)] public sealed class SafeDistanceToOvertake : Data<float>; // m
[Game(199)] public sealed class ObstacleAhead : Flag;
[Game(198)] public sealed class DistanceToAheadObstacle : Data<float>; // m, below 0 while they are side by side
[Game(195)] public sealed class CanNotAvoidObstacles : Flag;
[Game(225)] public sealed class BrakingForObstacle : Flag; // no line is free
[Game(226)] public sealed class BlockedDuration : Data<float>; // s for which a crawling player has held the opponent up
[Game(227)] public sealed class PassingThroughPlayer : Flag; // does not collide with the player until it has passed
[Game(205)] public sealed class RandomTargetOffsetX : Data<float>; // m to the right of the road's line: random target position
[Game(197)] public sealed class DebugPathfind : Flag;

// Indicators at the screen's edge.
[Game(143)] public sealed class ShowDistanceOffscreenIndicator : Flag;
[Game(230)] public sealed class HiddenByPlayer : Flag; // has vanished, since it drives through the viewer
[Game(129)] public sealed class OffscreenIndicatorDistanceCurve : Data<Curve>; // size by m ahead of the player

// The race camera.
[Game(194)] public sealed class GameCamera : Flag;
[Game(231)] public sealed class LookedBackDuration : Data<float>; // s for which it has looked against the player's direction

// Not used by any rule yet.
[Game(86)] public sealed class FollowPlayerSpeed : Flag;
[Game(87)] public sealed class FollowPlayerSpeedMultiplier : Data<float>;
[Game(171)] public sealed class TimeToFollowPlayerZeroSpeedMultiplier : Data<float>;
