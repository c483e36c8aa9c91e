using Slipline.Content.Effects;
using Slipline.Engine.Drawing;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Ecs;
using Slipline.Game.Scoring;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>A soft light at the edge of the screen and threads of air over the road where a car has just passed. A longer row makes them stronger.</summary>
internal sealed class ClosePassGust : SeatLayout, IUpdate
{
    private const int Threads = 5;
    private const float Seconds = 0.5f;

    /// <summary>Half of the glow's width is beside the screen.</summary>
    private const float GlowWidth = 560;
    private const float GlowHeight = 380;

    /// <summary>The glow begins this far above the lower edge.</summary>
    private const float GlowAbove = 270;

    private const float GlowStrength = 0.16f;

    private static readonly Lazy<Texture> Edge = new(static () => EffectTextures.Paint("edge", 64, 64, SoftSpot));

    private readonly AirThread[] _threads = new AirThread[Threads];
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
        for (var i = 0; i < Threads; i++)
            gust._threads[i] = new AirThread(place);
        gust.Blowing.Track<float>(gust.Show).Key(0, 0).Key(Seconds, 1, Ease.Linear);
        return place;
    }

    private static Image Glow(Anchor corner) =>
        SoftPicture("Glow", Edge.Value).Sized(GlowWidth, GlowHeight).At(corner, -GlowWidth / 2, GlowAbove);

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
        for (var i = 0; i < Threads; i++)
            _threads[i].Scatter(pass.Side, (i + RandomSource.Looks.Value()) / Threads);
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

    private void Show(float progress)
    {
        var alpha = MathF.Min(progress * 10, 1) * (1 - progress * progress);
        var glow = Color.White.WithAlpha(alpha * GlowStrength * float.Lerp(0.6f, 1, _pass.Strength01));
        var clear = Color.White.WithAlpha(0);
        LeftGlow.Color = _pass.Side < 0 ? glow : clear;
        RightGlow.Color = _pass.Side > 0 ? glow : clear;

        foreach (var thread in _threads)
            thread.Show(progress, _isInSeat ? 0 : alpha * float.Lerp(0.5f, 0.8f, _pass.Strength01));
    }
}
