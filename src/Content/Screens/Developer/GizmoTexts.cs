/*
 * Writes debug texts that belong to places in the world. A redraw is asked for after the late
 * updates; Draw then projects each text's place through the current viewpoint, and DrawLetters
 * sets its glyphs side by side.
 */
using Slipline.Content.Fonts;
using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>Draws the texts of the gizmo pass at their places in the picture, below all screens.</summary>
internal sealed class GizmoTexts : Graphic, IPostLateUpdate
{
    private const int Order = -30;

    /// <summary>From the place to the start of its text, in canvas units.</summary>
    private static readonly Vector2 Offset = new(10, 8);

    public static Template Template =>
        new(
            "Gizmo texts",
            static () =>
            {
                var canvas = Canvas.Create("Gizmo texts", Order);
                Parts.Element("Texts", new GizmoTexts()).Filling().Transform.SetParent(canvas.Transform, keepWorldPlace: false);
                return canvas.SceneObject;
            }
        );

    public void PostLateUpdate() => Redraw();

    public override void Draw(UiPen pen)
    {
        var view = Host.Drawing.Viewpoint;
        var screen = RectTransform.Rect;
        // Canvas units per unit of sideways offset at distance 1. With a height of 1080 and a
        // field of view of 90 degrees it is 540, so a point 2 to the right and 10 ahead lands 108
        // from the centre.
        var focalLength = screen.Height / 2 / MathF.Tan(view.FieldOfView * Angles.ToRadians / 2);
        foreach (var text in Host.Drawing.Debug.Texts)
        {
            var local = Vector3.Transform(text.Position - view.Position, Quaternion.Inverse(view.Rotation));
            // Places behind the viewer have a negative Z and would appear mirrored; a Z of zero
            // would break the division below.
            if (local.Z < view.Near)
                continue;
            var start = screen.Center + new Vector2(local.X, local.Y) * (focalLength / local.Z) + Offset;
            // The soft black copy goes first, so that it lies under the coloured letters as their
            // shade.
            DrawLetters(pen, text, start, Color.Black, softness: 4);
            DrawLetters(pen, text, start, text.Color, softness: 0);
        }
    }

    private static void DrawLetters(UiPen pen, DebugText text, Vector2 position, Color color, float softness)
    {
        var font = GameFonts.Strong;
        foreach (var character in text.Text)
        {
            ref readonly var glyph = ref font[character];
            var box = new Rect(position + glyph.Box.Min * text.Size, glyph.Box.Size * text.Size);
            pen.Glyph(box, font.Atlas, glyph.Part, text.Size / font.TexelsPerSize, color, color, softness);
            // The position is a copy, so the second pass starts at the same place.
            position.X += glyph.Advance * text.Size;
        }
    }
}
