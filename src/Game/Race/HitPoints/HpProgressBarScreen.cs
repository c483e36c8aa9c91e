/*
 * Displays hit points as a bar, a percentage and a blended colour. The component listens to the
 * service only while it is enabled. Subscribing delivers the last known values at once, so the
 * display is current before the next change arrives.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>Shows the player's hit points as a bar and in percent.</summary>
public sealed class HpProgressBarScreen : UiComponent, IPlayerHP_UI_Listener
{
    private IPlayerHP_UI_Service _playerHpUIService = null!;
    private IStringBuilderService _texts = null!;

    public required SceneObject Holder { get; init; }
    public required IProgressBar ProgressBar { get; init; }
    public required Label Label { get; init; }
    public required Graphic[] ColorBars { get; init; }
    public required Color MaxHpColor { get; init; }
    public required Color MinHpColor { get; init; }

    /// <summary>The shares of the hit points between which the colour blends.</summary>
    public required Vector2 ColorClampRange01 { get; init; }

    public void SetDependencies(IPlayerHP_UI_Service playerHpUIService, IStringBuilderService texts) =>
        (_playerHpUIService, _texts) = (playerHpUIService, texts);

    public void UpdateHP(int hp, int maxHp)
    {
        // Without a maximum, as before the first report, the bar counts as full. The clamp keeps
        // 120 of 100 at a share of 1.
        var left = maxHp > 0 ? Math.Clamp((float)hp / maxHp, 0, 1) : 1;
        // Halves go to the even number: 1 of 8 is 12.5 and shows 12%, 3 of 8 is 37.5 and shows
        // 38%.
        Label.SetText(_texts.CleanReusableSb.AppendInt((int)MathF.Round(left * 100, MidpointRounding.ToEven)).Append('%'));
        ProgressBar.SetProgress01(left);
        var color = Color.Lerp(MinHpColor, MaxHpColor, left.RemapClampedTo01(ColorClampRange01));
        foreach (var bar in ColorBars)
            bar.Color = color;
    }

    public void SetHpVisible(bool isVisible) => Holder.SetActive(isVisible);

    protected override void OnEnabled() => _playerHpUIService.SubscribeOnHpUpdates(this);

    protected override void OnDisabled() => _playerHpUIService.UnsubscribeOnHpUpdates(this);
}
