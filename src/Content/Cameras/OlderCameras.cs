/*
 * Builds three cameras and registers each under an asset path that belongs to one of the game's
 * cameras. Two are chase cameras from one builder, Chase, and differ only in a flag; the third is
 * a seat camera from Seat. Register hands over functions only, so scene objects come into being
 * when a template's build function runs. Every builder makes the object tree from the root down,
 * adds the components and returns the root.
 */
using Slipline.Engine.Assets;
using Slipline.Engine.Cameras;
using Slipline.Game.Presentation;

namespace Slipline.Content.Cameras;

/// <summary>The templates of the two cameras that "olderCameras" in developer.json adds.</summary>
public static class OlderCameras
{
    /// <summary>
    /// Both chase cameras share this framing, so a change here moves both. Distance, Height and
    /// Angle end up in BaseVariables, and Pedals reads AccelerationDistance, which isn't set here
    /// and so keeps the entity's own default.
    /// </summary>
    private static readonly TPVCameraConfigEntity Framing = new(Distance: 5.6f, Height: 2.3f, Angle: 9) { Name = "Older Chase Camera" };

    public static void Register(AssetRegistry assets)
    {
        // The order of the paths matters: index 0 gets the dynamic camera and index 1 the steady
        // one. With fewer than two paths the indexing throws.
        var paths = ThirdPersonGameCamera.CamerasAssetPaths;
        assets.Register(paths[0], static () => new Template<ThirdPersonCameraBehaviour>(Framing.Name, static () => Chase(isDynamic: true)));
        assets.Register(
            paths[1],
            static () => new Template<ThirdPersonCameraBehaviour>(Framing.Name, static () => Chase(isDynamic: false))
        );
        assets.Register(
            FirstPersonGameCamera.CameraAssetPath,
            static () => new Template<FirstPersonCameraBehaviour>("Older Seat Camera", Seat)
        );
    }

    /// <summary>
    /// The flag reaches three places: the first shake argument, DynamicVariables and
    /// HasModificators. Pedals and gear shift values are filled in either way. The field of view
    /// starts from 58, and its speed curve adds 0 at 60, 9 at 135 and 17 at 300, which makes 75 at
    /// the last point.
    /// </summary>
    private static SceneObject Chase(bool isDynamic)
    {
        var root = new SceneObject(Framing.Name);
        // The camera hangs below the pivot and the pivot below the root, so moving the pivot
        // shifts the picture without moving the root. Both must exist before the behaviour, which
        // takes references to them.
        var pivot = new SceneObject("Collision Pivot", root);
        var lens = new Lens { Near = 0.2f };
        var camera = new SceneObject("Camera", pivot).Add(new VirtualCamera { Lens = lens, BlendSeconds = 0 });
        root.Add(new ThirdPersonCameraParametersFromSkinFetcher());
        root.Add(
            new ThirdPersonCameraBehaviour
            {
                CollisionPivot = pivot.Transform,
                VirtualCamera = camera,
                BaseVariables = new()
                {
                    LockZ = false,
                    Distance = Framing.Distance,
                    Height = Framing.Height,
                    Pitch = Framing.Angle,
                    DonutsDistance = 1.2f,
                },
                FovVariables = new() { Fov = 58, AdditionalFOVFromSpeed = Curve.Lines(new(60, 0), new(135, 9), new(300, 17)) },
                RotationDampingRacingVariables = new(RotationDamping: 0.8f, RotationDampingNoSteerInput: 0.86f),
                RotationDampingDriftVariables = new(RotationDamping: 0.74f, RotationDampingNoSteerInput: 0.74f),
                TransitionDurationToDrift = 0.4f,
                TransitionDurationToRacing = 0.6f,
                VehicleDriftForwardFromSpeed = new(15, 80, 0, 0.08f),
                TiltVariablesShared = new() { TiltSmoothDampMaxSpeed = 6 },
                TiltVariablesRacing = Tilt(multiplier: 12, maxAngle: 1.2f),
                TiltVariablesDrift = Tilt(multiplier: 7, maxAngle: 2.5f),
                // Seconds for half a turn. Any faster is dizzying.
                AutoReverseVariables = new() { DurationToReachReverseAngle = 0.9f },
                OrbitVariables = new()
                {
                    TransitionDurationFromOrbit = 0.8f,
                    OrbitSensitivity = 0.25f,
                    OrbitPitchClamp = new(-12, 45),
                    UseOcclusion = true,
                    OcclusionLayerMask = Layers.Mask(Layers.Opaque),
                    OverlapOcclusionLayerMask = Layers.Mask(Layers.Opaque) | Layers.Mask(Layers.Ground),
                },
                CollisionsVariables = new(CollisionPositionMultiplier: 0.035f, CollisionRotationMultiplier: 0.2f),
                ShakeVariables = new(isDynamic, ShakeSpeedRange: new(80, 300), ShakeFrequency: 7, ShakeMagnitude: 0.07f),
                DynamicVariables = isDynamic ? Dynamics() : new(),
                HasModificators = isDynamic,
                PlayerStatesModificators = Pedals(),
                GearShiftModificatorVariables = new(0.12f, 0.4f, ShiftGearUpFovModificator: -2.5f),
                // The wider picture at speed would shrink the car.
                DistanceModificatorFromSpeed = new(60, 260, 0, -1.3f),
            }
        );
        return root;
    }

