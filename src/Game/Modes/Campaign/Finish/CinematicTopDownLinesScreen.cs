using Slipline.Engine.Motion;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Campaign;

/// <summary>The black bars above and below the finish camera's picture.</summary>
public sealed class CinematicTopDownLinesScreen : FullScreenUI
{
    public required Timeline ShowTimeline { get; init; }

    protected override UIAnimation CreateShowAnimation() => new TimelineUIAnimation(ShowTimeline);
}
