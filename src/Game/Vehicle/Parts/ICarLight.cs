using Slipline.Engine.Drawing;

namespace Slipline.Game.Vehicle;

/// <summary>The visible part of a car's light.</summary>
public interface ICarLight
{
    void Enable();
    bool HasDefaultIntensity { get; }
    float GetDefaultIntensity();
    float GetIntensity();
    void SetIntensity(float intensity);
}

/// <summary>Lights the road with a <see cref="Lamp"/>.</summary>
public sealed class CarPhysicalLight(Lamp light) : ICarLight
{
    private readonly Color _color = light.Color;
    private float _intensity = 1;

    public void Enable() => light.Enabled = true;

    public bool HasDefaultIntensity => true;

    public float GetDefaultIntensity() => 1;

    public float GetIntensity() => _intensity;

    public void SetIntensity(float intensity)
    {
        _intensity = intensity;
        light.Color = _color * intensity;
        light.Enabled = intensity > 0;
    }
}

/// <summary>
/// A glow on the car's texture, which fades by the material's alpha. All objects with the same material have the same
/// brightness.
/// </summary>
public sealed class CarSpriteLight : Component, ICarLight
{
    private float _intensity;

    public float MaxAlpha { get; init; } = 1;
    public Material? SharedBrakeMaterial { get; init; }

    public void Enable() => Enabled = true;

    public bool HasDefaultIntensity => false;

    public float GetDefaultIntensity() => 0;

    public float GetIntensity() => SharedBrakeMaterial is { } material && MaxAlpha > 0 ? material.BaseColor.A / MaxAlpha : _intensity;

    public void SetIntensity(float intensity)
    {
        _intensity = intensity;
        if (SharedBrakeMaterial is { } material)
            material.BaseColor = material.BaseColor.WithAlpha(intensity * MaxAlpha);
    }
}

/// <summary>For a light without a visible part.</summary>
public sealed class DummyCarLight : ICarLight
{
    public void Enable() { }

    public bool HasDefaultIntensity => false;

    public float GetDefaultIntensity() => 0;

    public float GetIntensity() => 0;

    public void SetIntensity(float intensity) { }
}
