using Slipline.Game.Ui;

namespace Slipline.Game.Menu;

/// <summary>What the player owns, and the ways back and to the settings, above all menu screens.</summary>
public sealed class CurrenciesScreenWithTopBar : FullScreenUI
{
    protected override UIAnimation CreateShowAnimation() => new DummyUIAnimation();
    protected override UIAnimation CreateHideAnimation() => new DummyUIAnimation();
}
