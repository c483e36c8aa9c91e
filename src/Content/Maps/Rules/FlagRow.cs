namespace Slipline.Content.Maps;

/// <summary>A row of flagpoles on the right of the road. Distances in metres from the asphalt and from pole to pole.</summary>
internal sealed record FlagRow(float Beside, float Every) : Scenery
{
    private const float PoleHeight = 9;

    private static readonly Prop Pole = new(
        "flagpole",
        DrawDistance.Far,
        static b => b.In(SurfaceKind.Satin, 0xF0EDE6).Bar(new(0, -1, 0), new(0, PoleHeight, 0), 0.08f, b.IsFar ? 3 : 6, 0.04f)
    );

    public override void Build(Site site)
    {
        for (var distance = site.From + Every / 2; distance < site.To; distance += Every)
        {
            var place = site.Road.Place(distance, site.Road.Beside(1, Beside));
            site.Put(Pole, place);
            site.Parts.Movers.Add(new(MoverKind.Flag, Matrix4x4.CreateTranslation(0, PoleHeight - 0.15f, 0) * place));
        }
    }
}
