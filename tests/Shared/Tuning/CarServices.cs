/*
 * Gives a single car the services it asks for, so that it can drive in a bare scene. BringToLife
 * has Start build a container and injects the car from it before adding the car to the scene, so
 * that its components have their services there; the drift module is initialised last. Bind lists
 * the car's own services, and Start adds time, updates and the caller's map. The nested classes
 * answer for parts of the game that are absent here.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Cameras;
using Slipline.Engine.Injection;
using Slipline.Game.App;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;
using Slipline.Game.Presentation;
using Slipline.Game.Vehicle;
using Slipline.Game.World;

namespace Slipline.Tuning;

/// <summary>The services that a car needs on a road without the rest of the game.</summary>
internal static class CarServices
{
    /// <summary>Adds a car to a scene, ready to drive. Without a map, it handles as on open ground.</summary>
    public static void BringToLife(SceneObject car, Scene scene, Action<Bindings>? map = null)
    {
        // There are no entities for it to show.
        car.Get<EntityView>()?.DestroyNow();
        // This one key stands for the whole set of car assets, so a second car on the same host
        // does not register them again.
        if (!scene.Host.Assets.Has(Torvik_Settings.Key))
            CarAssets.Register(scene.Host.Assets);
        Start(scene.Host, map).InjectDependencies(car);
        scene.Add(car);
        car.Require<ICarController>().InitializeDriftModule(isDriftModeTurnedOn: false);
    }

    /// <summary>Binds the services that a car needs.</summary>
    public static void Bind(Bindings bind)
    {
        bind.Single<RoadLinesInfoProvider>();
        bind.Single<NoMap>();
        bind.Single<OneCamera>();
        bind.Single<AlwaysBloom>();
        bind.Instance(Kilometres());
        bind.PerRequest<CarControllerDriftModuleV2>();
    }

    private static IDistanceUnitService Kilometres()
    {
        // The stub answers each call with true, so it suits members that return a bool or nothing.
        // A member with another result type would fail when the answer is converted.
        var units = new DistanceUnitService(Stub.Of<ISaveLoad>(static (_, _) => true), null!, null!);
        units.SelectUnitType(DistanceUnitType.kilometers);
        return units;
    }

    private static ISceneObjectInstantiator Start(GameHost host, Action<Bindings>? map)
    {
        var container = Container.Build(
            host,
            bind =>
            {
                bind.Single<ContainerSceneObjectInstantiator>();
                bind.Single<UpdateService>();
                bind.Single<TimeService>();
                Bind(bind);
                // Runs after the car's own bindings. Without it, NoMap remains the map selector
                // and reports that no map is selected.
                map?.Invoke(bind);
            }
        );
        container.Resolve<IFirstPassLoader>().LoadAsync();
        return container.Resolve<ISceneObjectInstantiator>();
    }

    private sealed class NoMap : IRaceMapSelector
    {
        public void SetCurrentRaceMap(IRaceMap? raceMap) { }

        public void SetCurrentRaceMap(string raceMapHash) { }

        public bool IsRaceMapSelected() => false;

        public IRaceMap? GetCurrentRaceMap() => null;
    }

#pragma warning disable CS0067 // Nothing ever changes here.
    private sealed class AlwaysBloom : IBloomService
    {
        public event Action<bool>? bloomToggled;
        public bool IsBloomSupportedInCurrentGraphicsQuality => true;
        public bool IsBloomActiveInCurrentGraphicsQuality => true;
        public bool IsBloomEnabled => true;

        public void SetBloomEnabled(bool isEnabled) { }
    }

    /// <summary>
    /// Stands in for the camera without having one: the current virtual camera is null, the mode is
    /// fixed, and requests to show, move or change it do nothing.
    /// </summary>
    private sealed class OneCamera : IGameCameraService
    {
        public event Action? onCameraShown;
        public event Action? onCameraHidden;
        public event Action? onCameraModeChanged;
        public VirtualCamera? CurrentModeVirtualCamera => null;

        public void ResetCamera() { }

        public void SetCameraTarget(ICarController car) { }

        public void ShowCamera() { }

        public void MagicFixNanValues() { }

        public void LeaveSeat(bool isOutside) { }

        public void HideCamera() { }

        public GameCameraMode GetCameraMode() => GameCameraMode.TPV_Rig;

        public void ChangeCameraMode() { }

        public int GetCameraModeIndex() => 0;
    }
#pragma warning restore CS0067
}
