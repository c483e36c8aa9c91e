/*
 * Builds the bridge in pieces along the road: a shape for each tower and one for each 12 m of
 * cable. Tower works in local coordinates set by b.Place, while Hang takes its points from the
 * road, so the cables follow its bends. CableHeight gives both ends of each piece, which makes
 * neighbours meet. Second must be greater than First, as Span divides and sets the number of
 * pieces.
 */
namespace Slipline.Content.Maps;

/// <summary>Two portal towers at distances along the road, with cables strung with lights and a hanger every few metres.</summary>
internal sealed record SuspensionBridge(float First, float Second) : Scenery
{
    private const float TowerHeight = 78;
    private const float CableOffset = 10.6f;
    private const float HangerEvery = 12;
    private const float MinCableHeight = 3;
    private const uint Paint = 0x4CA0B4;

    private float Span => Second - First;

    public override void Build(Site site)
    {
        foreach (var at in (ReadOnlySpan<float>)[First, Second])
            site.Diorama.Shape(site.Road.Point(at, 0), DrawDistance.Landmark, (int)at, b => Tower(b, site.Road.Place(at, 0)));
        // The cables reach half a span beyond each tower, two spans in all: a span of 240 m gives
        // 40 pieces.
        for (var i = 0; i < 2 * Span / HangerEvery; i++)
        {
            var at = First - Span / 2 + i * HangerEvery;
            site.Diorama.Shape(site.Road.Point(at, 0), DrawDistance.Landmark, i, b => Hang(site.Road, b, at));
        }
    }

    private static void Tower(PropBuilder b, Matrix4x4 place)
    {
        b.Place = place;
        foreach (var x in (ReadOnlySpan<float>)[-CableOffset - 0.8f, CableOffset + 0.8f])
        {
            b.In(SurfaceKind.Matt, 0xA8A49C).Block(x - 5, -30, -6, x + 5, -16, 6);
            b.In(SurfaceKind.Matt, Paint).Leg(new(x, -16, 0), new(x, TowerHeight + 3, 0), 2.3f, 1.4f);
            // Leans with the leg, which narrows towards its top.
            b.In(SurfaceKind.Neon, 0xA0E8FF).Bar(new(x, 2, -2.2f), new(x, TowerHeight, -1.5f), 0.28f, 3);
            b.In(SurfaceKind.Neon, 0xFF3020).Bar(new(x, TowerHeight + 3, 0), new(x, TowerHeight + 4.5f, 0), 0.7f, 4);
        }
        foreach (var y in (ReadOnlySpan<float>)[-7, 24, 52, TowerHeight - 4])
        {
            b.In(SurfaceKind.Matt, Paint).Box(-CableOffset, y, -1.2f, CableOffset, y + 4, 1.2f);
            b.In(SurfaceKind.Neon, 0xA0E8FF).Box(-CableOffset, y - 0.35f, -1.3f, CableOffset, y, 1.3f);
        }
    }

    private void Hang(RoadLayout road, PropBuilder b, float at)
    {
        foreach (var offset in (ReadOnlySpan<float>)[-CableOffset, CableOffset])
        {
            var top = road.Point(at, offset, CableHeight(at));
            b.In(SurfaceKind.Matt, Paint)
                .Bar(top, road.Point(at + HangerEvery, offset, CableHeight(at + HangerEvery)), 0.38f, b.IsFar ? 3 : 5);
            // Still uses the matt paint chosen for the cable, so it has to come before the switch
            // to neon.
            b.Bar(top, road.Point(at, offset * 0.82f, -0.5f), 0.09f, 3);
            b.In(SurfaceKind.Neon, 0xFFF0D0).Bar(top + Vector3.UnitY * 0.3f, top + Vector3.UnitY * 1.1f, 0.42f, 3);
        }
    }

    /// <summary>A parabola between the towers, and half of one down to each anchorage.</summary>
    private float CableHeight(float at)
    {
        // 1 at a tower and 0 half a span from it. With towers at 0 and 240, place 60 gives 0.5,
        // squared 0.25, so the cable hangs at 3 + 0.25 * 75 = 21.75 m.
        var fromLowest = 1 - MathF.Min(MathF.Abs(at - First), MathF.Abs(at - Second)) / (Span / 2);
        return float.Lerp(at > First && at < Second ? MinCableHeight : -0.5f, TowerHeight, fromLowest * fromLowest);
    }
}
