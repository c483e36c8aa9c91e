using Slipline.Engine.Drawing;

namespace Slipline.Game.Foundation;

/// <summary>Paints its object in a random colour whenever it is enabled. The object gets a copy of the material.</summary>
public sealed class RandomMaterialColorOnEnable(int slotIndex, params Color[] colors) : Component
{
    protected override void OnEnabled() =>
        SceneObject.Require<MeshRenderer>().Paint(slotIndex, colors.GetRandomElement(RandomSource.Looks));
}

/// <summary>Paints several renderers in the same random colour whenever it is enabled.</summary>
public sealed class RandomMaterialsColorOnEnable(int slotIndex, MeshRenderer[] renderers, params Color[] colors) : Component
{
    protected override void OnEnabled()
    {
        var color = colors.GetRandomElement(RandomSource.Looks);
        foreach (var renderer in renderers)
            renderer.Paint(slotIndex, color);
    }
}

/// <summary>Gives its object a random shared material whenever it is enabled.</summary>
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
    /// <summary>Colours one material slot without changing other renderers that share the material.</summary>
    public static void Paint(this MeshRenderer renderer, int slotIndex, Color color)
    {
        Material[] own = [.. renderer.Materials];
        own[slotIndex] = own[slotIndex].Copy();
        own[slotIndex].BaseColor = color;
        renderer.Materials = own;
    }
}
