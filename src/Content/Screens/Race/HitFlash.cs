/*
 * Turns each loss of hit points into a glow that fades within 0.4 seconds. UpdateHP compares the
 * reported value with the last one in _hp, turns the share lost into a peak alpha and restarts
 * Flash. That timeline drives Show from 1 down to 0, which scales the peak.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Foundation;
using Slipline.Game.Race;

namespace Slipline.Content.Screens;

/// <summary>A short glow from the edges of the screen at each hit. The crash itself stays in clear view.</summary>
internal sealed class HitFlash : UiComponent, IPlayerHP_UI_Listener
{
    private const float Seconds = 0.4f;

    /// <summary>
    /// A loss of 15 out of 100 is a share of 0.15, halfway through the input range, so the glow
    /// peaks at an alpha of 0.29.
    /// </summary>
    private static readonly RemapValue GlowFromShareLost = new(0, 0.3f, 0.16f, 0.42f);

    private IPlayerHP_UI_Service _hitPoints = null!;
    private int _hp;
    private float _glowAlpha;

    public required Image Glow { get; init; }
    public required Timeline Flash { get; init; }

    public static void AddTo(Image screen, Image glow)
    {
        screen.With(glow);
        var flash = screen.SceneObject.Add(new HitFlash { Glow = glow, Flash = screen.NewTimeline() });
        flash.Flash.Track<float>(flash.Show).Key(0, 1).Key(Seconds, 0, Ease.QuadOut);
    }

    public void SetDependencies(IPlayerHP_UI_Service hitPoints) => _hitPoints = hitPoints;

    public void UpdateHP(int hp, int maxHp)
    {
        var lost = _hp - hp;
        _hp = hp;
        if (lost <= 0)
            return;
        _glowAlpha = ((float)lost / maxHp).RemapClamped(GlowFromShareLost);
        Flash.Restart();
    }

    public void SetHpVisible(bool isVisible) { }

    protected override void OnEnabled()
    {
        // With 0 as the last value, the first report after enabling counts as a gain and can't
        // flash.
        _hp = 0;
        Flash.ShowEnd();
        _hitPoints.SubscribeOnHpUpdates(this);
    }

    protected override void OnDisabled() => _hitPoints.UnsubscribeOnHpUpdates(this);

    private void Show(float strength) => Glow.Color = Glow.Color.WithAlpha(strength * _glowAlpha);
}
