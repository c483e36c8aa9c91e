namespace Slipline.Content.Maps;

/// <summary>Freight containers. Their long sides run along x.</summary>
internal static class Containers
{
    public const float Length = 12.2f;
    public const float Width = 2.44f;
    public const float Height = 2.6f;

    private const uint AmberLight = 0xF0A050;
    private const uint ColdLight = 0x98B8E8;

    /// <summary>Stacks of random height, side by side and end to end.</summary>
    public static Prop Block(int along, int across, int lowest, int highest) =>
        new(
            "containers",
            DrawDistance.Far,
            b =>
            {
                var stacks = new (int High, int Row)[along + 2, across + 2];
                for (var i = 1; i <= along; i++)
                for (var j = 1; j <= across; j++)
                    stacks[i, j] = ((int)b.Between(lowest, highest + 0.99f), (int)b.Between(0, ContainerPainter.Rows));

                // Only the sides that no neighbour hides.
                for (var i = 1; i <= along; i++)
                for (var j = 1; j <= across; j++)
                {
                    var corner = new Vector3((i - 1 - along / 2f) * Length, 0, (j - 1 - across / 2f) * Width);
                    Stack(
                        b,
                        corner,
                        stacks[i, j].High,
                        stacks[i, j].Row,
                        [stacks[i, j - 1].High, stacks[i + 1, j].High, stacks[i, j + 1].High, stacks[i - 1, j].High]
                    );
                }
            }
        )
        {
            Solids = [new(along * Length, lowest * Height, across * Width)],
            // The light that the masts of the yard throw into the alleys, warm and cold in turn.
            Lights =
            [
                .. from end in (int[])[-1, 1]
                select new LampPost(
                    new(end * along * Length / 3, 4, end * (across * Width / 2 + 3)),
                    17,
                    Color: (across + end) % 4 < 2 ? AmberLight : ColdLight,
                    Halo: 0
                ),
            ],
        };

    /// <param name="row">The lowest container's row in the texture.</param>
    /// <param name="hidden">Number of containers by which each side is hidden, anticlockwise from the side at -z.</param>
    public static void Stack(PropBuilder b, Vector3 corner, int high, int row, ReadOnlySpan<int> hidden)
    {
        var m = b.In(SurfaceKind.Containers, Color.White).Mesh;
        ReadOnlySpan<Vector3> feet =
        [
            corner,
            corner + new Vector3(Length, 0, 0),
            corner + new Vector3(Length, 0, Width),
            corner + new Vector3(0, 0, Width),
        ];
        uint P(Vector3 foot, float level, Vector3 normal, float u) =>
            m.Point(foot + Vector3.UnitY * (level * Height), normal, new(u, (row + level) / ContainerPainter.Rows));
        for (var side = 0; side < 4; side++)
        {
            if (hidden[side] >= high)
                continue;
            var (from, to, low) = (feet[(side + 1) % 4], feet[side], hidden[side]);
            var (normal, (u0, u1)) = (
                Vector3.Cross(to - from, Vector3.UnitY),
                side % 2 == 0 ? (0, ContainerPainter.Side) : (ContainerPainter.Side, 1f)
            );
            m.Quad(P(from, low, normal, u0), P(to, low, normal, u1), P(to, high, normal, u1), P(from, high, normal, u0));
        }
        // The top is not seen from afar.
        if (b.IsFar && !b.IsShadow)
            return;
        uint Top(Vector3 foot) => P(foot + Vector3.UnitY * (0.02f * Height), high - 0.02f, Vector3.UnitY, 0.3f);
        m.Quad(Top(feet[3]), Top(feet[2]), Top(feet[1]), Top(feet[0]));
    }

    /// <summary>A flat railway wagon with a container on it.</summary>
    public static readonly Prop Wagon = new(
        "wagon",
        DrawDistance.Far,
        static b =>
        {
            Stack(b, new(-Length / 2, 1.2f, -Width / 2), 1, (int)b.Between(0, ContainerPainter.Rows), [0, 0, 0, 0]);
            b.In(SurfaceKind.Matt, 0x4A3028).Box(-6.6f, 0.9f, -1.3f, 6.6f, 1.2f, 1.3f);
            b.In(SurfaceKind.Matt, 0x26282C);
            foreach (var x in (ReadOnlySpan<float>)[-4.6f, 4.6f])
                b.Block(x - 1.5f, 0.05f, -0.8f, x + 1.5f, 0.9f, 0.8f, top: false);
        }
    )
    {
        Solids = [new(13.2f, 3.8f, 2.6f)],
    };

    /// <summary>A lorry's trailer parked on its legs, with a container on it.</summary>
    public static readonly Prop Trailer = new(
        "trailer",
        DrawDistance.Midway,
        static b =>
        {
            var row = (int)b.Between(0, ContainerPainter.Rows);
            if (b.IsFar)
                b.In(SurfaceKind.Matt, ContainerPainter.PaintOf(row))
                    .Block(-Length / 2, 1.25f, -Width / 2, Length / 2, 1.25f + Height, Width / 2, top: b.IsShadow);
            else
                Stack(b, new(-Length / 2, 1.25f, -Width / 2), 1, row, [0, 0, 0, 0]);
            b.In(SurfaceKind.Matt, 0x26282C).Box(-Length / 2, 1, -1.1f, Length / 2, 1.25f, 1.1f);
            b.Block(3.4f, 0, -0.8f, 3.6f, 1, 0.8f, top: false);
            if (b.IsFar)
                b.Block(-5.2f, 0, -1.2f, -1.8f, 1, 1.2f, top: false);
            else
                for (var x = -4.7f; x < -2; x += 1.2f)
                    b.Axle(new(x, 0.5f, -1.2f), new(x, 0.5f, 1.2f), 0.5f);
        }
    )
    {
        Solids = [new(Length, 3.8f, Width)],
    };
}
