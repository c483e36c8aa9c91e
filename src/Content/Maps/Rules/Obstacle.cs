using Slipline.Content.Maps.Workshop;

namespace Slipline.Content.Maps.Rules;

/// <summary>A prop in a yard that cars bump into.</summary>
internal sealed record Obstacle(Prop Prop, float X, float Z, float Turn, float Wide, float High, float Deep) : Scenery
{
    /// <summary>Lamps that the prop has: how high, and how far they reach.</summary>
    public (float Height, float Reach)? Light { get; init; }

    public override void Build(Site site)
    {
        var place = Matrix4x4.CreateRotationY(Turn * Angles.ToRadians) * Matrix4x4.CreateTranslation(X, 0, Z);
        site.Diorama.Put(Prop, place);
        site.Parts.Solids.Add(new Solid(place, new(Wide, High, Deep)));
        if (Light is { } light) site.Lamps.Add(new LampPost(new(X, light.Height, Z), light.Reach));
    }
}
