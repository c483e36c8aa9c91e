/*
 * Defines the props of a roadside stop as static fields, each holding a callback that draws it
 * through a PropBuilder. The diner, shop and motel all come from House, which draws the shell and
 * windows and lets Shopfront or Gallery add what stands before the wall; Pumps calls Island for
 * each of its kerbs. The builder carries state: a material set by In holds for the shapes after
 * it, and Place moves what is drawn next, so the order of calls matters. Where IsFar is set,
 * several callbacks leave out small parts.
 */
namespace Slipline.Content.Maps;

/// <summary>The buildings of the truck stop, each with its front towards +z.</summary>
internal static class TruckStop
{
    private const uint Red = 0xC03A2B;
    private const uint Cream = 0xECE0C8;
    private const uint Steel = 0x70747A;

    // Along the front of a house, from its corner. Metres.
    private const float FirstWindow = 1;
    private const float WindowWidth = 2.2f;
    /// <summary>
    /// The 1.2 m left between two windows holds one of Gallery's doors: 0.15 of wall, 0.9 of door,
    /// 0.15 of wall. Change the window sizes and the doors together.
    /// </summary>
    private const float WindowStep = 3.4f;

    /// <summary>A lit roof over three islands with pumps, with its name on three sides.</summary>
    public static readonly Prop Pumps = new(
        "fuel pumps",
        DrawDistance.Far,
        static b =>
        {
            const float half = 17;
            const float deep = 7;
            const float ceiling = 5.3f;
            const float top = 6.9f;
            b.In(SurfaceKind.Matt, Cream).Box(-half, ceiling, -deep, half, top, deep);
            b.In(SurfaceKind.Matt, Red).Box(-half - 0.1f, top - 0.5f, -deep - 0.1f, half + 0.1f, top + 0.12f, deep + 0.1f);
            // Hangs 0.06 below the cream box and 0.3 inside its edges, so the two undersides don't
            // share a plane.
            b.In(SurfaceKind.Neon, 0xA89678).Box(0.3f - half, ceiling - 0.06f, 0.3f - deep, half - 0.3f, ceiling, deep - 0.3f);
            // The loop gives x = -12.8, -6.4, 0, 6.4 and 12.8, in two rows: ten lamps. The two
            // entries in Lights sit inside two of them, diagonally opposite, so they have to
            // follow any change of spacing.
            b.In(SurfaceKind.Neon, 0xFFF4DC);
            for (var x = -12.8f; x < half; x += 6.4f)
                foreach (var z in (ReadOnlySpan<float>)[-3.6f, 3.6f])
                    b.Box(x - 1.3f, ceiling - 0.14f, z - 0.55f, x + 1.3f, ceiling - 0.05f, z + 0.55f);
            // The traffic sees an end first.
            var place = b.Place;
            // After a quarter turn the wall ahead is a short end, which lies `half` from the
            // middle instead of `deep`.
            foreach (var (turn, wall) in (ReadOnlySpan<(float, float)>)[(0, deep), (90, half), (-90, half)])
            {
                // Starts from the saved place each time, or the turns would add up. The turn is
                // the left factor, so it happens about the prop's own axis before the prop is
                // placed.
                b.Place = Matrix4x4.CreateRotationY(turn * Angles.ToRadians) * place;
                b.Written("Fuel", -3.4f, ceiling + 0.05f, 3.4f, top + 0.2f, wall + 0.16f, isLit: true);
            }
            // The islands are laid out along the unturned x axis, so the last sign's turn has to
            // be undone first.
            b.Place = place;
            foreach (var x in (ReadOnlySpan<float>)[-11, 0, 11])
                Island(b, x, ceiling);
        }
    )
    {
        Lights = [new(new(-6.4f, 5.2f, 3.6f), 24, Color: 0xF0E4C8), new(new(6.4f, 5.2f, -3.6f), 24, Color: 0xF0E4C8)],
    };

