namespace Slipline.Content.Maps;

/// <summary>A stone front at a tunnel's end: a deep mouth in an arch of hewn blocks, between pilasters with lamps and wing walls.</summary>
/// <param name="mouth">The right half of the opening, from the foot to the crown, in metres from the road's line and above it.</param>
internal sealed class TunnelPortal((float X, float Y)[] mouth, string name)
{
    /// <summary>Metres by which the front stands before the tunnel's end.</summary>
    private const float Depth = 2.6f;

    /// <summary>Metres by which the arch stands before the front.</summary>
    private const float Proud = 0.45f;

    private const float ArchWidth = 1.15f;
    private const float BlockLength = 1.25f;
    private const float LampHeight = 4.6f;

    private static readonly Color Wall = Color.Hex(0x9C8A72);
    private static readonly Color Hewn = Color.Hex(0xCDBB9C);
    private static readonly Color Lining = Color.Hex(0x665642);

    /// <summary>The front's right edge from the ground to the top. It hides the hill's cut.</summary>
    private static readonly Vector2[] Outline = [new(17, -0.4f), new(17, 6.6f), new(13, 10.6f), new(6, 11.6f), new(0, 11.6f)];

    /// <summary>The directions in which the arch grows from the corners of the mouth.</summary>
    private static readonly Vector2[] Outward = [new(1, 0), new(1, 0.3f), new(0.6f, 0.85f), new(0.2f, 1), new(0, 1)];

    public void Build(Site site, float at, float turn)
    {
        var place = site.Road.Place(at, 0, turn: turn);
        site.Diorama.Shape(
            place.Translation,
            DrawDistance.Far,
            (int)at,
            b =>
            {
                b.Place = place;
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                {
                    Front(b, side);
                    Arch(b, side);
                    Pilaster(b, side);
                }
                b.In(SurfaceKind.Plaster, Hewn).Box(-0.75f, 6.9f, Depth, 0.75f, 8.6f, Depth + Proud + 0.25f);
                if (b.IsShadow)
                    return;
                b.In(SurfaceKind.Matt, Hewn * 0.8f).Box(-3.6f, 8.85f, Depth, 3.6f, 10.65f, Depth + 0.15f);
                b.Written(name, -3.4f, 8.95f, 3.4f, 10.55f, Depth + 0.17f, isLit: true);
            }
        );
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            site.Lamps.Add(new LampPost(Vector3.Transform(new(side * PilasterMiddle, LampHeight, Depth + 1.06f), place), 13));
    }

    private float PilasterMiddle => mouth[0].X + ArchWidth + 1.2f;

    /// <summary>The wall around the mouth, the way through it, its coping, and the wing wall that holds the slope.</summary>
    private void Front(PropBuilder b, int side)
    {
        Vector3 P(Vector2 at, float z) => new(side * at.X, at.Y, z);
        for (var i = 0; i + 1 < mouth.Length; i++)
        {
            var (inner, nextInner) = (new Vector2(mouth[i].X, mouth[i].Y), new Vector2(mouth[i + 1].X, mouth[i + 1].Y));
            var (outer, nextOuter) = (Outline[i], Outline[i + 1]);
            b.In(SurfaceKind.Stone, Wall);
            Face(b, side, P(inner, Depth), P(outer, Depth), P(nextOuter, Depth), P(nextInner, Depth));
            // Lit like the tunnel's ribs: a dark lining would fill half the picture as the camera drives in.
            b.In(SurfaceKind.Neon, Lining * (1 - 0.16f * i));
            Face(b, side, P(inner, 0), P(inner, Depth + Proud), P(nextInner, Depth + Proud), P(nextInner, 0));
            b.In(SurfaceKind.Plaster, Hewn);
            Face(b, side, P(outer, Depth + 0.5f), P(outer, -4), P(nextOuter, -4), P(nextOuter, Depth + 0.5f));
            var lip = i == 0 ? new Vector2(-0.6f, 0) : new(0, -0.6f);
            Face(
                b,
                side,
                P(outer + lip, Depth + 0.5f),
                P(outer, Depth + 0.5f),
                P(nextOuter, Depth + 0.5f),
                P(nextOuter + lip, Depth + 0.5f)
            );
        }
        var (near, far) = (new Vector3(side * 17, 0, Depth), new Vector3(side * 20, 0, Depth + 7));
        b.In(SurfaceKind.Stone, Wall);
        Face(b, side, near + Up(-2), far + Up(-2), far + Up(1.8f), near + Up(5));
        b.In(SurfaceKind.Plaster, Hewn);
        var back = new Vector3(side * 0.7f, 0, 0);
        Face(b, side, near + Up(5), far + Up(1.8f), far + back + Up(1.8f), near + back + Up(5));

        static Vector3 Up(float height) => Vector3.UnitY * height;
    }

