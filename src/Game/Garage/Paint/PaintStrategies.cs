using Slipline.Engine.Drawing;

namespace Slipline.Game.Garage;

/// <summary>
/// Paints one part of a car, or covers it with a livery. Painting under a livery changes the covered material, which
/// shows once the livery is off.
/// </summary>
public abstract class IPaintStrategy : Component
{
    /// <summary>The material slots that a livery replaces: those that held the paint before the first livery.</summary>
    private List<(MeshRenderer Renderer, int Slot, Material Paint)>? _covered;

    /// <summary>Replaces every livery on a part that the livery textures do not cover.</summary>
    public Material? LiveryStandIn { get; init; }

    protected abstract Material PaintedMaterial { get; }
    protected Material? HiddenPaint => _covered is [var first, ..] ? first.Paint : null;

    public void Paint(Color color) => PaintedMaterial.BaseColor = color;

    public void PaintSmoothness(float value) => PaintedMaterial.Smoothness = value;

    public void PaintMetallic(float value) => PaintedMaterial.Metallic = value;

    public void Paint(ColorMaterialInfo colorMaterialInfo)
    {
        Paint(colorMaterialInfo.Color);
        PaintSmoothness(colorMaterialInfo.Smoothness);
        PaintMetallic(colorMaterialInfo.Metallic);
    }

    public void ApplyMaterialPaint(Material material)
    {
        _covered ??= [.. FindPaintedSlots().Select(static place => (place.Renderer, place.Slot, place.Renderer.Materials[place.Slot]))];
        foreach (var (renderer, slot, _) in _covered)
            renderer.Materials[slot] = LiveryStandIn ?? material;
    }

    public void DiscardMaterialPaint()
    {
        foreach (var (renderer, slot, paint) in _covered ?? [])
            renderer.Materials[slot] = paint;
        _covered = null;
    }

    protected virtual IEnumerable<(MeshRenderer Renderer, int Slot)> FindPaintedSlots() => SlotsWith(PaintedMaterial);

    protected IEnumerable<(MeshRenderer Renderer, int Slot)> SlotsWith(Material material) =>
        from renderer in SceneObject.GetAllInChildren<MeshRenderer>(includeInactive: true)
        from slot in Enumerable.Range(0, renderer.Materials.Length)
        where renderer.Materials[slot] == material
        select (renderer, slot);
}

/// <summary>Paints one material slot of one renderer.</summary>
public sealed class PaintMainColorStrategy : IPaintStrategy
{
    public required MeshRenderer Renderer { get; init; }
    public required int MaterialIndex { get; init; }

    protected override Material PaintedMaterial => HiddenPaint ?? Renderer.Materials[MaterialIndex];

    protected override IEnumerable<(MeshRenderer Renderer, int Slot)> FindPaintedSlots() => [(Renderer, MaterialIndex)];
}

/// <summary>Paints a material on the renderers below this object only, by giving them a copy of it.</summary>
public sealed class PaintSharedMaterialInRenderersStrategy : IPaintStrategy
{
    public required Material Material { get; init; }

    protected override Material PaintedMaterial => field ??= HandOutCopy();

    private Material HandOutCopy()
    {
        var copy = Material.Copy();
        foreach (var (renderer, slot) in SlotsWith(Material))
            renderer.Materials[slot] = copy;
        return copy;
    }
}

/// <summary>Paints a material itself, and so every renderer that uses it.</summary>
public sealed class PaintSharedMaterialStrategy : IPaintStrategy
{
    public required Material Material { get; init; }

    protected override Material PaintedMaterial => Material;
}
