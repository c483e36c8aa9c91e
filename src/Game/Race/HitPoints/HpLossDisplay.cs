using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Race;

/// <summary>Shows the hit points lost in a hit as a number, and as a part of the bar that shrinks with a delay.</summary>
public sealed class HpLossDisplay : UiComponent, IPlayerHP_UI_Listener
{
    private IPlayerHP_UI_Service _hitPoints = null!;
    private IStringBuilderService _texts = null!;
    private int _hp;
    private int _lostFrom;
    private int _maxHp;

    public required Image Trail { get; init; }
    public required Label Loss { get; init; }

    /// <summary>Drives <see cref="ShowTrail"/> from 1 to 0.</summary>
    public required Timeline Hit { get; init; }

    public void SetDependencies(IPlayerHP_UI_Service hitPoints, IStringBuilderService texts) => (_hitPoints, _texts) = (hitPoints, texts);

    public void UpdateHP(int hp, int maxHp)
    {
        var before = _hp;
        (_hp, _maxHp) = (hp, maxHp);
        if (hp > before)
            Hit.ShowEnd();
        if (hp >= before)
            return;
        // Hits in quick succession are added up to one number.
        if (!Hit.IsPlaying)
            _lostFrom = before;
        Loss.SetText(_texts.CleanReusableSb.Append('-').AppendInt((int)MathF.Round(100f * (_lostFrom - hp) / maxHp)).Append('%'));
        Hit.Restart();
    }

    public void SetHpVisible(bool isVisible) { }

    public void ShowTrail(float share) => Trail.FillAmount = _maxHp > 0 && share > 0 ? float.Lerp(_hp, _lostFrom, share) / _maxHp : 0;

    protected override void OnEnabled()
    {
        _hp = 0;
        Hit.ShowEnd();
        _hitPoints.SubscribeOnHpUpdates(this);
    }

    protected override void OnDisabled() => _hitPoints.UnsubscribeOnHpUpdates(this);
}
