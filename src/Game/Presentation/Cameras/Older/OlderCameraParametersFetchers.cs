using Slipline.Game.Garage;

namespace Slipline.Game.Presentation;

/// <summary>Applies the size of the selected car and the player's adjustments to the older chase camera on the same object.</summary>
public sealed class ThirdPersonCameraParametersFromSkinFetcher : Component
{
    private IPlayerCarSkinController _cars = null!;
    private IThirdPersonCameraCustomValuesService _values = null!;

    public void SetDependencies(IPlayerCarSkinController cars, IThirdPersonCameraCustomValuesService values)
    {
        _cars = cars;
        _values = values;
    }

    protected override void OnEnabled()
    {
        ApplyForSelectedCar();
        _values.onModificationChanged += ApplyForSelectedCar;
        _cars.SkinSelected += Apply;
    }

    protected override void OnDisabled()
    {
        _values.onModificationChanged -= ApplyForSelectedCar;
        _cars.SkinSelected -= Apply;
    }

    private void ApplyForSelectedCar() => Apply(_cars.GetSelectedSkinHash());

    private void Apply(int carHash)
    {
        if (!_cars.HasSkinWithHash(carHash))
            return;
        // The template is tuned for the default car. A longer one moves the camera back as far as it moves the rig cameras.
        var radius = _cars.FindSkinSettingsByHash(carHash).Config.RigCameraConfig.Radius;
        var defaultRadius = _cars.CarOrFirst(_cars.GetDefaultSkinHash()).Config.RigCameraConfig.Radius;

        var camera = SceneObject.Require<ThirdPersonCameraBehaviour>();
        camera.BaseModifiers = new TPVModificators(radius - defaultRadius + _values.Distance, _values.Height, _values.Angle);
        camera.FovModifier = _values.FOV;
        camera.DynamicMultiplierFactor = _values.Dynamic;
        camera.OrbitVariables.UseOrbit = _values.IsOrbitEnabled;
        camera.OrbitVariables.OrbitDuration = _values.OrbitDuration;
    }
}

/// <summary>Applies the player's adjustments to the older seat camera on the same object.</summary>
public sealed class FirstPersonCameraParametersFromSkinFetcher : Component
{
    private IFirstPersonCameraCustomValuesService _values = null!;

    public void SetDependencies(IFirstPersonCameraCustomValuesService values) => _values = values;

    protected override void OnEnabled()
    {
        Apply();
        _values.onModificationChanged += Apply;
    }

    protected override void OnDisabled() => _values.onModificationChanged -= Apply;

    private void Apply()
    {
        var camera = SceneObject.Require<FirstPersonCameraBehaviour>();
        camera.FovModifier = _values.FOV;
        camera.Dynamic = _values.Dynamic;
    }
}
