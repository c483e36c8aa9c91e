/*
 * Registers what LoadGSM drives during start-up, such as the splash and the start state's chooser.
 */
using Slipline.Engine.Injection;

namespace Slipline.Game.App;

public static class LoaderGSMInstaller
{
    public static void InstallBindings(Bindings bind)
    {
        bind.Single<EnterStartStateController>();
        bind.Single<GameUILoadSystem>();
        bind.Single<LoadingSplash>();
    }
}
