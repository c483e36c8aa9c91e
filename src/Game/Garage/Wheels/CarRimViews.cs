using Slipline.Engine.Drawing;

namespace Slipline.Game.Garage;

/// <summary>The rim model on one wheel.</summary>
public abstract class ICarRimView : Component
{
    public abstract void Paint(ColorMaterialInfo color);
    public abstract void ApplyWheelSkin(Texture? texture);
}

/// <summary>A rim with its tyre. Paints copies of both materials, so that other cars keep theirs.</summary>
public sealed class CarRimView : ICarRimView
{
    public required MeshRenderer Renderer { get; init; }
    public required int RimMaterialIndex { get; init; }
    public required int WheelMaterialIndex { get; init; }

    private Material Rim => field ??= Renderer.Materials[RimMaterialIndex] = Renderer.Materials[RimMaterialIndex].Copy();
    private Material Tyre => field ??= Renderer.Materials[WheelMaterialIndex] = Renderer.Materials[WheelMaterialIndex].Copy();

    public override void Paint(ColorMaterialInfo color) => Rim.BaseColor = color.Color;

    /// <summary>Keeps the current texture if <paramref name="texture"/> is null.</summary>
    public override void ApplyWheelSkin(Texture? texture) => Tyre.BaseMap = texture ?? Tyre.BaseMap;
}

/// <summary>A rim without a tyre texture. All rims that share the material are painted together.</summary>
public sealed class CarRimViewWithSharedMaterial : ICarRimView
{
    public required Material DefaultWheelMaterial { get; init; }
    public required int MaterialIndex { get; init; }
    public required MeshRenderer Renderer { get; init; }

    public override void Paint(ColorMaterialInfo color)
    {
        Renderer.Materials[MaterialIndex] = DefaultWheelMaterial;
        DefaultWheelMaterial.BaseColor = color.Color;
        DefaultWheelMaterial.Smoothness = color.Smoothness;
        DefaultWheelMaterial.Metallic = color.Metallic;
    }

    public override void ApplyWheelSkin(Texture? texture) { }
}
