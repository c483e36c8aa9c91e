using Slipline.Engine.Sound;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Presentation.Sound;

/// <summary>Answers every press in a menu with a sound that says what kind of step it was.</summary>
public sealed class UiSounds(UiWorld world, IAssetProvider assets, IAudioSourceService player, IFullScreenUIService screens) : IFirstPassLoader
{
    private const float Volume = 0.6f;

    public int LoadPriority => 1001;

    public async Task LoadAsync()
    {
        var (click, confirm, back) = (await Load("click"), await Load("confirm"), await Load("back"));
        var (step, refused, slide) = (await Load("focus"), await Load("refused"), await Load("slide"));
        world.Clicked += button => Play(button.IsBack ? back : button.IsMain ? confirm : click);
        world.Stepped += () => Play(step);
        world.Refused += _ => Play(refused);
        screens.SubscribeUIShown<LoadingCurtainBetweenMenuAndGame>(() => Play(slide));
    }

    private async Task<AudioClip> Load(string name) => (await assets.LoadRequiredAssetAsync<AudioClip>("sounds/ui/" + name)).Asset;

    private void Play(AudioClip clip) => player.Play2DSoundAsync(clip, Volume, 1, default).Forget("A sound of the menu");
}
