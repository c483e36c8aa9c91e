namespace Slipline.Content.Maps;

/// <summary>Traffic cars that stand beside the road.</summary>
internal static class ParkedCars
{
    public static readonly Prop Saloon = Parked(MoverKind.ParkedSaloon, new(1.8f, 1.45f, 4.5f));
    public static readonly Prop Estate = Parked(MoverKind.ParkedEstate, new(1.8f, 1.5f, 4.5f));
    public static readonly Prop Van = Parked(MoverKind.ParkedVan, new(1.95f, 2.3f, 5.1f));
    public static readonly Prop Lorry = Parked(MoverKind.ParkedLorry, new(2.4f, 3.3f, 7.3f));

    private static Prop Parked(MoverKind model, Vector3 size) =>
        new("parked car", DrawDistance.Midway, static _ => { }) { Model = model, Solids = [new(size.X, size.Y, size.Z)] };
}
