using Slipline.Engine.Drawing;

namespace Slipline.Game.Vehicle;

/// <summary>A lamp on the car's body whose material emits light.</summary>
public sealed class Torvik_Emission
{
    private bool _isBloomActive;

    public required MeshRenderer lightRenderer { get; init; }
    public required int materialIndex { get; init; }
    public Color emissionColorOnZeroIntensity { get; init; } = Color.Black;
    public Color emissionColorOnMaxIntensity { get; init; } = Color.White;

    /// <summary>Without bloom, the emission is limited to what a screen can show.</summary>
    public void SetBloomActive(bool isActive) => _isBloomActive = isActive;

    public void Emission(float emission01)
    {
        var material = lightRenderer.Materials[materialIndex];
        var target = Color.Lerp(
            emissionColorOnZeroIntensity,
            _isBloomActive ? emissionColorOnMaxIntensity : Capped(emissionColorOnMaxIntensity),
            Math.Clamp(emission01, 0, 1)
        );
        if (material.Emission != target)
            material.Emission = target;
    }

    private static Color Capped(Color color) => color * (1 / MathF.Max(1, MathF.Max(color.R, MathF.Max(color.G, color.B))));
}
