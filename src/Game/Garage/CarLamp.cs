using Slipline.Engine.Drawing;

namespace Slipline.Game.Garage;

/// <summary>
/// Lamps that light up together. They are on while their object is active; those that follow the pedals are always
/// active, and as bright as their glow.
/// </summary>
/// <param name="Switch">Holds the places below it.</param>
/// <param name="Glow">The light that one sees around them; its alpha is its strength.</param>
/// <param name="Places">One on each side of the car, or one in the middle, facing out.</param>
public sealed record CarLamp(SceneObject Switch, Material Glow, IReadOnlyList<SceneObject> Places);

/// <summary>Lets a lamp's glass shine while its object is active.</summary>
public sealed class LampGlass(Material glass, Color lit) : Component
{
    private Color _dark;

    protected override void OnEnabled() => (_dark, glass.Emission) = (glass.Emission, lit);

    protected override void OnDisabled() => glass.Emission = _dark;
}
