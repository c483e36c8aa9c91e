using Slipline.Content.Maps.Workshop;
using Slipline.Engine;
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using Slipline.Engine.Scenes;

namespace Slipline.Content.Maps;

/// <summary>Sets a baked map up in a scene.</summary>
internal static class MapScene
{
    public static void Build(ShippedMap map, Scene scene)
    {
        var air = map.Time.Light();
        scene.Add(new SceneObject("air")).Add(new SceneAtmosphere(air));
        var materials = MapMaterials.For(air);
        var model = BakedMap.Open(map.Plan);
        foreach (var piece in model.Pieces)
        {
            scene.Add(new SceneObject(piece.Mesh.Name)).Add(new MeshRenderer
            {
                Mesh = piece.Mesh, FarMesh = piece.FarMesh, FarFrom = piece.FarFrom, VisibleTo = piece.VisibleTo,
                CastsShadow = piece.CastsShadow, Materials = materials,
            });
        }
        foreach (var lamp in model.Lamps)
            scene.Add(new SceneObject("lamp") { Transform = { Position = lamp.Position } }).Add(new Lamp { Radius = lamp.Reach });
        scene.Add(new SceneObject("ground") { Layer = Layers.Ground }).Add(new MeshCollider { Mesh = model.Ground });
        scene.Add(new SceneObject("walls") { Layer = Layers.Wall }).Add(new MeshCollider { Mesh = model.Walls });
    }
}
