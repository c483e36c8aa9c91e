using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>The shadow right under a car, which makes it stand on the ground.</summary>
public static class ContactShadow
{
    private const float Wider = 1.42f,
        Longer = 1.34f,
        Lift = 0.015f;

    private static readonly Material Dark = new("under car")
    {
        BaseColor = Color.Hex(0x040308, 0.94f),
        BaseMap = Paint(),
        Surface = Surface.Transparent,
        IsDecal = true,
        Smoothness = 0,
    };

    public static MeshRenderer Add(SceneObject car, Vector3 size, float visibleTo = 120) =>
        new SceneObject("Shadow", car)
        {
            Transform = { LocalPosition = new(0, Lift, 0), LocalScale = new(size.X * Wider, 1, size.Z * Longer) },
        }.Add(
            new MeshRenderer
            {
                Mesh = GroundQuad.Mesh,
                Materials = [Dark],
                CastsShadow = false,
                VisibleTo = visibleTo,
            }
        );

    /// <summary>
    /// Darkest between the wheels, under the whole width of the car. It fades out behind the bumper, where the chase camera looks under
    /// the car: a shadow that ended with the body would be hidden by it, and the car would seem to hover.
    /// </summary>
    private static Texture Paint() =>
        EffectTextures.Paint(
            "under car",
            64,
            32,
            static (along, across) =>
            {
                var (lengthwise, sideways) = (MathF.Abs(along * 2 - 1) * Longer, MathF.Abs(across * 2 - 1) * Wider);
                return Smoothing.Ramp(lengthwise, Longer, 0.9f) * Smoothing.Ramp(sideways, Wider, 0.86f);
            }
        );
}
