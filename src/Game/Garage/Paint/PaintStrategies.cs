using Slipline.Engine.Drawing;

namespace Slipline.Game.Garage;

/// <summary>Paints one part of a car, and covers the paint with a livery.</summary>
public abstract class IPaintStrategy : Component
{
    public abstract void Paint(ColorMaterialInfo colorMaterialInfo);
    public abstract void ApplyMaterialPaint(Material material);

    /// <summary>The paint as it was before the first livery.</summary>
    public abstract void DiscardMaterialPaint();
}

/// <summary>Paints one material slot. Under a livery the hidden paint changes, and shows when the livery comes off.</summary>
public sealed class PaintMainColorStrategy : IPaintStrategy
{
    private Material? _hidden;

    public required MeshRenderer Renderer { get; init; }
    public required int MaterialIndex { get; init; }

    public override void Paint(ColorMaterialInfo colorMaterialInfo)
    {
        var paint = _hidden ?? Renderer.Materials[MaterialIndex];
        (paint.BaseColor, paint.Smoothness, paint.Metallic) = (colorMaterialInfo.Color, colorMaterialInfo.Smoothness, colorMaterialInfo.Metallic);
    }

    public override void ApplyMaterialPaint(Material material)
    {
        _hidden ??= Renderer.Materials[MaterialIndex];
        Renderer.Materials[MaterialIndex] = material;
    }

    public override void DiscardMaterialPaint()
    {
        if (_hidden == null) return;
        Renderer.Materials[MaterialIndex] = _hidden;
        _hidden = null;
    }
}
