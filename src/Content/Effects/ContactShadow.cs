using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>The shadow right under a car, which makes it stand on the ground.</summary>
public static class ContactShadow
{
    private const float Wider = 1.42f;
    private const float Longer = 1.34f;
    private const float Lift = 0.015f;
    private const float UnderBody = 0.9f;

    /// <summary>Where the body's shadow ends and is darkest behind the car, in half lengths and half widths of the car.</summary>
    private static readonly Vector2 Behind = new(Longer, 0.88f);

    /// <summary>The same ahead of the car.</summary>
    private static readonly Vector2 Ahead = new(Longer, 0.66f);

    /// <summary>The same beside the car.</summary>
    private static readonly Vector2 Beside = new(1.3f, 0.76f);

    /// <summary>In half lengths and half widths of the car.</summary>
    private static readonly Vector2 TyrePlace = new(0.64f, 0.84f);

    /// <summary>In half lengths and half widths of the car.</summary>
    private static readonly Vector2 TyreReach = new(0.38f, 0.40f);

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
    /// Darkest right under the four tyres, where the chase camera sees the car touch the road. It shows a little behind the bumper, to
    /// ground the car where no sun reaches the road; a longer one would swallow the tyres, and the car would seem to hover.
    /// </summary>
    private static Texture Paint() =>
        EffectTextures.Paint(
            "under car",
            96,
            48,
            static (along, across) =>
            {
                var (lengthwise, sideways) = (MathF.Abs(along * 2 - 1) * Longer, MathF.Abs(across * 2 - 1) * Wider);
                var end = along < 0.5f ? Behind : Ahead;
                var body = UnderBody * Smoothing.Ramp(lengthwise, end.X, end.Y) * Smoothing.Ramp(sideways, Beside.X, Beside.Y);
                var fromTyre = new Vector2((lengthwise - TyrePlace.X) / TyreReach.X, (sideways - TyrePlace.Y) / TyreReach.Y).Length();
                return MathF.Max(body, Smoothing.Ramp(fromTyre, 1, 0.4f));
            }
        );
}
