using Slipline.Engine;
using Slipline.Game.World;

namespace Slipline.Content.Maps;

/// <summary>Loads a map without the menu, for tools and tests.</summary>
public sealed class OpenMap
{
    private readonly RoadLayout _road;

    private OpenMap(ShippedMap map, Scene scene)
    {
        (Hash, Scene) = (map.Hash, scene);
        _road = new RoadLayout(map.Plan);
        Lanes = RoadLanes.Of(map.Plan.Road);
    }

    public static IEnumerable<string> Hashes => MapList.All.Select(static map => map.Hash);

    public string Hash { get; }
    public Scene Scene { get; }
    public RoadCurve Curve => _road.Curve;
    public RoadLinesInfoConfig Lanes { get; }

    /// <summary>Loads a map into its own scene and makes that the active one.</summary>
    public static OpenMap Load(GameHost host, string hash)
    {
        var map =
            MapList.All.FirstOrDefault(m => m.Hash == hash || m.Plan.Key == hash)
            ?? throw new ArgumentException($"There is no map \"{hash}\". These exist: {string.Join(", ", Hashes)}");
        var scene = host.Scenes.Active = host.Scenes.Create(map.Hash);
        var parts = new MapScene(map, scene, BakedMap.Open(map.Plan), map.Materials());
        parts.AddLand();
        parts.AddMoving();
        parts.AddLampsAndGround();
        return new OpenMap(map, scene);
    }

    /// <inheritdoc cref="RoadLayout.PlaceAt"/>
    public (Vector3 Position, Quaternion Rotation) PlaceAt(float distance, float offset) => _road.PlaceAt(distance, offset);
}
