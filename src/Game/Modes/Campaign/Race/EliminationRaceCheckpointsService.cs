/*
 * Loads the gate and finish templates, works out where each stretch of the current race ends, and
 * places a marker there on the ground. The service keeps two lists between calls: the markers it
 * has created and the holders of the loaded templates. UnloadCheckpoints empties both, which also
 * makes the next load possible.
 */
using Slipline.Engine.Physics;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Marks the template of a gate.</summary>
public sealed class EliminationRaceCheckpoint : Component;

/// <summary>Marks the template of the finish.</summary>
public sealed class EliminationRaceFinish : Component;

/// <summary>Puts the gates and the finish of the current race on the road, and removes them.</summary>
public interface IEliminationRaceCheckpointsService
{
    Task LoadCheckpointsAsync();
    void UnloadCheckpoints();
}

public sealed class EliminationRaceCheckpointsService(
    ISceneObjectInstantiator instantiator,
    IAssetProvider assets,
    IRaceMapSpawnPointService spawnPoints,
    IEliminationRaceConfigProvider configs,
    IEliminationRaceProgressionService progression,
    PhysicsWorld physics
) : IEliminationRaceCheckpointsService
{
    private readonly List<SceneObject> _markers = [];
    private readonly List<IAssetHolder<Template>> _templates = [];

    public async Task LoadCheckpointsAsync()
    {
        // Held templates mean that a load has taken place; loading again would put a second set of
        // markers on the road.
        if (_templates.Count > 0)
            return;

        var campaign = configs.GetGlobalConfig();
        var checkpoint = await LoadAsync(campaign.CheckpointTemplateAddress);
        var finish = await LoadAsync(campaign.FinishTemplateAddress);
        // Without a race nothing is placed, but both templates stay held until UnloadCheckpoints.
        if (configs.FindRaceConfig(progression.GetCurrentRaceNumber()) is not { } race)
            return;

        // Stretches of 300, 200 and 250 from an offset of 50 end at 350, 550 and 800: gates at the
        // first two, the finish at 800. The array must not be empty, since its last element is the
        // finish.
        var distances = race.EliminationDistances.AccumulatedFrom(race.SplineSpawnOffset);
        foreach (var distance in distances[..^1])
            Place(checkpoint, distance);
        Place(finish, distances[^1]);
    }

    public void UnloadCheckpoints()
    {
        // Markers go first, so that no instance is left when its template is released.
        foreach (var marker in _markers)
            marker.Destroy();
        _markers.Clear();
        foreach (var template in _templates)
            template.ReleaseAsset();
        _templates.Clear();
    }

    private async Task<Template> LoadAsync(string address)
    {
        var (holder, template) = await assets.LoadRequiredAssetAsync<Template>(address);
        // The holder is kept because the release goes through it, not through the template.
        _templates.Add(holder);
        return template;
    }

    private void Place(Template template, float distance)
    {
        var point = spawnPoints.CalculateSpawnPoint(distance, Vector3.Zero);
        var marker = instantiator.InstantiateWithDependencies(template, point.position, point.rotation);
        _markers.Add(marker);

        // The ray must not hit the marker itself.
        marker.SetActive(false);
        physics.SnapToGround(marker.Transform);
        marker.SetActive(true);
    }
}
