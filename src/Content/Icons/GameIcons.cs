using Slipline.Content.Fonts;
using Slipline.Engine.Assets;
using Slipline.Engine.Ui;

namespace Slipline.Content.Icons;

public static class GameIcons
{
    /// <summary>For data files: "icons/coin".</summary>
    public static void Register(AssetRegistry assets)
    {
        foreach (var icon in Enum.GetValues<Icon>())
            assets.Register($"icons/{icon.ToString().ToLowerInvariant()}", () => icon.Sprite());
    }

    public static Sprite Sprite(this Icon icon) => GameFonts.Icons[(int)icon];
}
