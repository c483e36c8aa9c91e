using Slipline.Engine.Drawing;

namespace Slipline.Game.Foundation;

/// <summary>Gives its object one of several colours whenever it appears. The material becomes the object's own.</summary>
public sealed class RandomMaterialColorOnEnable(int slotIndex, params Color[] colors) : Component
{
    protected override void OnEnabled() =>
        SceneObject.Require<MeshRenderer>().Paint(slotIndex, colors.GetRandomElement(RandomSource.Looks));
}

/// <summary>Gives several objects the same one of several colours.</summary>
public sealed class RandomMaterialsColorOnEnable(int slotIndex, MeshRenderer[] renderers, params Color[] colors) : Component
{
    protected override void OnEnabled()
    {
        var color = colors.GetRandomElement(RandomSource.Looks);
        foreach (var renderer in renderers)
            renderer.Paint(slotIndex, color);
    }
}

/// <summary>Gives its object one of several shared materials whenever it appears.</summary>
public sealed class RandomSharedMaterialPickOnEnable(int slotIndex, params Material[] materials) : Component
{
    protected override void OnEnabled()
    {
        var renderer = SceneObject.Require<MeshRenderer>();
        Material[] own = [.. renderer.Materials];
        own[slotIndex] = materials.GetRandomElement(RandomSource.Looks);
        renderer.Materials = own;
    }
}

internal static class Painting
{
    /// <summary>Colours one slot of one renderer, whoever else uses the material.</summary>
    public static void Paint(this MeshRenderer renderer, int slotIndex, Color color)
    {
        Material[] own = [.. renderer.Materials];
        own[slotIndex] = own[slotIndex].Copy();
        own[slotIndex].BaseColor = color;
        renderer.Materials = own;
    }
}
