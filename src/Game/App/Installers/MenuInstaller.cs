/*
 * Registers the services of the menu: the strategy for entering it, the car's preview, selection
 * and test drive, the camera and the sounds.
 */
using Slipline.Engine.Injection;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Presentation;

namespace Slipline.Game.App;

public static class MenuInstaller
{
    public static void InstallBindings(Bindings bind)
    {
        bind.Single<EnterMenuStateStrategy>();
        bind.Single<PlayerCarPreview>();
        bind.Single<PlayerCarSelector>();
        bind.Single<PlayerCarTestDrive>();
        bind.Single<MenuCameraService>();
        bind.Single<UiSounds>();
    }
}
