using Slipline.Engine.Cameras;
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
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

    /// <summary>Runs on real time. It passes the car on the side with more room, and ends with the car clear of the result's column.</summary>
    private sealed class Swing : CameraPart
    {
        /// <summary>Metres that the camera keeps from a barrier.</summary>
        private const float Clearance = 0.4f;
        private const float Sight = 12;

        // Over real seconds: degrees from the car's nose, metres from its middle, metres above the road, and degrees that the view turns left.
        private static readonly Curve Angle = Curve.Smooth(new(0, 152), new(1.2f, 100), new(Seconds, 28), new(Seconds + 2.5f, 19));
        private static readonly Curve Distance = Curve.Smooth(new(0, 5.6f), new(1.3f, 4.9f), new(Seconds, 6), new(Seconds + 2.5f, 6.8f));
        private static readonly Curve Height = Curve.Smooth(new(0, 0.6f), new(1.3f, 0.75f), new(Seconds, 0.95f), new(Seconds + 2.5f, 1.2f));
        private static readonly Curve Aside = Curve.Smooth(new(Seconds - 0.4f, 0), new(Seconds + 0.9f, 19));
        private static readonly Vector3 Middle = new(0, 0.8f, 0);

        private float _startedAt;
        private float _side;

        public override CameraStage Stage => CameraStage.Body;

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
            }

            var seconds = Host.Clock.RealTime - _startedAt;
            var (sin, cos) = MathF.SinCos(Angle.Evaluate(seconds) * Angles.ToRadians);
            var distance = Distance.Evaluate(seconds);
            var across = MathF.Min(sin * distance, RoomTowards(middle, right * _side) - Clearance);
            state.RawPosition =
                car.Position + car.Forward * (cos * distance) + right * (_side * across) + Vector3.UnitY * Height.Evaluate(seconds);
            state.RawOrientation = Angles.About(Vector3.UnitY, -Aside.Evaluate(seconds)) * Angles.LookRotation(middle - state.RawPosition);
        }

        private float RoomTowards(Vector3 from, Vector3 direction) =>
            Host.Physics.RayCast(from, direction, Sight, out var hit, Layers.Mask(Layers.Wall)) ? Vector3.Distance(from, hit.Point) : Sight;
    }
}
