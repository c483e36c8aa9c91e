using Slipline.Content.Maps.Workshop;

namespace Slipline.Content.Maps.Rules;

/// <summary>Something that a map's author puts beside the road: a rule that places props, or builds along a stretch.</summary>
internal abstract record Scenery
{
    public abstract void Build(Site site);
}

internal enum Side { Left, Right, Both }

/// <summary>Where the front of a thing points.</summary>
internal enum Facing
{
    /// <summary>To the road.</summary>
    Road,

    /// <summary>To the drivers who pass on its side.</summary>
    Traffic,

    /// <summary>Anywhere.</summary>
    Any,
}

/// <summary>The part of the road a rule works on, and what it can build with.</summary>
internal sealed record Site(RoadLayout Road, LandForm Land, Ground Ground, MapParts Parts, float From, float To)
{
    public Diorama Diorama => Parts.Diorama;
    public List<LampPost> Lamps => Parts.Lamps;
    public float Length => To - From;

    /// <summary>The sides as factors: -1 is left, 1 is right.</summary>
    public static ReadOnlySpan<int> Factors(Side side) => side switch { Side.Left => [-1], Side.Right => [1], _ => [-1, 1] };

    /// <summary>Sets a prop up with its lamps and with what cars bump into.</summary>
    public void Put(Prop prop, Matrix4x4 place, bool isDistant = false)
    {
        if (prop.LeansOnLand) place = Leaning(place);
        if (isDistant)
        {
            Diorama.PutDistant(prop, place);
            return;
        }
        Diorama.Put(prop, place);
        Lamps.AddRange(prop.Lights.Select(light => light with { Position = Vector3.Transform(light.Position, place) }));
        Parts.Solids.AddRange(prop.Solids.Select(solid => solid.At(place)));
    }

    /// <summary>Whether a prop keeps clear of the road, of other things, and of the walls of the yard.</summary>
    public bool HasRoomFor(Prop prop, Matrix4x4 place, float fromRoad = 0.5f, float fromOthers = 0) => prop.Solids.Select(solid => solid.At(place)).All(solid =>
        solid.Corners.All(corner => MathF.Abs(Road.Find(corner.X, corner.Y).Offset) > Road.HalfWidth + fromRoad && (Land.Yard?.DistanceInside(corner.X, corner.Y) ?? 1) > 0)
        && !Parts.Solids.Any(other => other.Touches(solid, fromOthers)));

    /// <summary>Upright at a place beside the road. The height is the land's, or the road's where it is given a lift.</summary>
    public Matrix4x4 Place(float distance, float offset, Facing facing, float anyTurn = 0, float scale = 1, float? liftFromRoad = null)
    {
        var turn = facing switch
        {
            Facing.Road => offset < 0 ? 90 : -90,
            Facing.Traffic => offset < 0 ? 0 : 180,
            _ => anyTurn * 360,
        };
        var place = Road.Place(distance, offset, liftFromRoad ?? 0, turn);
        if (liftFromRoad == null) place.M42 = Ground.Height(place.M41, place.M43);
        return Matrix4x4.CreateScale(scale) * place;
    }

    /// <summary>Sheared, so that its foot lies on the slope while it stays upright.</summary>
    private Matrix4x4 Leaning(Matrix4x4 place)
    {
        const float reach = 1.5f;
        float Rise(float dx, float dz) =>
            (Ground.Height(place.M41 + dx * reach, place.M43 + dz * reach) - Ground.Height(place.M41 - dx * reach, place.M43 - dz * reach)) / (2 * reach);
        return place with { M12 = Rise(place.M11, place.M13), M32 = Rise(place.M31, place.M33) };
    }
}
