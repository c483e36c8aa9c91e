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
}
