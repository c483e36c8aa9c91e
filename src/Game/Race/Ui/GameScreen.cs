using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>What the player sees of a race besides the road.</summary>
public sealed class GameScreen : FullScreenUI, ICountdownScreen
{
    public void ClearViewBeforeGameStart() { }
    public void OnCountdownTik(int tik) { }
    public void OnCountdownFinished() { }

    protected override UIAnimation CreateShowAnimation() => new DummyUIAnimation();
    protected override UIAnimation CreateHideAnimation() => new DummyUIAnimation();
}
