namespace Slipline.Game.Foundation;

/// <summary>Keeps an object on layers of its own: asked for one layer, it takes another.</summary>
public sealed class CustomLayerChanger : Component
{
    private LayerChangeMatrix[] _layersMatrix = [];

    public void SetupLayers(IReadOnlyDictionary<int, int> layerMatrix) =>
        _layersMatrix = [.. layerMatrix.Select(static pair => new LayerChangeMatrix(pair.Key, pair.Value))];

    public void ChangeToCustomLayer(int layer)
    {
        foreach (var (requested, custom) in _layersMatrix)
            if (requested == layer)
                SceneObject.Layer = custom;
    }
}

public readonly record struct LayerChangeMatrix(int RequestedLayer, int CustomLayer);
