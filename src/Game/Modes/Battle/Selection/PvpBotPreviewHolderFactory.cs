/*
 * Builds and removes the stand of one rival's car. Spawning instantiates the holder from the
 * battle config's template, snaps it to the road and then awaits the car, which the holder keeps.
 * Removal goes through DestroyPvpBotPreview, because the car has to be handed back to the preview
 * service and not just dropped with its holder.
 */
using Slipline.Game.Ai;
using Slipline.Game.Config;
using Slipline.Game.World;

namespace Slipline.Game.Modes.Battle;

public interface IPvpBotPreviewHolderFactory
{
    /// <summary>Places the rival's car at a distance along the road, in metres. Its camera is off.</summary>
    Task<PvpBotPreviewHolder> SpawnPvpBotPreviewAsync(
        PvpBotCreationEntityConfig rival,
        float splineOffsetZ,
        DirectionAlongSpline direction
    );
    void DestroyPvpBotPreview(PvpBotPreviewHolder holder);
}

public sealed class PvpBotPreviewHolderFactory(
    IStaticDataProvider staticData,
    ISceneObjectInstantiator instantiator,
    IPvpBotVisualPreviewService cars
) : IPvpBotPreviewHolderFactory
{
    public async Task<PvpBotPreviewHolder> SpawnPvpBotPreviewAsync(
        PvpBotCreationEntityConfig rival,
        float splineOffsetZ,
        DirectionAlongSpline direction
    )
    {
        var holder = instantiator.InstantiateWithDependencies(staticData.GetBattleModeConfig().PvpBotPreviewHolderTemplate);
        try
        {
            // The snap comes before the car is spawned, because the car's position and rotation
            // are read from the pivot, which moves with the holder.
            holder.SnapToSpline(splineOffsetZ, direction);
            holder.DeactivateCamera();
            var pivot = holder.CarPivot;
            holder.RetainPvpBotPreview(
                await cars.SpawnPvpBotPreviewAsync(rival.CarHash, new WorldPoint(pivot.Position, pivot.Rotation), pivot)
            );
            return holder;
        }
        catch
        {
            // The caller never gets this holder, so it could not remove it.
            holder.SceneObject.Destroy();
            throw;
        }
    }

    public void DestroyPvpBotPreview(PvpBotPreviewHolder holder)
    {
        // The car was spawned with this holder's pivot, so it is returned while the holder still
        // exists.
        cars.ReturnSpawnedPvpBotPreview(holder.PvpBotViewPreview);
        holder.SceneObject.Destroy();
    }
}
