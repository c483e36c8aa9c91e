using System.Runtime.CompilerServices;
using Slipline.Engine;

namespace Slipline.Game.Vehicle;

/// <summary>The marks that all cars leave, a strip for each kind of ground.</summary>
public sealed class Torvik_SkidmarksManager : Component
{
    private static readonly ConditionalWeakTable<GameHost, Torvik_SkidmarksManager> Instances = [];

    private Torvik_Skidmarks[] _skidmarks = [];

    /// <summary>There is one for the whole game, made when the first tyre skids.</summary>
    public static Torvik_SkidmarksManager Of(GameHost host)
    {
        if (Instances.TryGetValue(host, out var manager) && !manager.IsDestroyed) return manager;
        manager = new Torvik_SkidmarksManager();
        host.Scenes.Persistent.Add(new SceneObject(nameof(Torvik_SkidmarksManager))).Add(manager);
        Instances.AddOrUpdate(host, manager);
        return manager;
    }

    /// <returns>The number of the mark, by which the next one goes on from it; -1 where none was laid.</returns>
    public int AddSkidMark(Vector3 position, Vector3 normal, float intensity, float width, int lastIndex, int groundIndex) =>
        _skidmarks[groundIndex].AddSkidMark(position, normal, intensity, width, lastIndex);

    public void Clean()
    {
        foreach (var strip in _skidmarks) strip.Clean();
    }

    protected override void OnWake() =>
        _skidmarks = [.. Torvik_GroundMaterials.Of(Host).frictions.Select(ground =>
            new SceneObject("Skidmarks " + ground.name, SceneObject).Add(new Torvik_Skidmarks(ground.skidmark)))];
}
