using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Ecs;
using Slipline.Game.Scoring;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>A glow and streaks of air at the edge of the screen where a car has just passed. A longer row makes them stronger.</summary>
internal sealed class ClosePassGust : UiComponent, IUpdate
{
    private const int Streaks = 9;
    private const float Seconds = 0.5f,
        GlowWidth = 300;

    /// <summary>The streaks fan out from about the horizon, between these distances from the middle of the screen.</summary>
    private const float HorizonAbove = 70,
        Nearest = 330,
        Farthest = 1050;

    private readonly List<Image> _streaks = [];
    private ClosePassWatcher _passes = null!;
    private ClosePass _pass;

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
            var streak = Box(Color.White.WithAlpha(0), 8).Sized(300 + 130 * (i * 7 % 3), 7 + 5 * (i * 5 % 3)).At(Anchor.Center);
            streak.ShadesSideways = true;
            place.With(streak);
            gust._streaks.Add(streak);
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
        Blowing.Restart();
    }

    protected override void OnEnabled()
    {
        _passes.Skip();
        Blowing.ShowEnd();
    }

    private void Show(float progress)
    {
        var alpha = MathF.Min(progress * 10, 1) * (1 - progress * progress);
        var glow = Theme.Accent.WithAlpha(alpha * float.Lerp(0.15f, 0.27f, _pass.Strength01));
        var clear = Theme.Accent.WithAlpha(0);
        LeftGlow.Color = _pass.Side < 0 ? glow : clear;
        LeftGlow.ColorBelow = clear;
        RightGlow.Color = clear;
        RightGlow.ColorBelow = _pass.Side > 0 ? glow : clear;

        for (var i = 0; i < _streaks.Count; i++)
        {
            var degrees = 12 - 3.8f * i;
            var (sin, cos) = MathF.SinCos(degrees * Angles.ToRadians);
            var distance = float.Lerp(Nearest + 70 * (i * 5 % 4), Farthest, progress);
            _streaks[i].RectTransform.AnchoredPosition = new Vector2(_pass.Side * cos * distance, HorizonAbove + sin * distance);
            _streaks[i].Transform.LocalEulerAngles = new Vector3(0, 0, _pass.Side > 0 ? degrees : 180 - degrees);
            _streaks[i].ColorBelow = Color.White.WithAlpha(alpha * float.Lerp(0.6f, 1, _pass.Strength01));
        }
    }
}
