/*
 * Paints a plant into a grid of optional colours, which At and MeanColor read back. The public
 * painting methods place trunks, boughs, stalks and flowers, and all of them end in Dab, which
 * overwrites what is there. What is painted later therefore covers what came before, and each
 * method works from back to front where that matters. Random numbers come from the seed and a
 * running count of draws, so a plant repeats only if the same calls are made in the same order.
 */
namespace Slipline.Content.Maps;

/// <summary>Paints one plant leaf by leaf, dark inside and light at the tips. Lengths are pixels; y points up.</summary>
internal sealed class PlantPainter(int width, int height, int seed)
{
    private static readonly Color Shade = new(0.3f, 0.37f, 0.42f);
    private static readonly Color Lit = new(1, 1, 0.84f);
    private static readonly Color Bark = new(0.62f, 0.42f, 0.52f);

    /// <summary>
    /// Null means that nothing was painted there. Row 0 is the foot of the plant.
    /// </summary>
    private readonly Color?[] _pixels = new Color?[width * height];
    private int _draws;

    public float Wide => width;
    public float High => height;

    /// <summary>
    /// Null stands for a place outside the picture as well as for an empty one, so callers can look
    /// past the edges.
    /// </summary>
    public Color? At(int x, int y) => x < 0 || y < 0 || x >= width || y >= height ? null : _pixels[y * width + x];

    public Color MeanColor()
    {
        // OfType drops the nulls, so empty places do not affect the mean. Something must be
        // painted first, since Average throws on an empty list.
        var painted = _pixels.OfType<Color>().ToList();
        return new(painted.Average(static c => c.R), painted.Average(static c => c.G), painted.Average(static c => c.B));
    }

    /// <summary>A fir, as a triangle that stands on the ground.</summary>
    public void Fir(float x, float wide, float high, int whorls, float leaf)
    {
        // The trunk comes first, so that the branches cover it.
        Stroke(new(x, 0), new(x, high * 0.96f), wide * 0.026f, 1, Bark * 0.8f);
        for (var whorl = 0; whorl < whorls; whorl++)
        {
            // Whorls run from 0.17 to 0.97 of the height, and slightly closer together towards the
            // top. Upper ones are painted over lower ones. There must be at least two, because of
            // the division.
            var up = 0.17f + 0.8f * MathF.Pow(whorl / (whorls - 1f), 0.9f);
            var reach = wide / 2 * (1 - up) * Between(0.84f, 1.02f);
            // Branches at the sides are painted first; those that point at the viewer look short and cover them.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1, -0.72f, 0.72f, -0.4f, 0.4f, 0.05f])
            {
                var (length, droop, lift) = (
                    reach * side * Between(0.82f, 1),
                    reach * Between(0.16f, 0.34f) + high * 0.012f,
                    Between(-0.01f, 0.01f) * high
                );
                // Five dabs for each leaf's length along the branch, and four more so that the
                // shortest still has some: length 40, droop 10 and leaf 5 give 54.
                var steps = (int)((MathF.Abs(length) + droop) / leaf * 5) + 4;
                for (var i = 0; i < steps; i++)
                {
                    var t = i / (float)steps;
                    var hang = Chance();
                    // The branch drops steeply at the trunk and levels out at its tip. Hang lowers
                    // single needles beneath it, by up to 3.68 leaves at the trunk but less than
                    // one at the tip.
                    var at = new Vector2(
                        x + length * t,
                        up * high + lift - droop * t * (1.7f - 0.8f * t) - hang * leaf * 3.2f * (1.15f - t)
                    );
                    // Needles point down and tilt outwards, to the side that the sign of side
                    // gives. Those that hang lowest are darkest.
                    Dab(
                        at,
                        leaf * Between(0.8f, 1.4f),
                        leaf * 0.3f,
                        -MathF.PI / 2 + side * Between(0.2f, 1.3f),
                        Leaf(0.2f + 0.62f * t - 0.34f * hang + 0.2f * up)
                    );
                }
            }
        }
    }

