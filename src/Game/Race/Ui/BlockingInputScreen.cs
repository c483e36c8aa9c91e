using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>Invisible: while it is shown, nothing behind it can be pressed.</summary>
public sealed class BlockingInputScreen : FullScreenUI
{
    protected override UIAnimation CreateShowAnimation() => new DummyUIAnimation();

    protected override UIAnimation CreateHideAnimation() => new DummyUIAnimation();
}
