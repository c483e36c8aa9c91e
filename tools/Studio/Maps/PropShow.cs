using Slipline.Content.Maps;
using Slipline.Engine.Drawing;

namespace Slipline.Studio;

/// <summary>Studio subjects that show every prop alone.</summary>
internal static class PropShow
{
    private static readonly Type[] Rooms =
    [
        typeof(Trees),
        typeof(Roadside),
        typeof(Houses),
        typeof(Seaside),
        typeof(Country),
        typeof(Pier),
        typeof(Port),
        typeof(HarbourBuildings),
        typeof(DockVehicles),
        typeof(DockGoods),
        typeof(Marina),
        typeof(Ferry),
        typeof(YardPaint),
        typeof(Skyline),
        typeof(Containers),
        typeof(StreetFurniture),
    ];

    public static IEnumerable<StudioSubject> Subjects =>
        from room in Rooms
        from made in room.GetFields()
        where made.FieldType == typeof(Prop)
        from isFar in (bool[])[false, true]
        select StudioSubject.Of($"{(isFar ? "prop-far" : "prop")}/{room.Name}/{made.Name}", () => Build((Prop)made.GetValue(null)!, isFar));

    private static SceneObject Build(Prop prop, bool isFar)
    {
        var mesh = new MeshBuilder();
        prop.Shape(new PropBuilder(mesh, isFar, 3));
        var item = new SceneObject(prop.Name);
        item.Add(new MeshRenderer { Mesh = mesh.Build(prop.Name), Materials = MapMaterials.For(DayTime.Day.Light()) });
        return item;
    }
}
