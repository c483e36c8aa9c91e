/*
 * Builds barriers from two kinds of scenery: an ExtrudedProfile, whose strips each join two points
 * given as offset and height, and a Row that repeats a post. Each method returns a new array for
 * the given side. Promenade puts Parapet's pieces before its own pavement; its width is an offset
 * from the same zero as Face, not a depth behind the parapet.
 */
namespace Slipline.Content.Maps;

/// <summary>Crash barriers and walls along the road. Their faces lie where the collision wall stands.</summary>
internal static class Rails
{
    /// <summary>
    /// Taken from the collision code, so what is seen and what is hit move together when that value
    /// changes.
    /// </summary>
    private const float Face = RoadCollision.WallBeside;

    /// <summary>
    /// Each strip starts where the one before it ended. This folds the rail into two ridges on
    /// Face, at 0.5 and 0.68 m, with a groove 6 cm deep between them.
    /// </summary>
    public static Scenery[] Steel(Side side) =>
        [
            new ExtrudedProfile(
                side,
                new(Face + 0.05f, 0.42f, Face, 0.5f, SurfaceKind.Rail, 0x8A8C8E, IsOnlyNear: true),
                new(Face, 0.5f, Face + 0.06f, 0.59f, SurfaceKind.Rail, 0x66686C),
                new(Face + 0.06f, 0.59f, Face, 0.68f, SurfaceKind.Rail, 0xB4B6B8),
                new(Face, 0.68f, Face + 0.05f, 0.76f, SurfaceKind.Rail, 0xC4C6C8),
                new(Face + 0.05f, 0.76f, Face + 0.08f, 0.42f, SurfaceKind.Rail, 0x6E7277, IsOnlyNear: true)
            ),
            new Row(side, Face + 0.2f, 4, Roadside.RailPost) { LiftFromRoad = 0 },
        ];

    /// <summary>
    /// The capstone juts out 5 cm in front of Face, while the wall below it leans back by 3 cm.
    /// </summary>
    public static Scenery[] StoneWall(Side side) =>
        [
            new ExtrudedProfile(
                side,
                new(Face, -0.5f, Face + 0.03f, 0.78f, SurfaceKind.Stone, 0xB09878),
                new(Face - 0.05f, 0.78f, Face - 0.05f, 0.9f, SurfaceKind.Matt, 0xBCAE94, IsOnlyNear: true),
                new(Face - 0.05f, 0.9f, Face + 0.45f, 0.9f, SurfaceKind.Matt, 0xC0B298),
                new(Face + 0.45f, 0.9f, Face + 0.45f, -0.8f, SurfaceKind.Stone, 0xA08E76)
            ),
        ];

    /// <summary>A low white wall with a rail on it, as promenades and bridges have.</summary>
    public static Scenery[] Parapet(Side side) =>
        [
            new ExtrudedProfile(
                side,
                new(Face, -0.3f, Face + 0.12f, 0.55f, SurfaceKind.Plaster, 0xC4BCAC),
                new(Face + 0.12f, 0.55f, Face + 0.34f, 0.55f, SurfaceKind.Plaster, 0xD0C9BA),
                new(Face + 0.34f, 0.55f, Face + 0.4f, -0.4f, SurfaceKind.Matt, 0xACA496),
                new(Face + 0.2f, 1.02f, Face + 0.2f, 1.1f, SurfaceKind.Satin, 0x4F6E78),
                new(Face + 0.2f, 1.1f, Face + 0.27f, 1.1f, SurfaceKind.Satin, 0x6A8A94, IsOnlyNear: true),
                new(Face + 0.27f, 1.1f, Face + 0.27f, 1.02f, SurfaceKind.Satin, 0x4F6E78, IsOnlyNear: true),
                new(Face + 0.22f, 0.78f, Face + 0.22f, 0.82f, SurfaceKind.Satin, 0x4F6E78, IsOnlyNear: true)
            ),
            new Row(side, Face + 0.23f, 3, Baluster) { LiftFromRoad = 0 },
        ];

    /// <summary>A parapet with a pavement behind it.</summary>
    public static Scenery[] Promenade(Side side, float width) =>
        [
            .. Parapet(side),
            new ExtrudedProfile(
                side,
                new(0, 0.03f, width, 0.03f, SurfaceKind.Stone, 0xA89C88),
                new(width, 0.03f, width + 0.3f, -2, SurfaceKind.Stone, 0x8C8270, IsOnlyNear: true)
            ),
        ];

    /// <summary>
    /// The foot is sunk 5 cm into the wall, whose top is at 0.55, and the head ends inside the
    /// rail, between 1.02 and 1.1, so no gap shows at either end.
    /// </summary>
    private static readonly Prop Baluster = new(
        "baluster",
        DrawDistance.Near,
        static b =>
        {
            if (!b.IsFar)
                b.In(SurfaceKind.Satin, 0x4F6E78).Bar(new(0, 0.5f, 0), new(0, 1.05f, 0), 0.05f, 3);
        }
    );
}
