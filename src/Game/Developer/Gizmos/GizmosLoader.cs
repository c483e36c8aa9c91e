using Slipline.Engine.Drawing;

namespace Slipline.Game.Developer;

/// <summary>Enables the gizmo pass and loads the canvas for its texts.</summary>
public sealed class GizmosLoader(DrawingWorld drawing, IAssetProvider assetProvider, ISceneObjectInstantiator instantiator)
    : IFirstPassLoader
{
    public const string TextsAddress = "gizmo_texts";

    public int LoadPriority => 50015;

    public async Task LoadAsync()
    {
        // The asset is never released: the texts are needed as long as the game runs.
        var (_, template) = await assetProvider.LoadRequiredAssetAsync<Template>(TextsAddress);
        instantiator.InstantiateWithDependencies(template);
        drawing.Debug.ShowsGizmos = true;
    }
}