    /// <summary>The prices of two fuels under the station's name, on a mast beside the road.</summary>
    public static readonly Prop Prices = new(
        "fuel prices",
        DrawDistance.Far,
        static b =>
        {
            b.In(SurfaceKind.Matt, Steel).Block(-1.9f, -1, -0.2f, 1.9f, 9, 0.2f);
            b.In(SurfaceKind.Matt, Red).Box(-2.1f, 9, -0.3f, 2.1f, 9.3f, 0.3f);
            // Depths rise in small steps, mast 0.2, panel 0.22, name 0.24, digits 0.26, so that
            // each layer shows in front of the one behind.
            b.In(SurfaceKind.Matt, 0x1C1E22).Pane(-1.7f, 3, 1.7f, 7.6f, 0.22f);
            b.Written("Fuel", -1.9f, 7.8f, 1.9f, 8.9f, 0.24f, isLit: true);
            b.In(SurfaceKind.Neon, 0xFFC040);
            for (var row = 0; row < 2; row++)
            {
                ReadOnlySpan<int> price = row == 0 ? [1, 4, 9] : [1, 6, 2];
                // Digits run from +x to -x, at 1.12, 0 and -1.12; the rows stand at heights 6.4
                // and 4.3.
                for (var i = 0; i < price.Length; i++)
                    b.Digit(price[i], new(1.12f * (1 - i), 6.4f - 2.1f * row, 0.26f), 1.25f);
            }
        }
    );

    /// <summary>
    /// The numbers are half the width and the height. A height of 4.6 leaves room for one row of
    /// windows in House, the motel's 6.6 for two.
    /// </summary>
    public static readonly Prop Diner = House("Diner", 13, 4.6f, 0xD8D8D4, 0xFF5878, Shopfront);
    public static readonly Prop Shop = House("Shop", 9, 4.6f, 0xD8C8A8, 0xFFD070, Shopfront);
    public static readonly Prop Motel = House("Motel", 26, 6.6f, 0xE0B488, 0x48E0D8, Gallery);

    public static readonly Prop WaterTower = new(
        "water tower",
        DrawDistance.Landmark,
        static b =>
        {
            b.In(SurfaceKind.Matt, Steel);
            for (var i = 0; i < 4; i++)
            {
                // Leg(4) is a full turn and falls on Leg(0) again, so the last leg is braced to
                // the first without a special case.
                var (leg, next) = (Leg(i), Leg(i + 1));
                b.Bar(leg * 5.5f - Vector3.UnitY, leg * 4 + Vector3.UnitY * 20, 0.25f, 3);
                // The brace runs from the foot of one leg to the next leg at half height and back
                // to the top of the first. 4.75 is halfway between the radii 5.5 and 4, so it has
                // to change with them.
                b.Bar(leg * 5.5f, next * 4.75f + Vector3.UnitY * 10, 0.1f, 3);
                b.Bar(next * 4.75f + Vector3.UnitY * 10, leg * 4 + Vector3.UnitY * 20, 0.1f, 3);
            }
            b.In(SurfaceKind.Matt, Cream).Drum(new(0, 20, 0), new(0, 27, 0), 5, 12);
            b.In(SurfaceKind.Matt, Red).Bar(new(0, 27, 0), new(0, 30, 0), 5.4f, 12, 0);

            static Vector3 Leg(int i) => new(MathF.Sin(i * MathF.PI / 2), 0, MathF.Cos(i * MathF.PI / 2));
        }
    );

