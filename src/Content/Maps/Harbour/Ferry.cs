namespace Slipline.Content.Maps;

/// <summary>A white night ferry with rows of lit cabins. Its bow points to +z, its water line is at height 0.</summary>
internal static class Ferry
{
    private const float Length = 116;
    private const float Width = 20;
    private const float Freeboard = 6.5f;
    private const float DeckHeight = 2.9f;
    private const int Decks = 5;
    private const uint White = 0xF0EEE8;
    private const uint Navy = 0x1C3C68;

    public static readonly Prop Ship = new(
        "ferry",
        DrawDistance.Landmark,
        static b =>
        {
            var top = Freeboard * 0.8f + Decks * DeckHeight;
            b.In(SurfaceKind.Matt, White).Hull(Length, Width, Freeboard, Color.Hex(White));
            // The boot topping lies on the hull like a second, lower one.
            b.Hull(Length + 0.3f, Width * 0.9f + 0.3f, 1.7f, Color.Hex(0xA83428));
            for (var deck = 0; deck < Decks; deck++)
                Cabins(b, deck);
            Funnel(b, top);
            Garland(b, top);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var place = b.Place;
                b.Place = Matrix4x4.CreateRotationY(side * MathF.PI / 2) * place;
                b.Written("Line", -9, 2.4f, 9, 6.2f, Width / 2 + 0.12f, isLit: true);
                b.Place = place;
            }
        }
    )
    {
        Lights =
        [
            .. from z in (float[])[-48, -24, 0, 24, 48]
            from x in (float[])[-13, 13]
            select new LampPost(new(x, 9, z), 24, Color: 0xFFC078, Halo: 0),
        ],
    };

    /// <summary>One deck of cabins, each shorter and narrower than the deck below it.</summary>
    private static void Cabins(PropBuilder b, int deck)
    {
        const float cabin = 3.2f;
        var (low, half) = (Freeboard * 0.8f + deck * DeckHeight, Width / 2 - 0.8f - deck * 0.35f);
        var (stern, bow) = (4 - Length / 2 + deck * 3.5f, Length / 2 - 24 - deck * 5);
        b.In(SurfaceKind.Matt, deck == 0 ? Navy : White).Block(-half, low, stern, half, low + DeckHeight, bow);
        b.In(SurfaceKind.Matt, 0xC8C8C4).Box(-half - 0.5f, low + DeckHeight - 0.2f, stern, half + 0.5f, low + DeckHeight, bow + 1);
        b.In(SurfaceKind.LitWindow, Color.White);
        // From afar, each pane stands for two.
        var step = b.IsFar ? 2 * cabin : cabin;
        for (var z = stern + 1; z + step < bow; z += step)
        {
            b.SidePane(half + 0.06f, z, low + 0.8f, z + step * 0.62f, low + 2.2f);
            b.SidePane(-half - 0.06f, z, low + 0.8f, z + step * 0.62f, low + 2.2f);
        }
        for (var x = -half + 1; x + 2 < half; x += cabin)
            b.Pane(x, low + 0.8f, x + 2.2f, low + 2.2f, bow + 0.06f);
    }

    private static void Funnel(PropBuilder b, float foot)
    {
        b.In(SurfaceKind.Matt, Navy).Frustum(foot, -3, 3, -34, -24, foot + 5, 0.5f, -34, -26);
        b.In(SurfaceKind.Matt, 0xE0A030).Frustum(foot + 5, -2.5f, 2.5f, -34, -26, foot + 7.5f, 0.3f, -34, -27);
        b.In(SurfaceKind.Matt, White).Bar(new(0, foot, 16), new(0, foot + 11, 15), 0.3f, 4, 0.15f);
    }

    /// <summary>Bulbs from the bow over the mast and the funnel to the stern.</summary>
    private static void Garland(PropBuilder b, float top)
    {
        if (b.IsShadow)
            return;
        var every = b.IsFar ? 8 : 4;
        b.In(SurfaceKind.Neon, 0xFFE0A0);
        ReadOnlySpan<Vector3> hooks = [new(0, 8, Length / 2), new(0, top + 11, 15), new(0, top + 8, -28), new(0, 7, 1 - Length / 2)];
        for (var i = 0; i + 1 < hooks.Length; i++)
        {
            var bulbs = (int)(Vector3.Distance(hooks[i], hooks[i + 1]) / every);
            for (var bulb = 0; bulb < bulbs; bulb++)
            {
                var at = Vector3.Lerp(hooks[i], hooks[i + 1], bulb / (float)bulbs);
                b.Bar(at, at + Vector3.UnitY * 0.45f, 0.24f, 3);
            }
        }
    }
}
