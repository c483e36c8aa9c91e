using Slipline.Engine.Ui;
using Slipline.Game.Race;

namespace Slipline.Content.Screens;

/// <summary>Keeps a part of the HUD off the picture of a crash.</summary>
internal sealed class HiddenDuringCrash : UiComponent, IPlayerHP_UI_Listener, IUpdate
{
    /// <summary>Share of the hit points that a crash costs at least.</summary>
    private const float LeastShareLost = 0.03f;

    private const float SecondsHidden = 1.6f,
        SecondsOut = 0.08f,
        SecondsIn = 0.35f;

    private IPlayerHP_UI_Service _hitPoints = null!;
    private int _hp;
    private float _secondsLeft;

    public required CanvasGroup Group { get; init; }

    public static CanvasGroup Layer(params ReadOnlySpan<UiComponent?> parts)
    {
        var layer = Parts.Layers(parts).Filling();
        layer.SceneObject.Add(new HiddenDuringCrash { Group = layer });
        return layer;
    }

    public void SetDependencies(IPlayerHP_UI_Service hitPoints) => _hitPoints = hitPoints;

    public void UpdateHP(int hp, int maxHp)
    {
        if (_hp - hp > LeastShareLost * maxHp)
            _secondsLeft = SecondsHidden;
        _hp = hp;
    }

    public void SetHpVisible(bool isVisible) { }

    public void Update()
    {
        _secondsLeft -= Host.Clock.DeltaTime;
        var (target, seconds) = _secondsLeft > 0 ? (0, SecondsOut) : (1, SecondsIn);
        Group.Alpha = Smoothing.MoveTowards(Group.Alpha, target, Host.Clock.UnscaledDeltaTime / seconds);
    }

    protected override void OnEnabled()
    {
        (_hp, _secondsLeft, Group.Alpha) = (0, 0, 1);
        _hitPoints.SubscribeOnHpUpdates(this);
    }

    protected override void OnDisabled() => _hitPoints.UnsubscribeOnHpUpdates(this);
}