    /// <summary>A trailer that waits for its lorry, with its rear towards the front.</summary>
    public static readonly Prop Trailer = new(
        "parked trailer",
        DrawDistance.Midway,
        static b =>
        {
            const float half = 1.25f;
            const float floor = 1.15f;
            const float roof = 3.95f;
            const float end = 5.6f;
            // Wall and stripe are picked as a pair, so only the listed combinations occur.
            var (wall, stripe) = b.Pick<(uint, uint)>([(0xE8E4DC, Red), (0xD8DCE0, 0x2C5C9C), (0xE0B040, 0x5C3C24), (0xE8E4DC, 0x2C7858)]);
            b.In(SurfaceKind.Ribbed, wall).Walls(-half, floor, -end, half, roof, end, 3);
            b.In(SurfaceKind.Matt, wall)
                .Mesh.Face(new(-half, roof, end), new(half, roof, end), new(half, roof, -end), new(-half, roof, -end));
            b.In(SurfaceKind.Matt, stripe);
            b.SidePane(half + 0.02f, -end, 1.9f, end, 2.5f);
            b.SidePane(-half - 0.02f, -end, 1.9f, end, 2.5f);
            b.In(SurfaceKind.Matt, 0x2C2E32).Box(-1, 0.85f, -end + 0.2f, 1, floor, end - 0.1f);
            b.Box(-half, 0.45f, end - 0.12f, half, 0.6f, end);
            // The axle's height equals the wheel's radius, so the wheels touch y = 0. They reach
            // up to 1.04 and span z 1.58 to 3.92, just within the mudguard below, which starts at
            // 1.07 and covers 1.4 to 4.1.
            foreach (var z in (ReadOnlySpan<float>)[2.1f, 3.4f])
                b.Axle(new(-half, 0.52f, z), new(half, 0.52f, z), 0.52f);
            // What has to show from afar must be drawn before this return.
            if (b.IsFar)
                return;
            // Mudguards, legs, doors with their bars, and lamps.
            b.In(SurfaceKind.Matt, 0x2C2E32).Box(-half, 1.07f, 1.4f, half, 1.14f, 4.1f);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                // `side` mirrors each part about the middle. The leg's open top ends inside the
                // dark chassis box, which hides it.
                b.In(SurfaceKind.Matt, Steel).Block(side * 0.8f - 0.07f, -0.1f, -3.6f, side * 0.8f + 0.07f, floor, -3.45f, top: false);
                foreach (var x in (ReadOnlySpan<float>)[0.35f, 0.85f])
                    b.In(SurfaceKind.Matt, Steel).Pane(side * x - 0.025f, floor, side * x + 0.025f, roof, end + 0.03f);
                b.In(SurfaceKind.Matt, 0xB02018).Pane(side * 1.05f - 0.14f, 0.66f, side * 1.05f + 0.14f, 0.8f, end + 0.02f);
            }
            b.In(SurfaceKind.Matt, 0x48443E).Pane(-0.02f, floor, 0.02f, roof, end + 0.03f);
        }
    );

    /// <summary>Three boards high on two masts, to be seen from far across the flats.</summary>
    public static readonly Prop Totem = new(
        "truck stop sign",
        DrawDistance.Landmark,
        static b =>
        {
            b.In(SurfaceKind.Matt, Steel).Bar(new(-3.5f, -1, -0.5f), new(-3.5f, 22, -0.5f), 0.35f);
            b.Bar(new(3.5f, -1, -0.5f), new(3.5f, 22, -0.5f), 0.35f);
            foreach (
                var (sign, half, y) in (ReadOnlySpan<(string, float, float)>)
                    [("Truck", 8.5f, 19), ("Diner", 5.5f, 15), ("Motel", 5.5f, 11.2f)]
            )
            {
                // A board is four times as wide as high, since its height is half / 2. With the
                // 0.25 border, Truck covers 18.75 to 23.5, Diner 14.75 to 18 and Motel 10.95 to
                // 14.2, so a wider board also needs a higher neighbour.
                b.In(SurfaceKind.Neon, 0xFFD070).Box(-half - 0.25f, y - 0.25f, -0.2f, half + 0.25f, y + half / 2 + 0.25f, 0.1f);
                b.Written(sign, -half, y, half, y + half / 2, 0.4f, isLit: true);
            }
        }
    );

    /// <summary>A kerb with two pumps and a column that holds the roof.</summary>
    private static void Island(PropBuilder b, float x, float ceiling)
    {
        const float floor = 0.48f;
        const float pump = 2.2f;
        b.In(SurfaceKind.Matt, 0x9C968A).Block(x - 3.2f, -1, -0.8f, x + 3.2f, floor, 0.8f);
        // Needs no top, because it ends at the underside of the roof; `ceiling` has to be the
        // caller's roof height.
        b.In(SurfaceKind.Matt, Cream).Block(x - 0.24f, floor, -0.24f, x + 0.24f, ceiling, 0.24f, top: false);
        foreach (var side in (ReadOnlySpan<float>)[-1.7f, 1.7f])
        {
            b.In(SurfaceKind.Matt, 0xE4E0D8).Block(x + side - 0.5f, floor, -0.34f, x + side + 0.5f, pump, 0.34f);
            b.In(SurfaceKind.Matt, Red).Box(x + side - 0.54f, pump - 0.1f, -0.38f, x + side + 0.54f, pump + 0.3f, 0.38f);
            // From afar only the housing and its red cap remain; `continue` still lets the second
            // pump be drawn.
            if (b.IsFar)
                continue;
            // Goes right through the housing and stands out 0.02 on both sides, and the neon
            // another 0.01, so one box each serves both faces.
            b.In(SurfaceKind.Matt, 0x24282E).Box(x + side - 0.36f, 1.35f, -0.36f, x + side + 0.36f, 1.85f, 0.36f);
            b.In(SurfaceKind.Neon, 0x90E0C0).Box(x + side - 0.26f, 1.55f, -0.37f, x + side + 0.26f, 1.75f, 0.37f);
            // The hose hangs beside the pump.
            b.In(SurfaceKind.Matt, 0x1C1E20).Bar(new(x + side + 0.56f, 2, 0.1f), new(x + side + 0.72f, 0.9f, 0.1f), 0.045f, 3);
            // Starts where the first bar ends, at height 0.9, and rises again, which makes the
            // hose a loop.
            b.Bar(new(x + side + 0.72f, 0.9f, 0.1f), new(x + side + 0.56f, 1.4f, 0.25f), 0.045f, 3);
        }
        if (b.IsFar)
            return;
        foreach (var end in (ReadOnlySpan<float>)[-2.9f, 2.9f])
            b.In(SurfaceKind.Matt, 0xE8B030).Bar(new(x + end, floor, 0), new(x + end, 1.4f, 0), 0.12f, 6);
    }

    /// <summary>Glass from wall to wall, under a striped awning.</summary>
    private static void Shopfront(PropBuilder b, float half, float height)
    {
        const float pane = 2.7f;
        const float stripe = 1.1f;
        b.In(SurfaceKind.LitWindow, 0xFFFFFF);
        // Only whole panes are placed: eight for a half width of 13, five for 9. They stand at
        // 5.1, in front of the windows that House adds at 5.06.
        for (var x = 0.6f - half; x + pane < half; x += pane + 0.25f)
            b.Pane(x, 0.7f, x + pane, 3.2f, 5.1f);
        // From afar a single step covers the full width, so the awning becomes one red face.
        var step = b.IsFar ? 2 * half : stripe;
        // The 0.1 margin keeps rounding from adding a sliver at the end.
        for (var (x, i) = (-half, 0); x < half - 0.1f; x += step, i++)
        {
            // Cuts the last stripe at the corner: with a half width of 13, the 24th runs from 12.3
            // to 13 and is 0.7 wide.
            var end = MathF.Min(x + step, half);
            b.In(SurfaceKind.Matt, i % 2 == 0 ? Red : Cream)
                .Mesh.Face(
                    new(x, height - 1.1f, 6.7f),
                    new(end, height - 1.1f, 6.7f),
                    new(end, height - 0.5f, 5.05f),
                    new(x, height - 0.5f, 5.05f)
                );
        }
    }

    /// <summary>The walkway along the upper rooms of a motel, on posts that also hold the roof, and the doors of all rooms.</summary>
    private static void Gallery(PropBuilder b, float half, float height)
    {
        const float floor = 3.2f;
        const float edge = 6.4f;
        const float rail = 0.95f;
        b.In(SurfaceKind.Matt, Cream).Box(-half, floor - 0.25f, 5, half, floor, edge);
        b.In(SurfaceKind.Matt, Red).Box(-half, floor + rail - 0.08f, edge - 0.08f, half, floor + rail, edge);
        b.Box(-half, floor + rail / 2 - 0.04f, edge - 0.05f, half, floor + rail / 2, edge);
        b.In(SurfaceKind.Matt, Cream);
        // Eight equal steps between the corner posts give nine posts. The last belongs at half -
        // 0.1, so comparing with `half` leaves room for rounding.
        for (var x = 0.1f - half; x <= half; x += (half - 0.1f) / 4)
            b.Block(x - 0.1f, -1, edge - 0.2f, x + 0.1f, height, edge, top: false);
        if (b.IsFar)
            return;
        b.In(SurfaceKind.Matt, 0x2C7C78);
        // The doors start 0.15 past a window and repeat at House's step. For a half width of 26,
        // the first window ends at -22.8, the door fills -22.65 to -21.75, and the next window
        // starts at -21.6.
        foreach (var sill in (ReadOnlySpan<float>)[0, floor])
            for (var x = FirstWindow - half + WindowWidth + 0.15f; x + 0.9f < half; x += WindowStep)
                b.Pane(x, sill, x + 0.9f, sill + 2.1f, 5.06f);
    }

    /// <param name="front">Adds what stands before the wall, from half the width and the height of the house.</param>
    private static Prop House(
        string sign,
        float half,
        float height,
        uint wall,
        uint neon,
        Action<PropBuilder, float, float>? front = null
    ) =>
        new(
            sign,
            DrawDistance.Far,
            b =>
            {
                b.In(SurfaceKind.Plaster, wall).Block(-half, -1, -5, half, height, 5);
                b.In(SurfaceKind.Matt, Red).Box(-half - 0.8f, height, -5.8f, half + 0.8f, height + 0.7f, 6.5f);
                // Stands out 0.1 beyond the roof slab but is lower than it, so it shows as a
                // glowing band on all four sides.
                b.In(SurfaceKind.Neon, neon).Box(-half - 0.9f, height + 0.2f, -5.9f, half + 0.9f, height + 0.45f, 6.6f);
                b.Written(sign, -5.5f, height + 0.7f, 5.5f, height + 3.4f, 6, isLit: true);
                b.In(SurfaceKind.Matt, Red).Pane(-half, 0.2f, half, 0.7f, 5.05f);
                // Runs before the windows and may leave any material set, so the next line has to
                // choose its own.
                front?.Invoke(b, half, height);
                b.In(SurfaceKind.LitWindow, 0xFFFFFF);
                // A row needs 1.7 m below the roof. At height 4.6 only y = 1.2 fits; at 6.6 a
                // second row at 4.3 does too, 1.1 above the floor of Gallery.
                for (var y = 1.2f; y + 1.7f < height; y += 3.1f)
                {
                    for (var x = FirstWindow - half; x + WindowWidth < half; x += WindowStep)
                        b.Pane(x, y, x + WindowWidth, y + 1.5f, 5.06f);
                    b.SidePane(half + 0.06f, -3, y, 3, y + 1.5f);
                    b.SidePane(-half - 0.06f, -3, y, 3, y + 1.5f);
                }
            }
        )
        {
            // In front of the roof's edge at 6.6, so the light falls on the façade from outside.
            Lights = [new(new(0, height, 8), 24, Halo: 0)],
        };
}
