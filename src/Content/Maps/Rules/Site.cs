namespace Slipline.Content.Maps;

/// <summary>The part of the road that a rule is applied to, with the land around it and the parts built so far.</summary>
internal sealed record Site(RoadLayout Road, LandForm Land, Ground Ground, MapParts Parts, float From, float To)
{
    /// <summary>How far the land may fall away under the ends of a wide prop, as a share of its spread.</summary>
    private const float MaxOverhang = 0.1f;

    /// <summary>How deep a prop sinks into a slope, as a share of the height that the ground loses from its middle to its edge.</summary>
    private const float SunkShare = 0.7f;

    public SceneryBatcher Diorama => Parts.Diorama;
    public List<LampPost> Lamps => Parts.Lamps;
    public float Length => To - From;

    /// <summary>The sides as factors: -1 is left, 1 is right.</summary>
    public static ReadOnlySpan<int> Factors(Side side) =>
        side switch
        {
            Side.Left => [-1],
            Side.Right => [1],
            _ => [-1, 1],
        };

    /// <summary>Adds a prop with its lamps and collision boxes.</summary>
    public void Put(Prop prop, Matrix4x4 place, bool isDistant = false)
    {
        if (prop.IsTurnedToRoad && !isDistant)
            place = TurnedToRoad(place);
        if (prop.Spread > 0 && !TryLean(ref place, prop))
            return;
        if (isDistant)
        {
            Diorama.PutDistant(prop, place);
            return;
        }
        if (prop.Model is { } model)
            Parts.Movers.Add(new(model, place));
        else
            Diorama.Put(prop, place);
        Lamps.AddRange(prop.Lights.Select(light => light with { Position = Vector3.Transform(light.Position, place) }));
        Parts.Solids.AddRange(prop.Solids.Select(solid => solid.At(place)));
    }

    /// <summary>Whether a prop has room beside the road, other props and the walls of the yard.</summary>
    public bool HasRoomFor(Prop prop, Matrix4x4 place, float fromRoad = 0.5f, float fromOthers = 0) =>
        prop
            .Solids.Select(solid => solid.At(place))
            .All(solid =>
                solid.Corners.All(corner =>
                    MathF.Abs(Road.Find(corner.X, corner.Y).Offset) > Road.HalfWidth + fromRoad
                    && (Land.Yard?.DistanceInside(corner.X, corner.Y) ?? 1) > 0
                ) && !Parts.Solids.Any(other => other.Touches(solid, fromOthers))
            );

    /// <summary>The transform of an upright prop beside the road. Its height is the land's, or the road's if a lift is given.</summary>
    public Matrix4x4 Place(float distance, float offset, Facing facing, float anyTurn = 0, float scale = 1, float? liftFromRoad = null)
    {
        var turn = facing switch
        {
            Facing.Road => offset < 0 ? 90 : -90,
            Facing.Traffic => offset < 0 && !Road.Plan.Road.IsOneWay ? 0 : 180,
            _ => anyTurn * 360,
        };
        var place = Road.Place(distance, offset, liftFromRoad ?? 0, turn);
        if (liftFromRoad == null)
            place.M42 = Ground.Height(place.M41, place.M43);
        return Matrix4x4.CreateScale(scale) * place;
    }

    /// <summary>
    /// Turns an upright plant so that its pictures, of which the last is <see cref="PropBuilder.RoadSpread"/> from the first, face the
    /// directions from which they are seen: straight ahead while they are far, and ahead to one side when they are close.
    /// </summary>
    private Matrix4x4 TurnedToRoad(Matrix4x4 place)
    {
        const float pastTheRoad = 0.17f;
        var (distance, offset) = Road.Find(place.M41, place.M43);
        var (_, forward) = Road.Curve.At(distance);
        var turn = MathF.Atan2(forward.X, forward.Z) + (offset < 0 ? pastTheRoad : PropBuilder.RoadSpread - pastTheRoad);
        return Matrix4x4.CreateScale(place.M22) * Matrix4x4.CreateRotationY(turn) * Matrix4x4.CreateTranslation(place.Translation);
    }

    /// <summary>
    /// Shears a transform so that the prop's foot follows the slope while it stays upright, or sinks it. False where the slope is too steep for
    /// it, and on an edge, where its ends would hang in the air.
    /// </summary>
    private bool TryLean(ref Matrix4x4 place, Prop prop)
    {
        var (level, spread) = (place, prop.Spread);
        float Rise(float x, float z)
        {
            var end = Vector3.Transform(new Vector3(x, 0, z) * spread, level);
            return (Ground.Height(end.X, end.Z) - level.M42) / spread;
        }
        var (right, left, front, back) = (Rise(1, 0), Rise(-1, 0), Rise(0, 1), Rise(0, -1));
        var lean = new Vector2(right - left, front - back) / 2;
        if (prop.SinksIntoSlopes)
            place.M42 -= SunkShare * lean.Length() * spread;
        else
            place = place with { M12 = lean.X, M32 = lean.Y };
        return lean.Length() < prop.MaxLean && MathF.Min(right + left, front + back) / 2 > -MaxOverhang;
    }
}
