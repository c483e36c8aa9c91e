namespace Slipline.Content.Maps;

/// <summary>Moving scenery at a place of the map, in metres above the ground or the water.</summary>
internal sealed record PlacedMover(MoverKind Kind, float X, float Z, float Above, float Turn = 0) : Scenery
{
    public override void Build(Site site)
    {
        var ground = MathF.Max(site.Ground.Height(X, Z), site.Road.Plan.Land.SeaLevel);
        site.Parts.Movers.Add(
            new(Kind, Matrix4x4.CreateRotationY(Turn * Angles.ToRadians) * Matrix4x4.CreateTranslation(X, ground + Above, Z))
        );
    }
}
