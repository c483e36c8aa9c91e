using Slipline.Content.Effects;
using Slipline.Engine.Drawing;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Ecs;
using Slipline.Game.Scoring;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>A glow and streaks of air at the edge of the screen where a car has just passed. A longer row makes them stronger.</summary>
internal sealed class ClosePassGust : SeatLayout, IUpdate
{
    private const int Streaks = 9;
    private const float Seconds = 0.5f,
        GlowWidth = 300;

    /// <summary>The streaks fan out from about the horizon, between these distances from the middle of the screen.</summary>
    private const float HorizonAbove = 70,
        Nearest = 330,
        Farthest = 1050;

    /// <summary>Degrees above the horizontal between which the streaks lie.</summary>
    private const float Highest = 14,
        Lowest = -24;

    /// <summary>A thread that fades towards both ends.</summary>
    private static readonly Lazy<Texture> Thread = new(static () =>
        EffectTextures.Paint("air", 128, 8, static (x, y) => MathF.Sin(x * MathF.PI) * MathF.Sqrt(MathF.Sin(y * MathF.PI)))
    );

    private readonly (Image Line, float Degrees, float Start)[] _streaks = new (Image, float, float)[Streaks];
    private ClosePassWatcher _passes = null!;
    private ClosePass _pass;
    private bool _isInSeat;

    public required Timeline Blowing { get; init; }
    public required Image LeftGlow { get; init; }
    public required Image RightGlow { get; init; }

    public static CanvasGroup Build()
    {
        var place = Layers(Shade(Anchor.Left, GlowWidth, 0).As(out var left), Shade(Anchor.Right, GlowWidth, 0).As(out var right))
            .Filling()
            .Named("Gust");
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
            var look = new Image
            {
                Sprite = new Sprite(Thread.Value),
                Color = Color.White.WithAlpha(0),
                KeepsAspect = false,
            };
            gust._streaks[i].Line = Element("Streak", look).At(Anchor.Center);
            place.With(look);
        }
        gust.Blowing.Track<float>(gust.Show).Key(0, 0).Key(Seconds, 1, Ease.Linear);
        return place;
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
            streak.Line.RectTransform.SizeDelta = new Vector2(random.Range(200f, 620f), random.Range(4f, 8f));
            streak.Line.Transform.LocalEulerAngles = new Vector3(0, 0, _pass.Side * streak.Degrees);
        }
    }

    private void Show(float progress)
    {
        var alpha = MathF.Min(progress * 10, 1) * (1 - progress * progress);
        var glow = Theme.Accent.WithAlpha(alpha * float.Lerp(0.075f, 0.135f, _pass.Strength01));
        var clear = Theme.Accent.WithAlpha(0);
        LeftGlow.Color = _pass.Side < 0 ? glow : clear;
        LeftGlow.ColorBelow = clear;
        RightGlow.Color = clear;
        RightGlow.ColorBelow = _pass.Side > 0 ? glow : clear;

        foreach (var (line, degrees, start) in _streaks)
        {
            var (sin, cos) = MathF.SinCos(degrees * Angles.ToRadians);
            var distance = float.Lerp(start, Farthest, progress);
            line.RectTransform.AnchoredPosition = new Vector2(_pass.Side * cos * distance, HorizonAbove + sin * distance);
            line.Color = Color.White.WithAlpha(_isInSeat ? 0 : alpha * float.Lerp(0.5f, 0.8f, _pass.Strength01));
        }
    }
}
