namespace Slipline.Game.Foundation;

/// <summary>Puts its object on a custom layer in place of a requested one.</summary>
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
