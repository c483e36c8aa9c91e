using Slipline.Content.Fonts;
using Slipline.Engine.Assets;
using Slipline.Engine.Ui;

namespace Slipline.Content.Icons;

public static class GameIcons
{
    /// <summary>Registers the icons for data files, by keys such as "icons/coin".</summary>
    public static void Register(AssetRegistry assets)
    {
        foreach (var icon in Enum.GetValues<Icon>())
            assets.Register($"icons/{icon.ToString().ToLowerInvariant()}", () => icon.Sprite());
    }

    /// <summary>The sprite of an icon. The coin and the gem have their own colours; all others are white, to be tinted.</summary>
    public static Sprite Sprite(this Icon icon) =>
        icon switch
        {
            Icon.Coin => MoneySprites.Coin,
            Icon.Gem => MoneySprites.Gem,
            _ => GameFonts.Icons[(int)icon],
        };
}
