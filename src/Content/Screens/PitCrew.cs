using Slipline.Engine.Ui;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

/// <summary>Shows how far a pit stop has come: a clock that runs down, and the jobs that get done one after another.</summary>
public sealed class PitCrew : IProgressBar
{
    private float _progress;

    public required Image Ring { get; init; }
    public required Label Seconds { get; init; }
    public required IReadOnlyList<(Image Bar, Image Icon)> Jobs { get; init; }

    public override float GetProgress01() => _progress;

    public override void SetProgress01(float progress)
    {
        Ring.FillAmount = _progress = progress;
        Seconds.Text = $"{MathF.Ceiling((1 - progress) * PitStopScreen.Duration)}";
        for (var i = 0; i < Jobs.Count; i++)
        {
            var done = progress * Jobs.Count - i;
            Jobs[i].Bar.FillAmount = done;
            Jobs[i].Icon.Color =
                done >= 1 ? Theme.Accent
                : done > 0 ? Theme.Text
                : Theme.FaintText;
        }
    }
}
