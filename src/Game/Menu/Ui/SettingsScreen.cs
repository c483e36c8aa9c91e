/*
 * A settings screen with no content of its own: it is opened with a close action, its show and
 * hide handlers are empty, and both transitions use dummy animations.
 */
using Slipline.Game.Ui;

namespace Slipline.Game.Menu;

public readonly record struct SettingsScreenShowUIEntity(Action CloseAction);

public sealed class SettingsScreen : FullScreenUIBase, IFullScreenShowableWithParam<SettingsScreenShowUIEntity>, IFullScreenHideable
{
    public void OnShown(SettingsScreenShowUIEntity param) { }
    public void OnHidden() { }

    protected override UIAnimation CreateShowAnimation() => new DummyUIAnimation();
    protected override UIAnimation CreateHideAnimation() => new DummyUIAnimation();
}
