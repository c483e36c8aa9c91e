using Slipline.Engine.Drawing;

namespace Slipline.Engine.Ui;

/// <summary>
/// One channel of a texture that holds shapes as distance fields: 0.5 on the outline, more inside. Up to four atlases share
/// a texture, so that all texts and icons of a canvas are drawn in one call.
/// </summary>
/// <param name="Range">Texels over which the field rises from 0 to 1.</param>
public sealed record GlyphAtlas(Texture Texture, int Channel, float Range);
