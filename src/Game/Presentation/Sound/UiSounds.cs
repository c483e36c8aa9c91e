/*
 * Connects events of the interface, the garage and the two currencies to short clips. LoadAsync
 * awaits all clips before it subscribes the first handler, so no handler runs without its clip.
 * ListenTo is called for each currency and keeps that currency's last values in captured
 * variables, while the time of the last counting sound is shared by both.
 */
using Slipline.Engine.Sound;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Presentation;

/// <summary>Plays a sound for each button press, depending on the button, and for money and bought cars.</summary>
public sealed class UiSounds(
    UiWorld world,
    IAssetProvider assets,
    IAudioSourceService player,
    IFullScreenUIService screens,
    FrameClock clock,
    MoneyController money,
    GemsController gems,
    IPlayerCarSkinController cars
) : IFirstPassLoader
{
    private const float Volume = 0.6f;

    /// <summary>A random change of pitch, so that many presses do not sound monotonous.</summary>
    private const float StepPitchSpread = 0.05f;

    private const float SecondsBetweenCounts = 0.06f;

    /// <summary>
    /// Real time of the last counting sound. Money and gems share it, so when both count at once
    /// they do not double the rate.
    /// </summary>
    private float _countedAt;

    public int LoadPriority => 1001;

    public async Task LoadAsync()
    {
        var (click, confirm, back) = (await Load("click"), await Load("confirm"), await Load("back"));
        var (step, refused, slide) = (await Load("focus"), await Load("refused"), await Load("slide"));
        var (buy, count, reward, unlocked) = (await Load("buy"), await Load("count"), await Load("reward"), await Load("unlocked"));
        // The return test comes first, so a button that is both return and main plays the back
        // sound.
        world.Clicked += button =>
            Play(
                button.IsReturn ? back
                : button.IsMain ? confirm
                : click
            );
        world.Stepped += () => Play(step, 1 + RandomSource.Looks.Range(-StepPitchSpread, StepPitchSpread));
        world.Refused += _ => Play(refused);
        screens.SubscribeUIShown<LoadingCurtainBetweenMenuAndGame>(() => Play(slide));
        cars.SkinUnlocked += _ =>
        {
            // A won car has its fanfare on the screen that presents it.
            if (screens.IsShown<SkinsStoreScreen>())
                Play(unlocked);
        };
        ListenTo(money, buy, count, reward);
        ListenTo(gems, buy, count, reward);
    }

    private void ListenTo(SoftCurrencyController currency, AudioClip buy, AudioClip count, AudioClip reward)
    {
        // Last known real balance. The first handler uses it to detect spending, and the second to
        // tell when the displayed number has arrived.
        var balance = currency.GetActualSoftCurrencyCount();
        currency.ActualSoftCurrencyCountChanged += () =>
        {
            if (currency.GetActualSoftCurrencyCount() < balance && screens.IsShown<SkinsStoreScreen>())
                Play(buy);
            // Updated on each change and on any screen, but only after the comparison above, which
            // needs the old value.
            balance = currency.GetActualSoftCurrencyCount();
        };
        var shown = currency.GetVisualSoftCurrencyCount();
        currency.VisualSoftCurrencyCountChanged += () =>
        {
            var before = shown;
            // Updated before the early return, so that a change nobody hears still counts for the
            // next comparison.
            shown = currency.GetVisualSoftCurrencyCount();
            if (shown <= before || !(screens.IsShown<CurrenciesScreenWithTopBar>() || screens.IsShown<FinishScreen>()))
                return;
            // If the balance goes from 100 to 150 and the display runs through 120 and 140, those
            // steps play the counting sound, at least 0.06 s apart, and 150 plays the reward sound
            // whatever the gap.
            if (shown == balance)
                Play(reward);
            else if (clock.RealTime - _countedAt >= SecondsBetweenCounts)
            {
                _countedAt = clock.RealTime;
                Play(count);
            }
        };
    }

    private async Task<AudioClip> Load(string name) => (await assets.LoadRequiredAssetAsync<AudioClip>("sounds/ui/" + name)).Asset;

    private void Play(AudioClip clip, float pitch = 1) => player.Play2DSoundAsync(clip, Volume, pitch, default).Forget();
}