    /// <summary>
    /// Racing and drift share the smoothing and the speed range of 20 to 90. Racing has the
    /// stronger multiplier but the lower limit (12 and 1.2), drift the reverse (7 and 2.5).
    /// </summary>
    private static TPVTiltVariables Tilt(float multiplier, float maxAngle) =>
        new()
        {
            TiltSmoothDampSpeed = 0.3f,
            TiltMultiplier = multiplier,
            MaxTiltAngleFromSpeed = new(20, 90, 0, maxAngle),
        };

    /// <summary>
    /// Only the dynamic camera uses these values. The two curves run against each other: the
    /// position's factor drops from 1 to 0.6 by speed 300, while the pitch's rises from 0.6 to 1 by
    /// speed 80.
    /// </summary>
    private static TPVDynamic Dynamics() =>
        new()
        {
            Dynamic = true,
            DynamicMultiplierRacing = 1,
            DynamicMultiplierDrift = 0.8f,
            DynamicPositionMultiplier = 45,
            DynamicVerticalPositionMultiplier = 12,
            DynamicPositionFallOffFromSpeed = Curve.Lines(new(0, 1), new(300, 0.6f)),
            DynamicPitchMultiplier = 130,
            DynamicPitchFallOffFromSpeed = Curve.Lines(new(0, 0.6f), new(80, 1)),
        };

    /// <summary>
    /// Acceleration sets in more slowly than it wears off (0.6 against 0.35), and braking does the
    /// opposite (0.25 against 0.4). The last two numbers of the two states have opposite signs, so
    /// the pedals pull the picture in opposite directions.
    /// </summary>
    private static TPVPlayerStatesModificators Pedals() =>
        new()
        {
            MaxSpeed = 4,
            DurationFromNormalToAcceleration = 0.6f,
            DurationFromAccelerationToNormal = 0.35f,
            DurationFromNormalToBrake = 0.25f,
            DurationFromBrakeToNormal = 0.4f,
            AccelerationState = new(Framing.AccelerationDistance, -0.05f, -0.4f),
            BrakeState = new(-0.25f, 0.05f, 0.7f),
        };

    private static SceneObject Seat()
    {
        var root = new SceneObject("Older Seat Camera");
        var head = new SceneObject("Head", root);
        // The pitch sits on the head, so the camera inherits it and the root's own rotation stays
        // free. It is the constant that the newer seat view uses too, so changing it alters both.
        head.Transform.LocalRotation = Angles.FromEuler(RaceCameras.SeatPitch, 0, 0);
        var lens = new Lens { Near = 0.05f };
        var camera = new SceneObject("Camera", head).Add(new VirtualCamera { Lens = lens, BlendSeconds = 0 });
        root.Add(new FirstPersonCameraParametersFromSkinFetcher());
        root.Add(
            new FirstPersonCameraBehaviour
            {
                VirtualCamera = camera,
                RotationTime = 0.3f,
                MaxRotationSpeed = 60,
            }
        );
        return root;
    }
}
