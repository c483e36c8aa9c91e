using Slipline.Engine.Injection;
using Slipline.Game.App.Loading;
using Slipline.Game.App.Screens;

namespace Slipline.Game.App.Installers;

public static class LoaderGSMInstaller
{
    public static void InstallBindings(Bindings bind)
    {
        bind.Single<EnterStartStateController>();
        bind.Single<GameUILoadSystem>();
        bind.Single<LoadingSplash>();
    }
}
