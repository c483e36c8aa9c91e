using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>The shadow right under a car, which makes it stand on the ground.</summary>
public static class ContactShadow
{
    private const float Wider = 1.42f,
        Longer = 1.34f,
        Lift = 0.015f,
        UnderBody = 0.86f;

    /// <summary>In half lengths and half widths of the car.</summary>
    private static readonly Vector2 TyrePlace = new(0.64f, 0.84f),
        TyreReach = new(0.38f, 0.40f);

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
    /// Darkest right under the four tyres, where the chase camera sees the car touch the road. Behind the bumper it soon fades: a black
    /// patch there would swallow the tyres, and the car would seem to hover.
    /// </summary>
    private static Texture Paint() =>
        EffectTextures.Paint(
            "under car",
            96,
            48,
            static (along, across) =>
            {
                var (lengthwise, sideways) = (MathF.Abs(along * 2 - 1) * Longer, MathF.Abs(across * 2 - 1) * Wider);
                var body = UnderBody * Smoothing.Ramp(lengthwise, Longer, 0.66f) * Smoothing.Ramp(sideways, Wider, 0.72f);
                var fromTyre = new Vector2((lengthwise - TyrePlace.X) / TyreReach.X, (sideways - TyrePlace.Y) / TyreReach.Y).Length();
                return MathF.Max(body, Smoothing.Ramp(fromTyre, 1, 0.4f));
            }
        );
}
