using Slipline.Engine.Assets;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Cars.Handling;

/// <summary>What all cars share: the grounds they drive on, and the sounds and sparks they make.</summary>
public static class CarAssets
{
    public static void Register(AssetRegistry assets)
    {
        assets.Register(Torvik_GroundMaterials.Key, static () => new Torvik_GroundMaterials
        {
            frictions = [new() { name = "asphalt", damp = 0.02f }],
        });
        assets.Register(Torvik_Settings.Key, static () => new Torvik_Settings());
    }
}
