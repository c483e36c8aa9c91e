using Slipline.Engine.Drawing;

namespace Slipline.Engine.Ui;

/// <summary>An image for the UI: a texture, a part of one, or a one-coloured shape that stays sharp at every size.</summary>
public sealed class Sprite
{
    /// <summary>The whole texture, or the part between two corners (left, top, right, bottom in 0 to 1).</summary>
    public Sprite(Texture texture, Vector4? part = null)
    {
        Texture = texture;
        Part = part ?? new Vector4(0, 0, 1, 1);
        Size = new Vector2((Part.Z - Part.X) * texture.Width, (Part.W - Part.Y) * texture.Height);
    }

    /// <summary>A shape from a distance-field atlas.</summary>
    public Sprite(GlyphAtlas atlas, Vector4 part)
    {
        Atlas = atlas;
        Part = part;
        Size = new Vector2((part.Z - part.X) * atlas.Texture.Width, (part.W - part.Y) * atlas.Texture.Height);
    }

    public Texture? Texture { get; }
    public GlyphAtlas? Atlas { get; }
    public Vector4 Part { get; }

    /// <summary>In texels.</summary>
    public Vector2 Size { get; }
}
