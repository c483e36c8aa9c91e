using Slipline.Engine.Drawing;

namespace Slipline.Game.Garage;

/// <summary>The model of one rim on one wheel.</summary>
public abstract class ICarRimView : Component
{
    public abstract void Paint(ColorMaterialInfo color);
    public abstract void ApplyWheelSkin(Texture? texture);
}

/// <summary>A rim with its tyre. It changes copies of both materials, so that no other car changes with it.</summary>
public sealed class CarRimView : ICarRimView
{
    public required MeshRenderer Renderer { get; init; }
    public required int RimMaterialIndex { get; init; }
    public required int WheelMaterialIndex { get; init; }

    private Material Rim => field ??= Renderer.Materials[RimMaterialIndex] = Renderer.Materials[RimMaterialIndex].Copy();
    private Material Tyre => field ??= Renderer.Materials[WheelMaterialIndex] = Renderer.Materials[WheelMaterialIndex].Copy();

    public override void Paint(ColorMaterialInfo color) => Rim.BaseColor = color.Color;

    /// <summary>Without a texture the tyre keeps the one that it has.</summary>
    public override void ApplyWheelSkin(Texture? texture) => Tyre.BaseMap = texture ?? Tyre.BaseMap;
}

/// <summary>A rim without a tyre texture, whose paint is one material for all its users.</summary>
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
