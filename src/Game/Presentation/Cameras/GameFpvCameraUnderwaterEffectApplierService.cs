/*
 * Turns the muffling and the seat volume of car sounds on and off as the camera enters or leaves a
 * first-person mode. LoadAsync subscribes to the camera events, and the handlers go by ShownMode,
 * so leaving the FPV_Rig seat for an outside view also ends the effect although the player's
 * choice is unchanged. _isUnderwaterActivated keeps the on and off calls paired.
 */
using Slipline.Engine;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>Muffles the sound of cars in the driver's seat, as through closed windows.</summary>
public sealed class GameFpvCameraUnderwaterEffectApplierService(
    IGameCameraService camera,
    ICarUnderwaterEffectService carMuffler,
    ICarSoundService carSound,
    GameHost host
) : IFirstPassLoader
{
    /// <summary>
    /// A change between FPV and FPV_Rig raises the event too, but must not apply the effect twice.
    /// </summary>
    private bool _isUnderwaterActivated;

    public int LoadPriority => 50007;

    private bool IsFpvCameraMode => camera.ShownMode is GameCameraMode.FPV or GameCameraMode.FPV_Rig;

    public Task LoadAsync()
    {
        camera.onCameraShown += () =>
        {
            if (IsFpvCameraMode)
                TryActivateEffect();
        };
        camera.onCameraHidden += TryDiscardEffect;
        camera.onCameraModeChanged += () =>
        {
            if (IsFpvCameraMode)
                TryActivateEffect();
            else
                TryDiscardEffect();
        };
        return Task.CompletedTask;
    }

    private void TryActivateEffect()
    {
        if (_isUnderwaterActivated)
            return;
        _isUnderwaterActivated = true;
        carMuffler.ApplyUnderwaterEffect();
        carSound.SetFpvVolume(Torvik_Settings.Of(host).fpvVolume);
    }

    private void TryDiscardEffect()
    {
        if (!_isUnderwaterActivated)
            return;
        _isUnderwaterActivated = false;
        carMuffler.DiscardUnderwaterEffect();
        carSound.SetFpvVolume(1);
    }
}