    /// <summary>Blocks of unequal shade around the mouth.</summary>
    private void Arch(PropBuilder b, int side)
    {
        for (var i = 0; i + 1 < mouth.Length; i++)
        {
            var (from, to) = (new Vector2(mouth[i].X, mouth[i].Y), new Vector2(mouth[i + 1].X, mouth[i + 1].Y));
            var blocks = b.IsFar ? 1 : (int)MathF.Round(Vector2.Distance(from, to) / BlockLength);
            for (var block = 0; block < blocks; block++)
            {
                var (low, high) = (block / (float)blocks, (block + 1) / (float)blocks);
                Vector3 P(float along, float outward, float z)
                {
                    var at = Vector2.Lerp(from, to, along) + Vector2.Lerp(Outward[i], Outward[i + 1], along) * outward;
                    return new(side * at.X, at.Y, z);
                }
                var width = ArchWidth * (block % 2 == 0 ? 1 : 0.82f);
                const float z = Depth + Proud;
                b.In(SurfaceKind.Plaster, Hewn * (b.IsFar ? 0.94f : 0.84f + 0.2f * PositionRandom.Roll(i, block, 5)));
                Face(b, side, P(low, 0, z), P(low, width, z), P(high, width, z), P(high, 0, z));
                if (!b.IsFar)
                    Face(b, side, P(low, width, z), P(low, width, Depth), P(high, width, Depth), P(high, width, z));
            }
        }
    }

    private void Pilaster(PropBuilder b, int side)
    {
        var x = side * PilasterMiddle;
        b.In(SurfaceKind.Stone, Hewn).Block(x - 0.8f, -0.5f, Depth, x + 0.8f, 10, Depth + 0.5f);
        b.In(SurfaceKind.Plaster, Hewn).Block(x - 1, -0.5f, Depth, x + 1, 1.1f, Depth + 0.75f);
        b.Box(x - 1, 9.6f, Depth, x + 1, 10.3f, Depth + 0.8f);
        b.In(SurfaceKind.AlwaysLit, 0xFFE3B0).Box(x - 0.2f, LampHeight - 0.2f, Depth + 0.86f, x + 0.2f, LampHeight + 0.4f, Depth + 1.26f);
        if (b.IsFar)
            return;
        b.In(SurfaceKind.Matt, 0x26282A).Box(x - 0.08f, LampHeight + 0.5f, Depth + 0.5f, x + 0.08f, LampHeight + 0.62f, Depth + 1.1f);
        b.Box(x - 0.26f, LampHeight + 0.4f, Depth + 0.8f, x + 0.26f, LampHeight + 0.5f, Depth + 1.32f);
    }

    /// <summary>A face of the right half, anticlockwise from the front, or the same mirrored.</summary>
    private static void Face(PropBuilder b, int side, Vector3 p, Vector3 q, Vector3 r, Vector3 s)
    {
        const float mapSize = 4;
        var normal = Vector3.Cross(q - p, r - p) * side;
        uint Corner(Vector3 at) => b.Mesh.Point(at, normal, new Vector2(at.X + at.Z, at.Y) / mapSize);
        if (side > 0)
            b.Mesh.Quad(Corner(p), Corner(q), Corner(r), Corner(s));
        else
            b.Mesh.Quad(Corner(s), Corner(r), Corner(q), Corner(p));
    }
}
