using Slipline.Content.Fonts;
using Slipline.Engine.Ui;

namespace Slipline.Content.Icons;

public static class GameIcons
{
    public static Sprite Sprite(this Icon icon) => GameFonts.Icons[(int)icon];
}
