using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;

namespace Slipline.Engine.Tests.Ui;

/// <summary>A canvas of 1920 × 1080 units on a screen of half the size, and a font whose letters are all half a type size wide.</summary>
public abstract class UiFixture
{
    protected static readonly Font Font = MakeFont();

    protected readonly GameHost Host = new() { Report = (where, e) => throw new InvalidOperationException(where, e) };
    protected readonly Canvas Canvas;

    protected UiFixture()
    {
        Host.Input.ScreenSize = new Vector2(960, 540);
        Canvas = Canvas.Create("canvas");
        Host.Scenes.Active.Add(Canvas.SceneObject);
        Frame();
    }

    protected void Frame() => Host.Frame(0.02f);

    /// <summary>Creates an element with its lower left corner at a position in its parent.</summary>
    protected RectTransform Element(RectTransform parent, float x, float y, float width, float height)
    {
        var rect = new RectTransform();
        _ = new SceneObject("element", parent.SceneObject, rect);
        rect.Set(Vector2.Zero, Vector2.Zero, Vector2.Zero, new Vector2(x, y), new Vector2(width, height));
        return rect;
    }

    protected T Add<T>(T component, float x, float y, float width, float height)
        where T : Component => Element(Canvas.RectTransform, x, y, width, height).SceneObject.Add(component);

    /// <summary>Moves the pointer to a position on the canvas.</summary>
    protected void Point(float x, float y) => Host.Input.Pointer = Canvas.ToScreen(new Vector2(x, y));

    protected void Press(float x, float y)
    {
        Point(x, y);
        Host.Input.SetPointer(true);
        Frame();
    }

    protected void Release()
    {
        Host.Input.SetPointer(false);
        Frame();
    }

    protected void Click(float x, float y)
    {
        Press(x, y);
        Release();
    }

    private static Font MakeFont()
    {
        var characters = Enumerable.Range(' ', 0x500).Select(c => (char)c).ToArray();
        var glyphs = characters.Select(_ => new Glyph(0.5f, new Rect(0, 0, 0.5f, 0.7f), new Vector4(0, 0, 1, 1))).ToArray();
        var atlas = new GlyphAtlas(new Texture("letters", 1, 1, [255, 255, 255, 255]), 0, 14);
        return new Font("test", atlas, 0.7f, 64, characters, glyphs, []);
    }
}
