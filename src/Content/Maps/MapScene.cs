using Slipline.Content.Maps.Workshop;
using Slipline.Engine;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

internal static class MapScene
{
    public static void Build(MapPlan plan, GameHost host)
    {
        var air = new Atmosphere { FogDistance = 2600 };
        host.Drawing.Atmosphere = air;
        var materials = MapMaterials.For(air);
        foreach (var piece in BakedMap.Open(plan).Pieces)
        {
            var item = new SceneObject(piece.Mesh.Name);
            item.Add(new MeshRenderer { Mesh = piece.Mesh, FarMesh = piece.FarMesh, FarFrom = piece.FarFrom, VisibleTo = piece.VisibleTo, CastsShadow = piece.CastsShadow, Materials = materials });
            host.Scenes.Active.Add(item);
        }
    }
}
