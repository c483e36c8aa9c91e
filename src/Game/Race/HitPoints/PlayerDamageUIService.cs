using Slipline.Game.Driving;
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>Tints the screen by the damage of the player's car, and flashes at each hit.</summary>
public interface IPlayerDamageUIService
{
    void ShowScreen();
    void HideScreen();
    void AnimateDamage(int hpLeft, int damage);
    void ReviveHp(int hp);

    /// <summary>A flash without a lasting tint, for modes without hit points.</summary>
    void AnimateStrongHit();
}

public sealed class PlayerDamageUIService(IFullScreenUIService screens) : IPlayerDamageUIService
{
    public void ShowScreen() => screens.ShowAsync<DamageEffectScreen>().Forget();

    public void HideScreen() => screens.HideAsync<DamageEffectScreen>().Forget();

    public void AnimateDamage(int hpLeft, int damage) => screens.FindUI<DamageEffectScreen>()!.AnimateDamage(hpLeft, damage);

    public void ReviveHp(int hp) => screens.FindUI<DamageEffectScreen>()!.ReviveHp(hp);

    public void AnimateStrongHit()
    {
        screens.InstantShow<DamageEffectScreen>();
        screens.FindUI<DamageEffectScreen>()!.AnimateStrongHitAndHideUI();
    }
}
