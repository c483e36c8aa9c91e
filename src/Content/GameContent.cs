using Slipline.Engine.Assets;
using Slipline.Engine.Data;
using Slipline.Game.Config;

namespace Slipline.Content;

/// <summary>All that the game asks for by key. Each room adds its own.</summary>
public static class GameContent
{
    public static void Register(AssetRegistry assets)
    {
        assets.RegisterData<StaticDataConfig>(StaticDataConfig.Address, "static_data.json");
    }
}
