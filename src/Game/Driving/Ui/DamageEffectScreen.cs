using Slipline.Game.Ui;

namespace Slipline.Game.Driving;

/// <summary>Tints the picture by how badly the car is hurt.</summary>
public sealed class DamageEffectScreen : FullScreenUI
{
    protected override UIAnimation CreateShowAnimation() => new DummyUIAnimation();
    protected override UIAnimation CreateHideAnimation() => new DummyUIAnimation();
}
