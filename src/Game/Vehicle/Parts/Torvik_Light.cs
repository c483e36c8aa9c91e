/*
 * Controls one light of a car through an ICarLight, which is chosen from the components on the
 * same scene object. OnWake finds the car and the default intensity, and OnUpdate then copies the
 * current brightness to the emitting lamps and fades brake and reverse lights by the car's state.
 * Lights of other types keep the intensity that was set from elsewhere. The bloom service, if
 * there is one, reports changes between OnEnabled and OnDisabled.
 */
using Slipline.Engine.Drawing;
using Slipline.Game.Presentation;

namespace Slipline.Game.Vehicle;

public enum LightType
{
    HeadLight = 0,
    BrakeLight = 1,
    ReverseLight = 2,
    Indicator = 3,
    ParkLight = 4,
    HighBeamHeadLight = 5,
    External = 6,
    Interior = 7,
}

/// <summary>A light of a car. Brake and reverse lights follow the driver.</summary>
public sealed class Torvik_Light : CarPart
{
    private const float FadeIn = 20;
    private const float MinPedal = 0.1f;

    private Torvik_CarControllerV3? _carController;
    private IBloomService? _bloomService;
    private ICarLight? _light;
    /// <summary>
    /// Full brightness: the target of the fade and the divisor of CurrentIntensity01. It stays 1
    /// for a light without a default of its own, which also avoids a division by zero.
    /// </summary>
    private float _defaultIntensity = 1;

    public required LightType lightType { get; init; }
    public float inertia { get; init; } = 1;
    public IReadOnlyList<Torvik_Emission> emission { get; init; } = [];

    public ICarLight LightSource =>
        _light ??= SceneObject.Get<Lamp>() is { } lamp
            ? new CarPhysicalLight(lamp)
            : SceneObject.Get<CarSpriteLight>() as ICarLight ?? new DummyCarLight();
    public float CurrentIntensity01 => LightSource.GetIntensity() / _defaultIntensity;

    public void SetDependencies(IBloomService bloomService)
    {
        _bloomService = bloomService;
        SetBloomActive(bloomService.IsBloomActiveInCurrentGraphicsQuality);
    }

    public override void OnUpdate(float deltaTime)
    {
        if (!IsLive || _carController is not { } car)
            return;
        // The lamps are set before Lighting changes the intensity, so they show the result of the
        // previous update.
        for (var i = 0; i < emission.Count; i++)
            emission[i].Emission(CurrentIntensity01);
        if (lightType == LightType.BrakeLight)
            Lighting(car.brakeInput >= MinPedal, deltaTime);
        else if (lightType == LightType.ReverseLight)
            Lighting(car.IsReverse, deltaTime);
    }

    protected override void OnWake()
    {
        _carController = SceneObject.GetInParents<Torvik_CarControllerV3>();
        LightSource.Enable();
        if (LightSource.HasDefaultIntensity)
            _defaultIntensity = LightSource.GetDefaultIntensity();
        Register();
    }

    protected override void OnEnabled()
    {
        LightSource.SetIntensity(0);
        if (_bloomService == null)
            return;
        _bloomService.bloomToggled += SetBloomActive;
        SetBloomActive(_bloomService.IsBloomActiveInCurrentGraphicsQuality);
    }

    protected override void OnDisabled()
    {
        if (_bloomService != null)
            _bloomService.bloomToggled -= SetBloomActive;
        LightSource.SetIntensity(0);
    }

    private void SetBloomActive(bool isActive)
    {
        foreach (var lamp in emission)
            lamp.SetBloomActive(isActive);
    }

    private void Lighting(bool isOn, float deltaTime)
    {
        var now = LightSource.GetIntensity();
        // Switching on closes a share of the remaining gap: with inertia 1 and steps of 0.02 s the
        // share is 0.4, so 0 becomes 0.4, then 0.64. The clamp stops a long frame from
        // overshooting. Switching off is immediate.
        LightSource.SetIntensity(isOn ? float.Lerp(now, _defaultIntensity, Math.Clamp(inertia * deltaTime * FadeIn, 0, 1)) : 0);
    }
}
