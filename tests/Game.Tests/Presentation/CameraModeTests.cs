/*
 * Checks what follows the camera mode: the muffling of car sound, the objects shown on a car, and
 * an object's position. The tests drive a small fake camera that stores a mode and raises the
 * events which the code under test listens to. Each test changes the mode or hides the camera,
 * then reads the outcome from stubs or from the scene. Listeners get the camera through LoadAsync
 * or SetDependencies before the first change.
 */
using Slipline.Engine.Cameras;
using Slipline.Game.Presentation;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Tests.Presentation;

public class CameraModeTests
{
    private readonly GameHost _host = TestGame.Create();
    private readonly Camera _camera = new();

    [Fact]
    public void Cars_are_muffled_once_as_long_as_the_driver_s_seat_is_seen()
    {
        _host.Assets.Register(Torvik_Settings.Key, static () => new Torvik_Settings { fpvVolume = 0.5f });
        var (muffled, volume) = (0, 1f);
        // Calls starting with Apply add one and all others take one away, so muffled is the
        // balance of effects still in force and must never drift from 0 or 1.
        var muffler = Stub.Of<ICarUnderwaterEffectService>((name, _) => muffled += name.StartsWith("Apply") ? 1 : -1);
        var sound = Stub.Of<ICarSoundService>((_, arguments) => volume = (float)arguments[0]!);
        _host.Run(new GameFpvCameraUnderwaterEffectApplierService(_camera, muffler, sound, _host).LoadAsync());

        _camera.Show(GameCameraMode.FPV_Rig);
        // Showing the same mode again raises the event a second time, but the effect must not be
        // applied twice, or one discard would no longer clear it.
        _camera.Show(GameCameraMode.FPV_Rig);
        Assert.Equal((1, 0.5f), (muffled, volume));
        _camera.Change(GameCameraMode.DistantTPV_Rig);
        Assert.Equal((0, 1f), (muffled, volume));
        // Nothing is muffled at this point, so hiding must not discard again; the balance would
        // drop to -1.
        _camera.HideCamera();
        _camera.Change(GameCameraMode.FPV);
        _camera.HideCamera();
        Assert.Equal((0, 1f), (muffled, volume));
    }

    [Fact]
    public void Only_the_raced_car_shows_what_belongs_to_the_camera_mode()
    {
        _camera.Change(GameCameraMode.FPV_Rig);
        var car = new SceneObject("car");
        SceneObject inside = new("inside", car),
            outside = new("outside", car);
        // The switch is a child of its own beside the two objects, so it can be turned off later
        // without hiding either of them through the hierarchy.
        var switcher = new SceneObject("switch", car).Add(
            new UpdateSceneObjectActivationFromGameCameraMode
            {
                Activators = [new(GameCameraMode.FPV_Rig, inside)],
                FallbackActiveObject = outside,
            }
        );
        switcher.SetDependencies(_camera);
        _host.Scenes.Active.Add(car);
        (bool, bool) Shown() => (inside.ActiveInHierarchy, outside.ActiveInHierarchy);
        // The camera is already in FPV_Rig, yet the fallback shows, because the car follows the
        // camera only after StartListen.
        Assert.Equal((false, true), Shown());
        switcher.StartListen();
        Assert.Equal((true, false), Shown());
        _camera.Change(GameCameraMode.TPV_Rig);
        Assert.Equal((false, true), Shown());
        _camera.Change(GameCameraMode.FPV_Rig);
        // Turning the switch off brings the fallback back, and turning it on reads the current
        // mode again without another StartListen.
        switcher.SceneObject.SetActive(false);
        Assert.Equal((false, true), Shown());
        switcher.SceneObject.SetActive(true);
        Assert.Equal((true, false), Shown());
    }

    [Fact]
    public void An_object_has_a_place_for_each_camera_mode()
    {
        // FPV_Rig is listed twice on purpose of the check below: the first entry, UnitY, has to
        // win over UnitX.
        var mover = new UpdatePositionFromGameCameraMode
        {
            PositionsFromMode = [new(GameCameraMode.FPV_Rig, Vector3.UnitY), new(GameCameraMode.FPV_Rig, Vector3.UnitX)],
            FallbackPosition = Vector3.UnitZ,
        };
        mover.SetDependencies(_camera);
        var item = new SceneObject("place");
        item.Add(mover);
        _host.Scenes.Active.Add(item);
        // The camera starts in TPV_Rig, which has no entry, so the fallback position applies as
        // soon as the object is in the scene.
        Assert.Equal(Vector3.UnitZ, item.Transform.LocalPosition);
        _camera.Change(GameCameraMode.FPV_Rig);
        Assert.Equal(Vector3.UnitY, item.Transform.LocalPosition);
        // An inactive object ignores mode changes and keeps UnitY, though TPV_Rig would otherwise
        // send it to the fallback.
        item.SetActive(false);
        _camera.Change(GameCameraMode.TPV_Rig);
        Assert.Equal(Vector3.UnitY, item.Transform.LocalPosition);
    }

    private sealed class Camera : IGameCameraService
    {
        private GameCameraMode _mode = GameCameraMode.TPV_Rig;

        public event Action? onCameraShown;
        public event Action? onCameraHidden;
        public event Action? onCameraModeChanged;

        public VirtualCamera? CurrentModeVirtualCamera => null;

        /// <summary>
        /// The mode is stored before the event is raised, so a listener that calls GetCameraMode
        /// gets the new one; Change keeps the same order.
        /// </summary>
        public void Show(GameCameraMode mode)
        {
            _mode = mode;
            onCameraShown?.Invoke();
        }

        public void Change(GameCameraMode mode)
        {
            _mode = mode;
            onCameraModeChanged?.Invoke();
        }

        public void HideCamera() => onCameraHidden?.Invoke();

        public GameCameraMode GetCameraMode() => _mode;

        public int GetCameraModeIndex() => 0;

        public void ResetCamera() { }

        public void SetCameraTarget(ICarController car) { }

        public void ShowCamera() { }

        public void MagicFixNanValues() { }

        public void LeaveSeat(bool isOutside) { }

        public void ChangeCameraMode() { }
    }
}
