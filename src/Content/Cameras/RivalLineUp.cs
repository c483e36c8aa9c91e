using Slipline.Engine.Assets;
using Slipline.Engine.Cameras;
using Slipline.Engine.Drawing;
using Slipline.Game.Modes.Battle;

namespace Slipline.Content.Cameras;

/// <summary>
/// One place in the battle's line-up. The car faces back along the road, so the camera sees its nose with the harder rivals
/// waiting behind it. Places are metres from the middle of the road: right, up and ahead.
/// </summary>
public static class RivalLineUp
{
    private const string Key = "battle/preview_holder";
    private const float GlideSeconds = 0.8f;
    private const float FieldOfView = 38;

    private static readonly Vector3 CarPlace = new(-1.8f, 0, 0);
    private static readonly Vector3 CameraPlace = new(1.9f, 1.15f, -6.9f);

    /// <summary>The camera aims left of the car, which moves the car to the right of the picture, clear of the texts.</summary>
    private static readonly Vector3 Aim = new(-2.75f, 0.72f, -0.9f);

    public static void Register(AssetRegistry assets) =>
        assets.Register(Key, static () => new Template<PvpBotPreviewHolder>("Rival preview", Build));

    private static SceneObject Build()
    {
        var root = new SceneObject("Rival preview");
        var pivot = new SceneObject("Car", root) { Transform = { LocalPosition = CarPlace, LocalRotation = Angles.FromEuler(0, 188, 0) } };
        var eye = new SceneObject("Camera", root) { Transform = { LocalPosition = CameraPlace } };
        var camera = eye.Add(
            new VirtualCamera
            {
                Lens = new Lens(FieldOfView),
                LookAt = root.Transform,
                BlendSeconds = GlideSeconds,
            }
        );
        eye.Add(new HardLookAt { LookAtOffset = Aim });
        eye.Add(new Sway());

        // At night the nearest street lamp may be far away.
        new SceneObject("Light", root) { Transform = { LocalPosition = CarPlace + new Vector3(1.8f, 3.2f, -2.6f) } }.Add(
            new Lamp
            {
                Color = Color.Hex(0x8A8E9C),
                Radius = 8,
                Halo = 0,
            }
        );

        root.Add(new PvpBotPreviewHolder { CarPivot = pivot.Transform, Camera = camera });
        return root;
    }

    /// <summary>The camera drifts slowly across the road and back, so that the reflections move on the paint.</summary>
    private sealed class Sway : CameraPart
    {
        private const float Seconds = 14;
        private static readonly Vector3 Reach = new(0.55f, 0.08f, 0.25f);

        public override CameraStage Stage => CameraStage.Body;

        public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime) =>
            state.RawPosition = Transform.Parent!.TransformPoint(
                CameraPlace + Reach * MathF.Sin(Host.Clock.RealTime * MathF.Tau / Seconds)
            );
    }
}
