using Slipline.Engine.Drawing;

namespace Slipline.Game.Garage;

/// <summary>
/// A group of lamps. They are on while their object is active. Those that follow the pedals are always
/// active, and as bright as their glow's alpha.
/// </summary>
/// <param name="Switch">Parent of the places.</param>
/// <param name="Glow">The halo around the lamps. Its alpha is the brightness.</param>
/// <param name="Places">One on each side of the car, or one in the middle, facing out.</param>
public sealed record CarLamp(SceneObject Switch, Material Glow, IReadOnlyList<SceneObject> Places);

/// <summary>Makes a lamp's glass emit light while its object is active.</summary>
public sealed class LampGlass(Material glass, Color lit) : Component
{
    private Color _dark;

    protected override void OnEnabled() => (_dark, glass.Emission) = (glass.Emission, lit);

    protected override void OnDisabled() => glass.Emission = _dark;
}
