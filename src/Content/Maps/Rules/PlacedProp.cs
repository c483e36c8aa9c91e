namespace Slipline.Content.Maps;

/// <summary>One prop at a place of the map.</summary>
internal sealed record PlacedProp(Prop Prop, float X, float Z, float Turn = 0) : Scenery
{
    /// <summary>Height of the prop's foot. Null: on the land.</summary>
    public float? Height { get; init; }

    public float Scale { get; init; } = 1;

    public override void Build(Site site) =>
        site.Put(
            Prop,
            Matrix4x4.CreateScale(Scale)
                * Matrix4x4.CreateRotationY(Turn * Angles.ToRadians)
                * Matrix4x4.CreateTranslation(X, Height ?? site.Ground.Height(X, Z), Z)
        );
}

/// <summary>One prop beside the road.</summary>
internal sealed record Beside(Prop Prop, float Distance, float Offset, Facing Facing = Facing.Road) : Scenery
{
    public override void Build(Site site) => site.Put(Prop, site.Place(Distance, Offset, Facing));
}
