/*
 * Lays a level track beside a road and builds it in pieces of one Step. Build records a waypoint
 * and a collision box at each step, then puts a station at the first and last and a Span at the
 * others. Track and OffsetAt place all of it, so everything bends together where the line changes
 * sides.
 */
using Slipline.Game.World;
using static Slipline.Engine.Maths.Smoothing;

namespace Slipline.Content.Maps;

/// <summary>
/// A level railway on steel trestles that runs on the road's right, crosses above it in a truss and continues on its left.
/// Both ends lie in station buildings, where trains can appear and vanish unseen.
/// </summary>
/// <param name="Height">Height of the rails in the world.</param>
internal sealed record ElevatedRailway(float From, float Crossing, float To, float Height) : Scenery
{
    private const float Step = 10;
    private const float Beside = 16;
    private const float CrossingLength = 220;
    private const float HalfWidth = 2.4f;
    private const float TrussHeight = 6;
    private const uint Green = 0x3C7464;

    private static readonly Prop Station = new(
        "station",
        DrawDistance.Landmark,
        static b =>
        {
            b.Storeys(Facade.Brick, Color.White, CityShapes.Rectangle(12, 46), -5, 2);
            b.In(SurfaceKind.Matt, Green).Gable(-6, 6, -23, 23, 7.2f, 10.5f, 0.6f, Color.Hex(Green), Color.Hex(0xB8A890));
            // A stone frame round the mouth, under a lit sign, with the lamps of the platform inside.
            b.In(SurfaceKind.Matt, 0xD0C0A0).Box(-3, -0.5f, -23.2f, 3, 5.4f, 23.2f);
            b.In(SurfaceKind.Matt, 0x201C24).Box(-2.2f, 0, -23.3f, 2.2f, 4.6f, 23.3f);
            foreach (var x in (ReadOnlySpan<float>)[-1.5f, 1.5f])
                b.In(SurfaceKind.Neon, 0xFFD090).Box(x - 0.3f, 3.9f, -23.4f, x + 0.3f, 4.1f, 23.4f);
            b.In(SurfaceKind.Neon, 0x38A890).Box(-2.4f, 5.7f, -23.4f, 2.4f, 6.5f, 23.4f);
        }
    );

    public override void Build(Site site)
    {
        // Only X and Z follow the road; Y is replaced, so the rails stay level on any slope.
        Vector3 Track(float at, float across = 0, float up = 0) => site.Road.Point(at, OffsetAt(at) + across) with { Y = Height + up };

        for (var i = 0; From + i * Step <= To; i++)
        {
            // A for loop has one i for all passes, so the lambda below captures these copies and
            // keeps its own step even if it runs later.
            var (at, index) = (From + i * Step, i);
            var along = Vector3.Normalize(Track(at + 1) - Track(at - 1));
            var place = Matrix4x4.CreateRotationY(MathF.Atan2(along.X, along.Z)) * Matrix4x4.CreateTranslation(Track(at));
            site.Parts.Railway.Add(new Waypoint(at, Track(at), along));
            site.Parts.Solids.Add(new CollisionBox(12, 1, Step).At(place));
            // The last step is the one with no room for another: from 0 to 95, the far station
            // stands at 90. No span leaves the first step, but its station reaches 23 each way and
            // covers that gap of 10.
            if (i == 0 || at + Step > To)
                site.Put(Station, place);
            else
                site.Diorama.Shape(Track(at), DrawDistance.Far, i, b => Span(b, Track, at, index));
        }
    }

    private float OffsetAt(float at) => float.Lerp(Beside, -Beside, Ramp(at, Crossing - CrossingLength / 2, Crossing + CrossingLength / 2));

    private void Span(PropBuilder b, Func<float, float, float, Vector3> track, float at, int index)
    {
        var next = at + Step;
        b.In(SurfaceKind.Matt, 0x2C3834)
            .Mesh.Face(
                track(at, HalfWidth, -1.5f),
                track(next, HalfWidth, -1.5f),
                track(next, -HalfWidth, -1.5f),
                track(at, -HalfWidth, -1.5f)
            );
        foreach (var side in (ReadOnlySpan<float>)[-HalfWidth, HalfWidth])
        {
            // The ends are swapped on one side, so the two sheets are wound opposite ways and face
            // opposite ways.
            var (from, to) = side < 0 ? (at, next) : (next, at);
            b.In(SurfaceKind.Ribbed, Green)
                .Sheet(track(from, side, -1.5f), track(to, side, -1.5f), track(to, side, 0.4f), track(from, side, 0.4f), 10);
            b.In(SurfaceKind.Matt, Green);
            if (MathF.Abs(at - Crossing) < CrossingLength / 2)
            {
                b.Bar(track(at, side, 0), track(at + Step / 2, side, TrussHeight), 0.22f, 3);
                b.Bar(track(at + Step / 2, side, TrussHeight), track(next, side, 0), 0.22f, 3);
                // The last triangle has no next one to join: with Crossing at 500 and steps on the
                // tens, the truss starts at 400, and the step at 600 adds no top bar.
                if (next - Crossing < CrossingLength / 2)
                    b.Bar(track(at + Step / 2, side, TrussHeight), track(next + Step / 2, side, TrussHeight), 0.28f, 3);
            }
            // Legs stand only where their own side is more than 10 from the road's line. At an
            // offset of 8 the outer side, at 10.4, gets one and the inner, at 5.6, does not. They
            // end at a world height of -1.
            if (index % 2 == 0 && MathF.Abs(OffsetAt(at) + side) > 10)
                b.Bar(track(at, side, -Height - 1), track(at, side, -1.5f), 0.4f, 4);
            if (index % 2 == 0)
                b.In(SurfaceKind.Neon, 0xFFE0A0).Bar(track(at, side * 1.05f, -0.9f), track(at + 1.6f, side * 1.05f, -0.9f), 0.14f, 3);
        }
    }
}