    /// <summary>
    /// A trunk and five limbs, painted first so that the crown hides their upper ends. The crown
    /// spans from 0.2 of the height to its top.
    /// </summary>
    public void Tree(float x, float wide, float high, int boughs, float leaf)
    {
        Stroke(new(x, 0), new(x, high * 0.5f), wide * 0.026f, wide * 0.016f, Bark);
        for (var i = -2; i <= 2; i++)
            Stroke(new(x, high * Between(0.18f, 0.3f)), new(x + i * wide * 0.14f, high * 0.58f), wide * 0.013f, wide * 0.005f, Bark * 0.8f);
        Crown(new(x, high * 0.6f), new(wide / 2, high * 0.4f), boughs, leaf);
    }

    /// <summary>Round masses of leaves within an ellipse, each light on top.</summary>
    public void Crown(Vector2 centre, Vector2 radii, int boughs, float leaf)
    {
        // Boughs shrink with the root of their number, so that together they cover about the same
        // area: radii 50 and 40 with 16 boughs give 40 * 1.4 / 4 = 14.
        var size = MathF.Min(radii.X, radii.Y) * 1.4f / MathF.Sqrt(boughs);
        for (var i = boughs - 1; i >= 0; i--)
        {
            // A sunflower spiral spreads the boughs evenly. The rim is painted first.
            var (sin, cos) = MathF.SinCos(i * 2.4f + Chance());
            var away = new Vector2(cos, sin) * (MathF.Sqrt((i + 0.5f) / boughs) * Between(0.85f, 1));
            // The ellipse is reduced by a bough and a leaf, to keep the foliage roughly inside the
            // given radii.
            Bough(
                centre + away * (radii - new Vector2(size + leaf)),
                size * Between(0.75f, 1.1f),
                leaf,
                0.46f + 0.2f * away.Y + Between(-0.1f, 0.1f)
            );
        }
    }

    /// <summary>A slim tree. The parameter is the share of its height at which it is widest.</summary>
    public void Column(float fullest, float leaf)
    {
        Stroke(new(Wide / 2, 0), new(Wide / 2, High / 2), Wide * 0.04f, 1, Bark);
        for (var i = 0; i < 170; i++)
        {
            var up = Between(0.1f, 0.985f);
            // 0 at the widest place and 1 at the foot and the top. With fullest 0.4 and up 0.7 it
            // is 0.5, which leaves three quarters of the full half width.
            var t = up < fullest ? (fullest - up) / fullest : (up - fullest) / (1 - fullest);
            var half = (Wide / 2 - leaf) * (1 - t * t);
            var size = half * 0.42f + 2;
            Bough(new(Wide / 2 + Between(-1, 1) * (half - size), up * High), size, leaf, 0.36f + 0.25f * up + Between(-0.12f, 0.12f));
        }
    }

    /// <summary>A palm's leaf with its stalk at the bottom.</summary>
    public void Frond()
    {
        const int leaflets = 34;
        for (var i = 0; i < leaflets; i++)
        {
            var t = i / (float)leaflets;
            // Leaflets are longest about two fifths of the way up: the sine starts at 0.59, peaks
            // and falls to about a quarter.
            var (root, reach) = (new Vector2(Wide / 2, High * (0.06f + 0.84f * t)), Wide / 2 * MathF.Sin(MathF.PI * (0.2f + 0.72f * t)));
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                Stroke(root, root + new Vector2(side * reach * Between(0.85f, 1), High * 0.1f), 7, 1.5f, Leaf(Between(0.45f, 0.9f)));
        }
        // The midrib comes last, to cover the roots of the leaflets.
        Stroke(new(Wide / 2, 0), new(Wide / 2, High * 0.97f), 4, 1.5f, Lit);
    }

