using Slipline.Content.Effects;
using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>A thin streak of air that flies past the viewer, over the road and what lies beside it.</summary>
internal sealed class AirThread
{
    /// <summary>The threads fan out from about the horizon, so far above the middle of the screen.</summary>
    private const float HorizonAbove = 60;

    /// <summary>Distance from the middle of the screen at which threads begin.</summary>
    private const float MinDistance = 700;

    /// <summary>Distance from the middle of the screen at which threads end.</summary>
    private const float MaxDistance = 1150;

    /// <summary>Degrees below the horizontal: no thread crosses the sky.</summary>
    private const float MinAngle = 6;

    /// <summary>Degrees below the horizontal.</summary>
    private const float MaxAngle = 28;

    private static readonly Lazy<Texture> Thread = new(static () => EffectTextures.Paint("air", 128, 16, Taper));

    private readonly Image _line = SoftPicture("Air", Thread.Value).At(Anchor.Center);
    private Vector2 _way;
    private float _start;

    public AirThread(UiComponent place) => place.With(_line);

    /// <summary>No thread looks like the one before.</summary>
    /// <param name="side">-1 for the left, 1 for the right.</param>
    /// <param name="share">Its place between the highest and the lowest thread.</param>
    public void Scatter(float side, float share)
    {
        var random = RandomSource.Looks;
        var degrees = float.Lerp(MinAngle, MaxAngle, share);
        var (sin, cos) = MathF.SinCos(degrees * Angles.ToRadians);
        _way = new Vector2(side * cos, -sin);
        _start = MinDistance + random.Range(0f, 160f);
        _line.RectTransform.SizeDelta = new Vector2(random.Range(180f, 380f), random.Range(12f, 22f));
        _line.Transform.LocalEulerAngles = new Vector3(0, 0, -side * degrees);
    }

    /// <param name="progress">0 near the horizon, 1 beside the viewer.</param>
    public void Show(float progress, float alpha)
    {
        _line.RectTransform.AnchoredPosition = new Vector2(0, HorizonAbove) + _way * float.Lerp(_start, MaxDistance, progress);
        _line.Color = Color.White.WithAlpha(alpha);
    }

    /// <summary>The alpha of a soft thread that gets thinner and fainter towards both ends.</summary>
    private static float Taper(float along, float across)
    {
        var thickness = MathF.Sin(along * MathF.PI);
        var inside = MathF.Max(0, 1 - MathF.Abs(across * 2 - 1) / MathF.Max(thickness, 0.01f));
        return thickness * inside * inside;
    }
}
