/*
 * Registers the three race views as templates of one behaviour type, RigCameraBehaviour. The near
 * and the distant chase view both come from Behind, which takes their differences as arguments,
 * and the seat view comes from Inside. In each view all components sit on a single root object,
 * and later ones receive references to earlier ones, so the virtual camera has to be added first.
 */
using Slipline.Engine.Assets;
using Slipline.Engine.Cameras;
using Slipline.Game.Presentation;

namespace Slipline.Content.Cameras;

/// <summary>The cameras that a race is seen through: close behind the car, farther away, and from the driver's seat.</summary>
public static class RaceCameras
{
    /// <summary>Degrees.</summary>
    internal const float SeatFieldOfView = 56;

    /// <summary>The limit of the driver's pitch, in degrees: the road and the dials, not the sky.</summary>
    internal const float SeatPitch = 6;

    /// <summary>Seconds for the half turn round a reversing car. Any faster is dizzying.</summary>
    private const float SwingSeconds = 1.9f;

    /// <summary>The view cuts into the seat and out of it, since a blend would pass through the roof.</summary>
    public static void Register(AssetRegistry assets)
    {
        // The near view follows more tightly than the distant one: its follow and turn times are
        // shorter, and it cuts in because its blend is 0.
        assets.Register(
            ThirdPersonRigGameCamera.CameraAssetPath,
            static () =>
                Behind(
                    "Third Person Camera",
                    13.5f,
                    new Vector3(0.09f, 0.22f, 0.06f),
                    turnTime: 0.75f,
                    blendSeconds: 0,
                    static (camera, orbit, lookAt) =>
                        new ThirdPersonRigCameraParametersFetcher
                        {
                            VirtualCamera = camera,
                            Orbit = orbit,
                            LookAt = lookAt,
                        }
                )
        );
        // Longer follow times and a turn time of 1 instead of 0.75 make this view calmer, and it
        // blends in over 0.35 seconds.
        assets.Register(
            DistantThirdPersonRigGameCamera.CameraAssetPath,
            static () =>
                Behind(
                    "Distant Camera",
                    16,
                    new Vector3(0.14f, 0.3f, 0.1f),
                    turnTime: 1,
                    blendSeconds: 0.35f,
                    static (camera, orbit, lookAt) =>
                        new DistantThirdPersonRigCameraParametersFetcher
                        {
                            VirtualCamera = camera,
                            Orbit = orbit,
                            LookAt = lookAt,
                        }
                )
        );
        assets.Register(FirstPersonRigGameCamera.CameraAssetPath, static () => Inside());
    }

    /// <summary>
    /// The fetcher comes as a function because each view needs its own type, and because it can
    /// only be made once the camera, orbit and look-at of that particular object exist. It runs
    /// anew for each object built, so no two objects share a fetcher.
    /// </summary>
    private static Template<RigCameraBehaviour> Behind(
        string name,
        float tilt,
        Vector3 followTime,
        float turnTime,
        float blendSeconds,
        Func<VirtualCamera, OrbitBody, HardLookAt, Component> fetcher
    ) =>
        new(
            name,
            () =>
            {
                var root = new SceneObject(name);
                var camera = root.Add(
                    new VirtualCamera
                    {
                        Lens = new Lens { Near = 0.2f },
                        BlendSeconds = blendSeconds,
                    }
                );
                var orbit = root.Add(new OrbitBody { FollowTime = followTime, TurnTime = turnTime });
                // Value and centre start out equal, so the view opens at its resting tilt instead
                // of drifting there first.
                orbit.Vertical.Value = orbit.Vertical.Center = tilt;
                orbit.Horizontal.Recentres = orbit.Vertical.Recentres = true;
                // Both axes get the same time, so that height and direction settle together after
                // the view was turned.
                orbit.Horizontal.RecentringTime = orbit.Vertical.RecentringTime = SwingSeconds;
                // Aims 1.5 above the target's origin, not at its foot.
                var lookAt = root.Add(new HardLookAt { LookAtOffset = new Vector3(0, 1.5f, 0) });
                root.Add(new RigOffsetFromSkinSize());
                CameraFeel.AddBehindTheCar(root, orbit);
                root.Add(new KeepOutOfWalls { WallLayers = Layers.Mask(Layers.Opaque) });
                root.Add(new KeepAboveGround { GroundLayers = Layers.Mask(Layers.Ground) });
                root.Add(new RigGameInputController { Orbit = orbit });
                root.Add(fetcher(camera, orbit, lookAt));
                root.Add(new RigCameraBehaviour { VirtualCamera = camera });
                return root;
            }
        );

    /// <summary>
    /// The seat view has no orbit and no look-at, and it leaves out the wall and ground parts of
    /// the chase views. Its near plane is 0.05 instead of 0.2, so that surfaces close to the
    /// driver's eye aren't cut away.
    /// </summary>
    private static Template<RigCameraBehaviour> Inside() =>
        new(
            "First Person Camera",
            () =>
            {
                var root = new SceneObject("First Person Camera");
                var camera = root.Add(
                    new VirtualCamera
                    {
                        Lens = new Lens { Near = 0.05f },
                        BlendSeconds = 0,
                    }
                );
                root.Add(new CockpitBody { Pitch = SeatPitch });
                // Kept in a variable because the fetcher below needs this very instance.
                var offset = root.Add(new CameraOffset());
                CameraFeel.AddInTheSeat(root);
                root.Add(new FirstPersonRigCameraParametersFetcher { VirtualCamera = camera, Offset = offset });
                // Unlike the chase views, which keep the default source, this one names
                // FPV_CameraTransform as its target.
                root.Add(
                    new RigCameraBehaviour { VirtualCamera = camera, TransformTargetSource = TransformTargetSource.FPV_CameraTransform }
                );
                return root;
            }
        );
}
