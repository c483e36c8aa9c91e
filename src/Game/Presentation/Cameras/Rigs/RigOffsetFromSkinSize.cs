using Slipline.Engine.Cameras;
using Slipline.Game.Garage;

namespace Slipline.Game.Presentation;

/// <summary>
/// Keeps the size of cars in the picture alike: moves the camera back by as much as the selected car is larger than the first
/// one.
/// </summary>
public sealed class RigOffsetFromSkinSize : CameraEffect
{
    private IPlayerCarSkinController? _cars;
    private float _offset;
    private float _targetOffset;
    private float _offsetSpeed;

    /// <summary>Smoothing time for a change of car, in frames.</summary>
    public float Damping { get; init; } = 10;

    public void SetDependencies(IPlayerCarSkinController cars) => _cars = cars;

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
    {
        if (deltaTime < 0 || _cars == null)
            return;
        _offset = Smoothing.Damp(_offset, _targetOffset, ref _offsetSpeed, Damping * deltaTime, Host.Clock.DeltaTime);
        state.PositionCorrection += Vector3.Transform(new Vector3(0, 0, _offset), state.Orientation);
    }

    protected override void OnEnabled()
    {
        if (_cars == null)
            return;
        _offset = _targetOffset = OffsetOf(_cars.GetSelectedSkinHash());
        _offsetSpeed = 0;
        _cars.SkinSelected += OnSkinSelected;
    }

    protected override void OnDisabled()
    {
        if (_cars != null)
            _cars.SkinSelected -= OnSkinSelected;
    }

    private void OnSkinSelected(int carHash) => _targetOffset = OffsetOf(carHash);

    private float OffsetOf(int carHash)
    {
        var car = _cars!.CarOrFirst(carHash).Config.RigCameraConfig;
        var first = _cars!.CarOrFirst(_cars!.GetDefaultSkinHash()).Config.RigCameraConfig;
        return -(car.Radius - first.Radius + Math.Max(car.TargetOffsetY - first.TargetOffsetY, 0));
    }
}
