/*
 * Binds the touch controls, the player's customization and driving aids, and the cameras of the
 * normal game.
 */
using Slipline.Engine.Injection;
using Slipline.Game.Driving;
using Slipline.Game.Garage;
using Slipline.Game.Presentation;

namespace Slipline.Game.App;

public static partial class FeaturesInstaller
{
    private static void BindMobileInputHUD(Bindings bind)
    {
        bind.Single<CarMobileInputHUD>();
    }

    private static void BindPlayerServices(Bindings bind)
    {
        bind.Single<PlayerCustomizationDefaultHashService>();
        bind.Single<PlayerCustomizationService>();
        bind.Single<PlayerManualGearboxService>();
        bind.Single<PlayerLineAssistService>();
        bind.Single<ModifyPlayerCarControllerGearboxOnChangeService>();
    }

    private static void BindCamera(Bindings bind)
    {
        bind.Single<GameFpvCameraUnderwaterEffectApplierService>();
        bind.Single<GameCameraService>();
        // The cameras enter injected lists in the order first person, third person, distant third
        // person. Each is followed by the service for its own custom values, so a new camera needs
        // both.
        bind.Single<FirstPersonRigGameCamera>();
        bind.Single<FirstPersonRigCameraCustomValuesService>();
        bind.Single<ThirdPersonRigGameCamera>();
        bind.Single<ThirdPersonRigCameraCustomValuesService>();
        bind.Single<DistantThirdPersonRigGameCamera>();
        bind.Single<DistantThirdPersonRigCameraCustomValuesService>();
    }
}
