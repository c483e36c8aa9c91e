using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Battle;

/// <summary>One car's bar. While it drains, the part that will be lost in the next seconds flickers.</summary>
public sealed class BattleSideBar : IProgressBar
{
    private const float TipSeconds = 3;
    private const float FlickersPerSecond = 2.5f;

    private float _progress = 1;

    public required Image Fill { get; init; }

    /// <summary>Drawn under the fill, which is shorter by the part that flickers.</summary>
    public required Image Tip { get; init; }

    public override float GetProgress01() => _progress;

    public override void SetProgress01(float progress)
    {
        _progress = Math.Clamp(progress, 0, 1);
        Tip.FillAmount = _progress;
    }

    /// <param name="perSecond">The share of the whole bar; 0 for the leader.</param>
    public void ShowDrain(float perSecond)
    {
        Fill.FillAmount = _progress - perSecond * TipSeconds;
        var wave = MathF.Sin(Host.Clock.Time * FlickersPerSecond * MathF.Tau);
        Tip.Color = Tip.Color.WithAlpha(perSecond > 0 ? 0.75f + 0.25f * wave : 0);
    }
}
