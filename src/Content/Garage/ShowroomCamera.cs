/*
 * Sets up the garage's orbiting camera and a framing for each menu view. One OrbitBody is shared
 * by the components that apply a view's framing, take the player's input and recentre, so a change
 * to its ranges reaches them all. The target must already carry its Turntable when Build runs.
 */
using Slipline.Engine.Cameras;
using Slipline.Game.Garage;
using Slipline.Game.Menu;

namespace Slipline.Content.Garage;

/// <summary>The camera that orbits the car and leaves room beside it for the screens' texts.</summary>
public static class ShowroomCamera
{
    private static readonly Vector3 Middle = new(0, 0.62f, 0);
    private static readonly Vector3 Low = new(0, 0.42f, 0);

    /// <summary>
    /// The rims and axle views also name a TableAngle, as they need a certain side of the car in
    /// sight; the menu and store views leave it at its default. Aside changes sign between the menu
    /// and the store, which moves the car to the other side of the picture.
    /// </summary>
    private static readonly State[] Framings =
    [
        new(StateType.MenuView, 7.1f, 0, 5, Middle, Middle, Aside: 1),
        new(StateType.StoreView, 8.1f, -24, 6, Middle, new(0, 0.36f, 0), Aside: -1.3f),
        new(StateType.RimsView, 4.7f, -24, 3, Low, new(0, 0.34f, 0), Aside: 0.05f, TableAngle: 88),
        new(StateType.FrontAxleView, 6.2f, -24, 2, Low, Low, Aside: -0.8f, TableAngle: 52),
        new(StateType.RearAxleView, 6.2f, -24, 2, Low, Low, Aside: -1.5f, TableAngle: 172),
    ];

    public static SceneObject Build(SceneObject target)
    {
        var camera = new SceneObject("Garage camera");
        camera.Add(new VirtualCamera { Follow = target.Transform, Lens = new Lens(36) });
        // The car turns on its table, while the camera stays where the player left it. Any higher, it would look through the lamps.
        var orbit = camera.Add(new OrbitBody { TurnsWithTarget = false });
        (orbit.Vertical.Min, orbit.Vertical.Max) = (1.5f, 28);
        (orbit.Radial.Min, orbit.Radial.Max) = (0.82f, 1.1f);
        // All three axes wait equally long, so that they start back together.
        foreach (var axis in new[] { orbit.Horizontal, orbit.Vertical, orbit.Radial })
            axis.RecentringWait = 6;
        var lookAt = camera.Add(new HardLookAt());
        var offset = camera.Add(new CameraOffset());
        camera.Add(
            new RigMenuCameraState
            {
                Orbit = orbit,
                LookAt = lookAt,
                Offset = offset,
                Turntable = target.Get<Turntable>(),
                States = Framings,
                DefaultRecenterTime = 1.2f,
            }
        );
        var hand = camera.Add(new RigMenuInputController { Orbit = orbit });
        camera.Add(new RigMenuCameraCentering { Orbit = orbit, Input = hand });
        // Require finds the VirtualCamera added at the top, so this has to come after it.
        camera.Add(new NarrowWindowLens { Camera = camera.Require<VirtualCamera>() });
        return camera;
    }
}