    /// <param name="bloom">The flowers' colour, the share of stalks that have any, and how many each of these has.</param>
    public void Stalks(int count, Color? green, (Color Color, float Share, int Count)? bloom)
    {
        for (var i = 0; i < count; i++)
        {
            // Later stalks cover earlier ones, so front also shortens them by up to 35% to keep
            // those behind in sight.
            var (across, front) = (Between(-1, 1), i / (float)count);
            var foot = new Vector2(Wide * (0.5f + 0.4f * across), 0);
            var tip =
                foot
                + new Vector2(
                    Wide * (0.04f * across + Between(-0.05f, 0.05f)),
                    High * Between(0.4f, 0.95f) * (1 - 0.45f * across * across) * (1 - 0.35f * front)
                );
            // A null green makes the product null, and the stalk takes a leaf's colour instead.
            Stroke(foot, tip, 3.2f, 1, green * Between(0.6f, 1) ?? Leaf(Between(0.5f, 1)));
            if (bloom is not { } flowers || Chance() > flowers.Share)
                continue;
            // Flowers sit from the tip downwards, 0.07 of the stalk apart; a single one is painted
            // larger.
            for (var j = 0; j < flowers.Count; j++)
                Dab(
                    Vector2.Lerp(tip, foot, j * 0.07f),
                    flowers.Count > 1 ? 6 : 9,
                    flowers.Count > 1 ? 3.5f : 7,
                    MathF.PI / 2,
                    flowers.Color * Between(0.65f, 1)
                );
        }
    }

    /// <summary>Trees side by side, lower towards both ends.</summary>
    public void Grove(int count, Action<float, float> tree)
    {
        for (var i = 0; i < count; i++)
        {
            // Steps of 2 or 5 places mix the order in which neighbours overlap: five trees take
            // places 0, 2, 4, 1, 3. Each place gets one tree as long as the step and the count
            // share no divisor.
            var across = (i * (count % 2 == 1 ? 2 : 5) % count + Between(0.25f, 0.75f)) / count * 2 - 1;
            tree(Wide * (0.5f + 0.42f * across), High * Between(0.72f, 1) * (1 - 0.3f * across * across));
        }
    }

    private void Bough(Vector2 centre, float radius, float leaf, float light)
    {
        // The number follows the bough's area in leaves: radius 20 and leaf 5 give 43 + 3 = 46.
        var leaves = (int)(radius * radius / (leaf * leaf) * 2.7f) + 3;
        for (var i = 0; i < leaves; i++)
        {
            var (sin, cos) = MathF.SinCos(Chance() * MathF.Tau);
            // The power pushes leaves outwards; without it they would crowd in the middle.
            var away = new Vector2(cos, sin * 0.85f) * MathF.Pow(Chance(), 0.6f);
            Dab(
                centre + away * radius,
                leaf * Between(0.8f, 1.3f),
                leaf * 0.55f,
                Chance() * MathF.PI,
                Leaf(light + 0.42f * away.Y + Between(-0.16f, 0.2f))
            );
        }
    }

    private void Stroke(Vector2 from, Vector2 to, float half, float endHalf, Color color)
    {
        // Dabs are less than a pixel apart. The added 1 also avoids a division by zero when both
        // ends are the same.
        var steps = (int)Vector2.Distance(from, to) + 1;
        for (var i = 0; i <= steps; i++)
        {
            var radius = float.Lerp(half, endHalf, i / (float)steps);
            Dab(Vector2.Lerp(from, to, i / (float)steps), radius, radius, 0, color);
        }
    }

    /// <summary>
    /// Fills an ellipse, given by its half axes. The search reaches only along in each direction,
    /// so across must not be larger.
    /// </summary>
    private void Dab(Vector2 at, float along, float across, float angle, Color color)
    {
        // The alpha decides how long a leaf stays visible when its picture is seen edge on.
        color = color.WithAlpha(Between(0.66f, 1));
        var (sin, cos) = MathF.SinCos(angle);
        for (var y = Math.Max(0, (int)(at.Y - along)); y <= Math.Min(height - 1, at.Y + along); y++)
        for (var x = Math.Max(0, (int)(at.X - along)); x <= Math.Min(width - 1, at.X + along); x++)
        {
            // Turns the offset into the leaf's own axes and scales it, so that the outline becomes
            // the unit circle.
            var (u, v) = (((x - at.X) * cos + (y - at.Y) * sin) / along, ((y - at.Y) * cos - (x - at.X) * sin) / across);
            if (u * u + v * v <= 1)
                _pixels[y * width + x] = color;
        }
    }

    private static Color Leaf(float light) => Color.Lerp(Shade, Lit, Math.Clamp(light, 0, 1));

    /// <summary>
    /// Every call uses up a number, so adding, dropping or reordering draws changes all that is
    /// painted afterwards.
    /// </summary>
    private float Chance() => PositionRandom.Roll(seed, _draws++, 71);

    private float Between(float low, float high) => float.Lerp(low, high, Chance());
}
