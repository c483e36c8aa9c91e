using Slipline.Engine.Cameras;
using Slipline.Engine.Entities;
using Slipline.Game.Ecs;
using Slipline.Game.Modes.Campaign;

namespace Slipline.Content.Cameras;

/// <summary>The shot of a won race: time slows down while the camera swings from behind the car to its nose, with the finish behind it.</summary>
internal static class FinishCamera
{
    private const float Seconds = 3.2f;

    public static SceneObject Build()
    {
        var root = new SceneObject("finish camera");
        var eye = new SceneObject("camera", root);
        eye.SetActive(false);
        var camera = eye.Add(new VirtualCamera { Lens = new Lens(50), BlendSeconds = 0 });
        eye.Add(new Swing());
        var behaviour = root.Add(
            new FinishCameraBehaviour
            {
                Duration = Seconds,
                TimeScaleCurve = Curve.Smooth(new(0, 1), new(0.15f, 0.1f), new(2.2f, 0.1f), new(Seconds, 0.16f)),
                VirtualCamera = camera,
            }
        );
        root.Add(new FinishCameraBehaviourRegistrar { Behaviour = behaviour });
        return root;
    }

    /// <summary>
    /// Runs on real time. It passes the car on the side with more room, which it clears of traffic, and ends with the car clear of the
    /// result's column.
    /// </summary>
    private sealed class Swing : CameraPart
    {
        /// <summary>Metres that the camera keeps from a barrier.</summary>
        private const float Clearance = 0.4f;
        private const float Sight = 12;

        /// <summary>Metres by which the camera rises over a car that is in its way.</summary>
        private const float OverTraffic = 2.9f;

        /// <summary>How fast it rises and sinks: the share of the missing metres per second.</summary>
        private const float LiftRate = 5;

        /// <summary>
        /// Metres behind the winner, on the camera's side, within which traffic would come to the camera while the shot lasts.
        /// </summary>
        private const float ClearBehind = 12;

        /// <summary>The same, in metres ahead of the winner.</summary>
        private const float ClearAhead = 45;

        /// <summary>Degrees from the car's nose, by real seconds.</summary>
        private static readonly Curve Angle = Curve.Smooth(new(0, 152), new(1.2f, 100), new(Seconds, 28), new(Seconds + 2.5f, 19));

        /// <summary>Metres from the car's middle, by real seconds.</summary>
        private static readonly Curve Distance = Curve.Smooth(new(0, 5.6f), new(1.3f, 4.9f), new(Seconds, 6), new(Seconds + 2.5f, 6.8f));

        /// <summary>Metres above the road, by real seconds.</summary>
        private static readonly Curve Height = Curve.Smooth(new(0, 0.6f), new(1.3f, 0.75f), new(Seconds, 0.95f), new(Seconds + 2.5f, 1.2f));

        /// <summary>Degrees by which the view turns left, by real seconds.</summary>
        private static readonly Curve Aside = Curve.Smooth(new(Seconds - 0.4f, 0), new(Seconds + 0.9f, 19));

        /// <summary>Metres: the car's middle above its place on the road.</summary>
        private static readonly Vector3 Middle = new(0, 0.8f, 0);

        private Group<GameEntity> _others = null!;
        private Group<GameEntity> _traffic = null!;
        private float _startedAt;
        private float _side;
        private float _lift;

        public override CameraStage Stage => CameraStage.Body;

        public void SetDependencies(GameContext game)
        {
            _others = game.GetGroup(GameMatcher.AnyOf(GameMatcher.BackgroundCar, GameMatcher.PvpBot));
            _traffic = game.GetGroup(GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.Transform));
        }

        public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
        {
            if (camera.Follow is not { } car || car.SceneObject.IsGone())
                return;

            var middle = car.Position + Middle;
            var forward = Vector3.Normalize(car.Forward with { Y = 0 });
            var right = Vector3.Cross(Vector3.UnitY, forward);
            if (deltaTime < 0)
            {
                _startedAt = Host.Clock.RealTime;
                _side = RoomTowards(middle, right) > RoomTowards(middle, -right) ? 1 : -1;
                RemoveTrafficBeside(middle, forward, right * _side);
            }

            var seconds = Host.Clock.RealTime - _startedAt;
            var (sin, cos) = MathF.SinCos(Angle.Evaluate(seconds) * Angles.ToRadians);
            var distance = Distance.Evaluate(seconds);
            var across = MathF.Min(sin * distance, RoomTowards(middle, right * _side) - Clearance);
            var place = car.Position + car.Forward * (cos * distance) + right * (_side * across);
            var lift = IsCarInTheWay(place, forward, right * _side, across) ? OverTraffic : 0;
            _lift = deltaTime < 0 ? lift : float.Lerp(_lift, lift, MathF.Min(1, LiftRate * Host.Clock.UnscaledDeltaTime));
            state.RawPosition = place + Vector3.UnitY * (Height.Evaluate(seconds) + _lift);
            state.RawOrientation = Angles.About(Vector3.UnitY, -Aside.Evaluate(seconds)) * Angles.LookRotation(middle - state.RawPosition);
        }

        /// <summary>The cut to this camera hides that the cars disappear.</summary>
        private void RemoveTrafficBeside(Vector3 middle, Vector3 forward, Vector3 outward)
        {
            const float halfWidth = 1;
            foreach (var other in _traffic)
            {
                var way = other.Transform.Position - middle;
                if (Vector3.Dot(way, outward) > -halfWidth && Vector3.Dot(way, forward) is > -ClearBehind and < ClearAhead)
                    other.isDestructed = true;
            }
        }

        /// <summary>Whether another car is about to be at the camera's place, or between it and the winner.</summary>
        private bool IsCarInTheWay(Vector3 place, Vector3 forward, Vector3 outward, float across)
        {
            const float reachAlong = 9;
            const float halfWidth = 1.6f;
            foreach (var other in _others)
            {
                if (!other.hasTransform)
                    continue;
                var way = other.Transform.Position - place;
                var beyond = Vector3.Dot(way, outward);
                if (MathF.Abs(Vector3.Dot(way, forward)) < reachAlong && beyond < halfWidth && beyond > -across)
                    return true;
            }
            return false;
        }

        private float RoomTowards(Vector3 from, Vector3 direction) =>
            Host.Physics.RayCast(from, direction, Sight, out var hit, Layers.Mask(Layers.Wall)) ? Vector3.Distance(from, hit.Point) : Sight;
    }
}
