using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

/// <summary>Shows the progress of a pit stop by an animation, a bar and the seconds left.</summary>
public sealed class PitCrew : IProgressBar
{
    public required Timeline Film { get; init; }
    public required IProgressBar Bar { get; init; }
    public required Label Seconds { get; init; }

    public override float GetProgress01() => Film.Time;

    public override void SetProgress01(float progress)
    {
        Film.Time = progress;
        Film.Evaluate();
        Bar.SetProgress01(progress);
        Seconds.Text = $"{MathF.Ceiling((1 - progress) * PitStopScreen.Duration)}";
    }
}
