/*
 * Loads the driving canvas, creates it hidden, and passes input reads, the car and visibility on
 * to its parts. LoadAsync has to finish before the members that touch the canvas are used, since
 * _hudHolder is null until then. Two switches decide what is seen: Show and Hide activate and
 * deactivate the root, while SetIsVisible sets a factor of 1 or 0 that multiplies the alpha. A HUD
 * that is shown but not visible is therefore active at alpha 0. Fades share the _fade field, and
 * setting the alpha kills the previous one.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Driving;

/// <summary>Owns the canvas with the driving controls and instruments. It is created once and kept for all races.</summary>
public sealed class CarMobileInputHUD(IAssetProvider assetProvider, ISceneObjectInstantiator instantiator, FrameTasks tasks)
    : IFirstPassLoader,
        ICarMobileInputHUD,
        ICarMobileInputReader,
        ICarDashboardUIController
{
    public const string AssetPath = "Torvik_Canvas";

    private const int PrewarmFrames = 4;

    private CarMobileInputHUDHolder _hudHolder = null!;
    /// <summary>
    /// Outlasts Show and Hide, so a HUD made invisible stays invisible when it is shown again.
    /// </summary>
    private bool _isVisible = true;
    private Tween? _fade;

    public int LoadPriority => 51;

    public float ThrottleInput => _hudHolder.CarMobileInputReader.ThrottleInput;
    public float BrakeInput => _hudHolder.CarMobileInputReader.BrakeInput;
    public float HandbrakeInput => _hudHolder.CarMobileInputReader.HandbrakeInput;
    public float SteerInput => _hudHolder.CarMobileInputReader.SteerInput;
    public bool IsGearShiftUpClicked => _hudHolder.CarMobileInputReader.IsGearShiftUpClicked;
    public bool IsGearShiftDownClicked => _hudHolder.CarMobileInputReader.IsGearShiftDownClicked;

    private float VisibilityFade => _isVisible ? 1 : 0;

    public async Task LoadAsync()
    {
        var (_, template) = await assetProvider.LoadRequiredAssetAsync<Template<CarMobileInputHUDHolder>>(AssetPath);
        _hudHolder = instantiator.InstantiateWithDependencies(template);
        _hudHolder.Hide();
    }

    public void ReadInput() => _hudHolder.CarMobileInputReader.ReadInput();

    public void SetCarController(ICarController carController) => _hudHolder.CarDashboardUI.SetCarController(carController);

    public async Task PrewarmAsync()
    {
        // Keeps the canvas active for a few frames ahead of its use. It ends hidden, even if it
        // was shown before the call.
        _hudHolder.Show();
        await tasks.Frames(PrewarmFrames);
        _hudHolder.Hide();
    }

    public void SetIsVisible(bool isVisible)
    {
        _isVisible = isVisible;
        // Kills a running fade and jumps to alpha 1 if visible, or 0 if not.
        SetAlpha(1);
        _hudHolder.CanvasGroup.Interactable = _hudHolder.CanvasGroup.BlocksInput = isVisible;
    }

    public void Show()
    {
        _hudHolder.Show();
        SetAlpha(1);
    }

    public Task ShowWithFadeAsync(float duration)
    {
        _hudHolder.Show();
        return FadeAsync(0, 1, duration);
    }

    public void Hide() => _hudHolder.Hide();

    public async Task HideWithFadeAsync(float duration)
    {
        // The root has to stay active until the fade has ended, or the fade would not be seen.
        await FadeAsync(1, 0, duration);
        _hudHolder.Hide();
    }

    private Task FadeAsync(float from, float to, float duration)
    {
        SetAlpha(from);
        var group = _hudHolder.CanvasGroup;
        // The factor is read when the fade starts: while _isVisible is false, a fade from 0 to 1
        // runs from 0 to 0.
        _fade = group.Host.Tweens.Play(group.FadeTo(to * VisibilityFade, duration).Eased(Ease.SineIn));
        return _fade.Ended;
    }

    private void SetAlpha(float alpha)
    {
        // Killed first, so that the old fade cannot overwrite the alpha set next.
        _fade?.Kill();
        _hudHolder.CanvasGroup.Alpha = alpha * VisibilityFade;
    }
}
