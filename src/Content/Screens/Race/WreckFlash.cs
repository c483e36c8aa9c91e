using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Race;

namespace Slipline.Content.Screens;

/// <summary>The blow that wrecks the car blinds for a moment.</summary>
internal sealed class WreckFlash : UiComponent, IPlayerHP_UI_Listener
{
    private const float Seconds = 0.4f,
        Strength = 0.75f;

    private IPlayerHP_UI_Service _hitPoints = null!;
    private int _hp;

    public required Timeline Flash { get; init; }

    public static void AddTo(Image screen)
    {
        screen.With(Parts.Box(Color.Clear, 0).Filling().Hidden().As(out var light));
        var flash = screen.SceneObject.Add(new WreckFlash { Flash = screen.NewTimeline() }).Flash;
        flash
            .Track<float>(alpha =>
            {
                light.SceneObject.SetActive(alpha > 0);
                light.Color = Color.Hex(0xFFF1E0, alpha);
            })
            .Key(0, Strength)
            .Key(Seconds, 0, Ease.CubicOut);
    }

    public void SetDependencies(IPlayerHP_UI_Service hitPoints) => _hitPoints = hitPoints;

    public void UpdateHP(int hp, int maxHp)
    {
        if (hp == 0 && _hp > 0)
            _ = Flash.PlayFromStart();
        _hp = hp;
    }

    public void SetHpVisible(bool isVisible) { }

    protected override void OnEnabled()
    {
        _hp = 0;
        Flash.ShowEnd();
        _hitPoints.SubscribeOnHpUpdates(this);
    }

    protected override void OnDisabled() => _hitPoints.UnsubscribeOnHpUpdates(this);
}
