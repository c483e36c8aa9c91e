using Slipline.Engine.Physics;
using Slipline.Game.Config;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Menu;

public sealed class PlayerCarPreview(
    IPlayerCarSkinController cars,
    IPlayerCarLoader loader,
    IStaticDataProvider staticData,
    ISceneObjectInstantiator instantiator,
    IGameLogger logger,
    SceneManager scenes,
    FrameTasks tasks
) : IPlayerCarPreview
{
    // Loading a car can take longer than a frame, so the screen first shows the pressed card.
    private const int FramesBeforeLoad = 4;
    private const int FramesAfterLoad = 2;

    public EntityView? Car { get; private set; }

    public async Task TrySpawnCarAsync(int carHash, CancellationToken cancellationToken = default)
    {
        RemoveCar();
        if (!cars.HasSkinWithHash(carHash))
        {
            logger.LogWarning(
                GameLogType.Game,
                $"Trying to spawn car with hash {carHash} that is not present in {nameof(IPlayerCarSkinController)}"
            );
            return;
        }
        var isLoaded = loader.TryGetPlayerDataFromCache(carHash, out var data);
        if (!isLoaded)
        {
            await tasks.Frames(FramesBeforeLoad, cancellationToken);
            if (cancellationToken.IsCancellationRequested)
                return;
            data = await loader.LoadAsync(carHash, cancellationToken);
        }
        if (cancellationToken.IsCancellationRequested || data.Template == null)
            return;
        Spawn(data.Template);
        if (!isLoaded)
            await tasks.Frames(FramesAfterLoad, cancellationToken);
    }

    public void RemoveCar()
    {
        if (Car is { } car && !car.IsGone())
            car.SceneObject.DestroyNow();
        Car = null;
    }

    private void Spawn(Template<EntityView> template)
    {
        // A caller may not have waited for the last car to be removed.
        RemoveCar();
        var turntable = scenes.FindInScenes<Turntable>();
        Car = instantiator.InstantiateWithDependencies(template, turntable?.Transform);
        // Physics would move the car off the turntable.
        if (Car.Get<RigidBody>() is { } body)
            body.IsKinematic = true;
        Car.Get<ICarController>()?.DisableAutomaticUpdate();
        // A car's shadow detaches itself, and would need the updates that are switched off here to follow the car.
        if (Car.SceneObject.GetInChildren<CarShadow>() is { } shadow)
            shadow.Enabled = false;
        Car.Transform.LocalPosition = staticData.GetVector3(StaticDataKeys.MenuCarPosition);
        Car.Transform.LocalRotation = Angles.FromEuler(staticData.GetVector3(StaticDataKeys.MenuCarRotation));
        Car.Get<CarStance>()?.Stand();
    }
}
