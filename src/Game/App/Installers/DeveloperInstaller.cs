/*
 * Turns the flags of the loaded developer settings into bindings. PutEditorSafeOnPause is bound
 * whatever they say, while older cameras and gizmos are simply absent when switched off. The panel
 * and the console are different: either the real or the dummy pair is bound, so that their users
 * can be built in both cases.
 */
using Slipline.Engine.Injection;
using Slipline.Engine.Saving;
using Slipline.Game.Developer;
using Slipline.Game.Presentation;

namespace Slipline.Game.App;

/// <summary>Binds what developer.json switches on. It comes last, so that it replaces the do-nothing services.</summary>
public static class DeveloperInstaller
{
    public static void InstallBindings(Bindings bind, SaveFolder data, DeveloperSettings developer)
    {
        bind.Single<PutEditorSafeOnPause>();
        if (developer.OlderCameras)
            BindOlderCameras(bind);
        if (developer.Gizmos)
            bind.Single<GizmosLoader>();
        if (developer.DevPanel)
            BindDevPanel(bind, data);
        else
            BindDummyDevPanel(bind);
    }

    private static void BindOlderCameras(Bindings bind)
    {
        // Each camera is bound with the service for its custom values. They come on top of the rig
        // cameras from FeaturesInstaller and follow them in injected lists.
        bind.Single<ThirdPersonGameCamera>();
        bind.Single<ThirdPersonCameraCustomValuesService>();
        bind.Single<FirstPersonGameCamera>();
        bind.Single<FirstPersonCameraCustomValuesService>();
    }

    private static void BindDevPanel(Bindings bind, SaveFolder data)
    {
        bind.Single<DevPanel>();
        bind.Single<DebugConsole>();
        bind.Single<FrameRateMeter>();
        bind.Single<SavedGameEraser>(data).Itself();
    }

    /// <summary>
    /// FrameRateMeter and SavedGameEraser have no dummy, so code that runs without the panel must
    /// not require them.
    /// </summary>
    private static void BindDummyDevPanel(Bindings bind)
    {
        bind.Single<DummyDevPanel>();
        bind.Single<DummyDebugConsole>();
    }
}
