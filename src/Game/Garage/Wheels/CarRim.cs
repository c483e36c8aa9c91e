/*
 * Swaps the rim model of a wheel and passes paint and tyre texture on to it. Nothing is remembered
 * between models: calls before the first SpawnView have no effect, and both looks must be applied
 * again after each spawn.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Game.Garage;

/// <summary>Spawns the rim model of one wheel below its own object.</summary>
public sealed class CarRim : Component
{
    private ISceneObjectInstantiator _instantiator = null!;
    private ICarRimView? _view;

    public void SetDependencies(ISceneObjectInstantiator instantiator) => _instantiator = instantiator;

    public void SpawnView(Template<ICarRimView> template)
    {
        _view?.SceneObject.DestroyNow();
        _view = _instantiator.InstantiateWithDependencies(template, Transform);
    }

    public void Paint(ColorMaterialInfo color) => _view?.Paint(color);

    public void ApplyWheelSkin(Texture? texture) => _view?.ApplyWheelSkin(texture);
}
