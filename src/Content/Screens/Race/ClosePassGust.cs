using Slipline.Content.Effects;
using Slipline.Engine.Drawing;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Ecs;
using Slipline.Game.Scoring;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>A soft light at the edge of the screen and streaks of air over the road where a car has just passed. A longer row makes them stronger.</summary>
internal sealed class ClosePassGust : SeatLayout, IUpdate
{
    private const int Streaks = 5;
    private const float Seconds = 0.5f;

    /// <summary>Half of the glow's width is beside the screen. It begins this far above the lower edge.</summary>
    private const float GlowWidth = 560,
        GlowHeight = 380,
        GlowAbove = 270;
    private const float GlowStrength = 0.16f;

    /// <summary>The streaks fan out from about the horizon, between these distances from the middle of the screen.</summary>
    private const float HorizonAbove = 60,
        Nearest = 330,
        Farthest = 1050;

    /// <summary>Degrees below the horizontal between which the streaks lie: none crosses the sky.</summary>
    private const float Highest = 6,
        Lowest = 28;

    private static readonly Lazy<Texture> Thread = new(static () => EffectTextures.Paint("air", 128, 16, Taper));
    private static readonly Lazy<Texture> Edge = new(static () => EffectTextures.Paint("edge", 64, 64, SoftSpot));

    private readonly (Image Line, float Degrees, float Start)[] _streaks = new (Image, float, float)[Streaks];
    private ClosePassWatcher _passes = null!;
    private ClosePass _pass;
    private bool _isInSeat;

    public required Timeline Blowing { get; init; }
    public required Image LeftGlow { get; init; }
    public required Image RightGlow { get; init; }

    public static CanvasGroup Build()
    {
        var place = Layers(Glow(Anchor.BottomLeft).As(out var left), Glow(Anchor.BottomRight).As(out var right)).Filling().Named("Gust");
        var gust = place.SceneObject.Add(
            new ClosePassGust
            {
                Blowing = place.NewTimeline(),
                LeftGlow = left,
                RightGlow = right,
            }
        );
        for (var i = 0; i < Streaks; i++)
        {
            var streak = Soft("Streak", Thread.Value).At(Anchor.Center);
            gust._streaks[i].Line = streak;
            place.With(streak);
        }
        gust.Blowing.Track<float>(gust.Show).Key(0, 0).Key(Seconds, 1, Ease.Linear);
        return place;
    }

    private static Image Glow(Anchor corner) => Soft("Glow", Edge.Value).Sized(GlowWidth, GlowHeight).At(corner, -GlowWidth / 2, GlowAbove);

    private static Image Soft(string name, Texture texture) =>
        Element(
            name,
            new Image
            {
                Sprite = new Sprite(texture),
                Color = Color.White.WithAlpha(0),
                KeepsAspect = false,
            }
        );

    /// <summary>The alpha of a soft thread that gets thinner and fainter towards both ends.</summary>
    private static float Taper(float along, float across)
    {
        var thickness = MathF.Sin(along * MathF.PI);
        var inside = MathF.Max(0, 1 - MathF.Abs(across * 2 - 1) / MathF.Max(thickness, 0.01f));
        return thickness * inside * inside;
    }

    /// <summary>The alpha of a round spot without an edge.</summary>
    private static float SoftSpot(float x, float y)
    {
        var inside = MathF.Max(0, 1 - (new Vector2(x, y) * 2 - Vector2.One).LengthSquared());
        return inside * inside;
    }

    public void SetDependencies(MetaContext meta, GameContext game) => _passes = new ClosePassWatcher(meta, game);

    public void Update()
    {
        if (_passes.TakeNewPass() is not { } pass)
            return;
        _pass = pass;
        Scatter();
        Blowing.Restart();
    }

    /// <summary>In the driver's seat, the air would seem to blow through the cabin.</summary>
    protected override void Arrange(bool isInSeat) => _isInSeat = isInSeat;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _passes.Skip();
        Blowing.ShowEnd();
    }

    /// <summary>No gust looks like the one before.</summary>
    private void Scatter()
    {
        var random = RandomSource.Looks;
        for (var i = 0; i < Streaks; i++)
        {
            ref var streak = ref _streaks[i];
            streak.Degrees = float.Lerp(Highest, Lowest, (i + random.Value()) / Streaks);
            streak.Start = Nearest + random.Range(0f, 260f);
            streak.Line.RectTransform.SizeDelta = new Vector2(random.Range(200f, 620f), random.Range(10f, 18f));
            streak.Line.Transform.LocalEulerAngles = new Vector3(0, 0, -_pass.Side * streak.Degrees);
        }
    }

    private void Show(float progress)
    {
        var alpha = MathF.Min(progress * 10, 1) * (1 - progress * progress);
        var glow = Color.White.WithAlpha(alpha * GlowStrength * float.Lerp(0.6f, 1, _pass.Strength01));
        var clear = Color.White.WithAlpha(0);
        LeftGlow.Color = _pass.Side < 0 ? glow : clear;
        RightGlow.Color = _pass.Side > 0 ? glow : clear;

        foreach (var (line, degrees, start) in _streaks)
        {
            var (sin, cos) = MathF.SinCos(degrees * Angles.ToRadians);
            var distance = float.Lerp(start, Farthest, progress);
            line.RectTransform.AnchoredPosition = new Vector2(_pass.Side * cos * distance, HorizonAbove - sin * distance);
            line.Color = Color.White.WithAlpha(_isInSeat ? 0 : alpha * float.Lerp(0.5f, 0.8f, _pass.Strength01));
        }
    }
}
