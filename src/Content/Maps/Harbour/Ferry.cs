/*
 * Builds the ferry as one landmark prop: the hull first, then five decks of cabins, the lifeboats,
 * the funnel with the mast, a string of bulbs and the name on both sides. The helpers all add to
 * the same builder and work out their positions from the constants for size, so most of the ship
 * follows when these change. The height of the top deck is worked out once and handed to Funnel
 * and Garland. With b.IsFar set, windows and bulbs are spaced wider and the railings are left out.
 */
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
            // Decks start at 0.8 of the freeboard, 5.2, and five of 2.9 end at 19.7. Cabins and
            // Lifeboats repeat the same base, so change it in all three.
            var top = Freeboard * 0.8f + Decks * DeckHeight;
            b.In(SurfaceKind.Matt, White).Hull(Length, Width, Freeboard, Color.Hex(White));
            // The boot topping lies on the hull like a second, lower one.
            b.Hull(Length + 0.3f, Width * 0.9f + 0.3f, 1.7f, Color.Hex(0xA83428));
            for (var deck = 0; deck < Decks; deck++)
                Cabins(b, deck);
            Lifeboats(b);
            Funnel(b, top);
            Garland(b, top);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                // Turns the builder a quarter to each side, so that the text, written as if facing
                // +z, ends up 0.12 outside the hull. The turn stands on the left of the product
                // and so applies before the ship's own place. The old place must be put back, or
                // the second side would be turned on top of the first.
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
        // Deck 0 starts at 5.2 with a half width of 9.2, and deck 4 at 16.8 with 7.8.
        var (low, half) = (Freeboard * 0.8f + deck * DeckHeight, Width / 2 - 0.8f - deck * 0.35f);
        // The bow end draws back faster than the stern, by 5 a deck against 3.5: deck 0 runs from
        // -54 to 34, deck 4 from -40 to 14.
        var (stern, bow) = (4 - Length / 2 + deck * 3.5f, Length / 2 - 24 - deck * 5);
        Walls(b.In(SurfaceKind.Matt, Color.White), Color.Hex(deck == 0 ? Navy : White), half, low, stern, bow);
        var (floor, edge) = (low + DeckHeight, half + 0.9f);
        b.In(SurfaceKind.Matt, 0xFFFFFF).Box(-edge, floor - 0.25f, stern, edge, floor, bow + 1);
        if (!b.IsFar)
        {
            b.In(SurfaceKind.Matt, 0x4C6480);
            foreach (var x in (ReadOnlySpan<float>)[-edge, edge])
                b.Bar(new(x, floor + 1, stern), new(x, floor + 1, bow + 1), 0.07f, 3);
        }
        b.In(SurfaceKind.LitWindow, Color.White);
        // From afar, each pane stands for two.
        var step = b.IsFar ? 2 * cabin : cabin;
        // Stops while a whole step still fits before the bow. Deck 0 gets 27 panes a side from
        // near and 13 from afar, where each pane grows with the step.
        for (var z = stern + 1; z + step < bow; z += step)
        {
            // The 0.06 keeps the panes in front of the wall, as two faces in one plane would
            // flicker.
            b.SidePane(half + 0.06f, z, low + 0.8f, z + step * 0.62f, low + 2.2f);
            b.SidePane(-half - 0.06f, z, low + 0.8f, z + step * 0.62f, low + 2.2f);
        }
        for (var x = -half + 1; x + 2 < half; x += cabin)
            b.Pane(x, low + 0.8f, x + 2.2f, low + 2.2f, bow + 0.06f);
    }

    /// <summary>The walls of a deck. They are darker towards the top, where the deck above shades them.</summary>
    private static void Walls(PropBuilder b, Color color, float half, float low, float stern, float bow)
    {
        ReadOnlySpan<Vector2> corners = [new(-half, bow), new(half, bow), new(half, stern), new(-half, stern)];
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
            // On the long sides both corners have the same x, so the sum points away from the
            // middle. On the bow and stern walls it is zero, and those get a direction along z
            // instead.
            var outwards = new Vector3(from.X + to.X, 0, 0);
            if (i % 2 == 0)
                outwards = i == 0 ? Vector3.UnitZ : -Vector3.UnitZ;
            // Sets the mesh's colour just before adding the point, so the top and bottom of a wall
            // can differ. Corners are not shared between walls, since each wall needs its own
            // direction.
            uint Corner(Vector2 at, bool isTop)
            {
                b.Mesh.Color = isTop ? color * 0.5f : color;
                return b.Mesh.Point(new(at.X, isTop ? low + DeckHeight : low, at.Y), outwards);
            }
            b.Mesh.Quad(Corner(from, false), Corner(to, false), Corner(to, true), Corner(from, true));
        }
    }

    /// <summary>Orange boats that hang beside the second deck.</summary>
    private static void Lifeboats(PropBuilder b)
    {
        var (orange, height) = (Color.Hex(0xF07020), Freeboard * 0.8f + 1.5f * DeckHeight);
        // Five boats a side, at z -36, -22, -8, 6 and 20, at height 9.55, halfway up the second
        // deck.
        foreach (var x in (ReadOnlySpan<float>)[-Width / 2 - 0.6f, Width / 2 + 0.6f])
            for (var z = -36; z <= 20; z += 14)
                b.In(SurfaceKind.Matt, orange).Lump(new(x, height, z), new(1.3f, 1.25f, 4.4f), 6, orange * 0.7f, orange);
    }

    private static void Funnel(PropBuilder b, float foot)
    {
        // The top of this part, 2.5 to each side and from z -34 to -26, is the foot of the next
        // one, so change both together.
        b.In(SurfaceKind.Matt, Navy).Frustum(foot, -3, 3, -34, -24, foot + 5, 0.5f, -34, -26);
        b.In(SurfaceKind.Matt, 0xE0A030).Frustum(foot + 5, -2.5f, 2.5f, -34, -26, foot + 7.5f, 0.3f, -34, -27);
        // The line's mark: a white diamond on each side, which lean in with the funnel.
        b.In(SurfaceKind.Matt, White);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // The funnel's side leans in by 0.5 over a height of 5, hence 0.1 for each unit up,
            // and 3.08 keeps the mark 0.08 in front of it. Multiplying z by side mirrors the
            // corners, so that both marks face outwards.
            Vector3 At(float up, float z) => new(side * (3.08f - 0.1f * up), foot + up, -29.5f + side * z);
            b.Mesh.Face(At(0.6f, 0), At(2.5f, -2.2f), At(4.4f, 0), At(2.5f, 2.2f));
        }
        b.In(SurfaceKind.Matt, White).Bar(new(0, foot, 16), new(0, foot + 11, 15), 0.3f, 4, 0.15f);
    }

    /// <summary>Bulbs from the bow over the mast and the funnel to the stern.</summary>
    private static void Garland(PropBuilder b, float top)
    {
        if (b.IsShadow)
            return;
        var every = b.IsFar ? 8 : 4;
        b.In(SurfaceKind.Neon, 0xFFE0A0);
        // The second hook is the tip of the mast that Funnel draws, at 11 above the top deck and z
        // 15.
        ReadOnlySpan<Vector3> hooks = [new(0, 8, Length / 2), new(0, top + 11, 15), new(0, top + 8, -28), new(0, 7, 1 - Length / 2)];
        for (var i = 0; i + 1 < hooks.Length; i++)
        {
            // Rounds down: the first span is about 48.6 long, which gives 12 bulbs from near and 6
            // from afar.
            var bulbs = (int)(Vector3.Distance(hooks[i], hooks[i + 1]) / every);
            for (var bulb = 0; bulb < bulbs; bulb++)
            {
                // The fraction stays below 1, so the hook between two spans gets its bulb only
                // from the span that starts there.
                var at = Vector3.Lerp(hooks[i], hooks[i + 1], bulb / (float)bulbs);
                b.Bar(at, at + Vector3.UnitY * 0.45f, 0.24f, 3);
            }
        }
    }
}
