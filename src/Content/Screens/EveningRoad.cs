/*
 * Paints a sunset road from back to front: sky and sun, hills, ground, then the road, with later
 * boxes covering the lower edges of earlier ones. Everything hangs on one vanishing point at the
 * horizon's centre, from which the road's lines fan out. The dashes are what moves; their place
 * comes from the real-time clock, so no state is kept between frames.
 */
using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>A road into the sunset, drawn from boxes: the picture of loading screens.</summary>
public sealed class EveningRoad : Graphic, IUpdate
{
    /// <summary>The horizon's height, as a share of the screen's.</summary>
    private const float Horizon = 0.36f;

    private const float SunRadius = 120;
    private const float DashesPerSecond = 1.7f;
    private const int Dashes = 22;
    /// <summary>
    /// Sets the slice height of the dashes too. A slice has one width and one colour, so fewer
    /// slices make the steps coarser.
    /// </summary>
    private const int EdgePieces = 48;

    private static readonly Color Night = Color.Hex(0x0B0C1A);
    private static readonly Color Dusk = Color.Hex(0x3B2A5C);
    private static readonly Color Ember = Color.Hex(0xF0794A);
    private static readonly Color Sun = Color.Hex(0xFFE2A3);
    private static readonly Color FarGround = Color.Hex(0x2B1B30);
    private static readonly Color Ground = Color.Hex(0x090A11);

    /// <summary>Hills, as the tops of large circles: place, height and width, the far ones first.</summary>
    private static readonly (float X, float Height, float Radius, uint Color)[] Hills =
    [
        (-560, 74, 1100, 0x8A4A5C),
        (640, 92, 1300, 0x8A4A5C),
        (-1500, 130, 1700, 0x6A3A58),
        (1750, 110, 2000, 0x6A3A58),
        (-960, 104, 1500, 0x40284A),
        (1080, 70, 1900, 0x40284A),
        (420, 26, 1200, 0x40284A),
    ];

    public void Update() => Redraw();

    public override void Draw(UiPen pen)
    {
        var all = RectTransform.Rect;
        var far = new Vector2(all.Center.X, all.Min.Y + all.Height * Horizon);
        DrawSky(pen, all, far);
        foreach (var (x, height, radius, color) in Hills)
        {
            // Puts the circle's top at the given height above the horizon; most of the circle lies
            // below it.
            var circle = new Rect(far.X + x - radius, far.Y + height - 2 * radius, 2 * radius, 2 * radius);
            // Half the chord that the horizon cuts from the circle, as a share of its diameter.
            // For height 74 and radius 1100 it is the root of 74 * 2126, about 397, over 2200, or
            // 0.18. The box is thus cut down to the cap, plus two units that the ground covers
            // later.
            var half = MathF.Sqrt(height * (2 * radius - height)) / (2 * radius);
            pen.Box(
                circle,
                new Vector4(0.5f - half, 0, 0.5f + half, (height + 2) / (2 * radius)),
                Color.Hex(color),
                Color.Hex(color),
                new BoxStyle { Radius = radius }
            );
        }
        var depth = far.Y - all.Min.Y;
        pen.Box(new Rect(all.Min.X, all.Min.Y, all.Width, depth), FarGround, new BoxStyle(), Ground);
        DrawRoad(pen, far, depth);
    }

    private static void DrawSky(UiPen pen, Rect all, Vector2 far)
    {
        // The glow takes the lowest fifth of the screen's height above the horizon. Both boxes
        // have Dusk where they meet, and the overlap of two units hides the seam.
        var glow = all.Height * 0.2f;
        pen.Box(new Rect(all.Min.X, far.Y + glow - 2, all.Width, all.Max.Y - far.Y - glow + 2), Night, new BoxStyle(), Dusk);
        pen.Box(new Rect(all.Min.X, far.Y - 2, all.Width, glow + 2), Dusk, new BoxStyle(), Ember);
        // The centre lies 12 units above the horizon, so hills and ground, drawn later, cover the
        // lower part.
        var sun = new Rect(far.X - SunRadius, far.Y - SunRadius * 0.9f, 2 * SunRadius, 2 * SunRadius);
        pen.Box(sun.Inset(new Insets(-120, -20)), Ember.WithAlpha(0.7f), new BoxStyle { Radius = SunRadius, Softness = 130 });
        pen.Box(sun, Sun, new BoxStyle { Radius = SunRadius }, Ember);
    }

    private void DrawRoad(UiPen pen, Vector2 far, float depth)
    {
        for (var i = 0; i < EdgePieces; i++)
        {
            var (top, bottom) = (depth * i / EdgePieces, depth * (i + 1) / EdgePieces + 1);
            // The blend is complete from piece 20 of 48 on, since 2.5 * 20 / 48 is above 1.
            var color = Color.Lerp(Ember, Theme.Accent, MathF.Min(1, 2.5f * i / EdgePieces));
            DrawMark(pen, far, -2.1f, top, bottom, color);
            DrawMark(pen, far, 2.1f, top, bottom, color);
        }
        // Runs from 0 up to 1 and starts over. At the jump each dash stands where the one before
        // it began, so the jump is not seen.
        var driven = Host.Clock.RealTime * DashesPerSecond % 1;
        for (var i = 0; i < Dashes; i++)
        {
            // Perspective: twice the distance is half the depth below the horizon.
            var distance = i + 1.2f - driven;
            // At distance 2 a dash reaches from 0.54 to 0.65 of the depth. Below 0.9 its top would
            // be past the screen's edge, so the loop draws nothing. The distance stays above 0.2,
            // so the division holds.
            var (top, bottom) = (depth * 1.3f / (distance + 0.4f), MathF.Min(depth * 1.3f / distance, depth));
            var color = Color.Lerp(FarGround, Sun, 0.8f * (1 - distance / (Dashes + 1)));
            for (var from = top; from < bottom; from += depth / EdgePieces)
            {
                var to = MathF.Min(from + depth / EdgePieces + 1, bottom);
                DrawMark(pen, far, -0.7f, from, to, color);
                DrawMark(pen, far, 0.7f, from, to, color);
            }
        }
    }

    /// <summary>A piece of a painted line, between two depths below the horizon.</summary>
    private static void DrawMark(UiPen pen, Vector2 far, float aside, float top, float bottom, Color color)
    {
        // The root makes up for the slant: a line leaning by 2.1 needs about 2.3 times the
        // horizontal width to look equally thick.
        var width = 1.5f + bottom * 0.025f * MathF.Sqrt(1 + aside * aside);
        pen.Slant = -aside;
        pen.Box(new Rect(far.X + aside * bottom - width / 2, far.Y - bottom, width, bottom - top), color, new BoxStyle());
        // The slant stays set on the pen, so it must be cleared or the next boxes would lean as
        // well.
        pen.Slant = 0;
    }
}
