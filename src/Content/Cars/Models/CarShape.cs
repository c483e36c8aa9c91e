using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>A car body as the build makes it from a blueprint: its meshes, its texture, and the positions of seat, exhausts and lamps.</summary>
public sealed record CarShape(
    Mesh Near,
    Mesh Far,
    Mesh? Studio,
    Texture Prints,
    NumberPlates Plates,
    Vector3 Seat,
    BakedCockpit? Cockpit,
    Vector3[] Exhausts,
    (CarSlot Slot, Vector3 Place)[] Lamps
)
{
    public static CarShape Build(CarBlueprint blueprint)
    {
        var prints = new PrintSheet();
        var (near, far) = (blueprint.Build(prints, CarDetail.Near), blueprint.Build(prints, CarDetail.Far));
        // Traffic never stands in the garage.
        var studio = blueprint.Rims.Length > 0 ? blueprint.Build(prints, CarDetail.Studio) : null;
        return new(
            near.Build(blueprint.Name),
            far.Build(blueprint.Name + " far"),
            studio?.Build(blueprint.Name + " studio"),
            prints.Paint(blueprint.Name),
            near.NumberPlates,
            near.Seat,
            near.BuildCockpit(),
            [.. near.Exhausts],
            [.. near.LampPlaces]
        );
    }

    /// <summary>The same car with another number plate.</summary>
    public CarShape WithPlate(int plate) => this with { Near = Plates.Put(plate, Near) };

    public void Write(BinaryWriter to)
    {
        Near.Write(to);
        Far.Write(to);
        to.Write(Studio != null);
        Studio?.Write(to);
        Prints.Write(to);
        Put(new(Plates.Corner, 0));
        Put(new(Plates.Size, 0));
        Put(Seat);
        to.Write(Cockpit != null);
        Cockpit?.Write(to);
        to.Write(Exhausts.Length);
        foreach (var place in Exhausts)
            Put(place);
        to.Write(Lamps.Length);
        foreach (var (slot, place) in Lamps)
        {
            to.Write((int)slot);
            Put(place);
        }

        void Put(Vector3 place)
        {
            to.Write(place.X);
            to.Write(place.Y);
            to.Write(place.Z);
        }
    }

    /// <param name="path">Of the file that is being read.</param>
    public static CarShape Read(BinaryReader from, string path)
    {
        return new(
            Mesh.Read(from),
            Mesh.Read(from),
            from.ReadBoolean() ? Mesh.Read(from) : null,
            Pictures.Read(from, path),
            new(Place().AsVector2(), Place().AsVector2()),
            Place(),
            from.ReadBoolean() ? BakedCockpit.Read(from) : null,
            Many(Place),
            Many(() => ((CarSlot)from.ReadInt32(), Place()))
        );

        Vector3 Place() => new(from.ReadSingle(), from.ReadSingle(), from.ReadSingle());
        T[] Many<T>(Func<T> read)
        {
            var items = new T[from.ReadInt32()];
            for (var i = 0; i < items.Length; i++)
                items[i] = read();
            return items;
        }
    }
}
