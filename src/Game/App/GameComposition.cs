/*
 * Assembles the game's container by passing one Bindings object through the installers in a fixed
 * order. Order matters, because a later binding replaces an earlier one for the same service. The
 * developer settings are loaded first, since both the services and the developer tools depend on
 * them.
 */
using Slipline.Engine;
using Slipline.Engine.Injection;
using Slipline.Engine.Saving;
using Slipline.Game.Config;
using Slipline.Game.Services;

namespace Slipline.Game.App;

/// <summary>Builds the container with all services of the game.</summary>
public static class GameComposition
{
    /// <param name="more">Bindings of the caller. They come last, so that they replace others.</param>
    public static Container Compose(GameHost host, SaveFolder data, Action<Bindings>? more = null) =>
        Container.Build(
            host,
            bind =>
            {
                var developer = DeveloperSettings.Load(data.PathOf("developer.json"));
                ProjectInstaller.InstallBindings(bind, data);
                LoaderGSMInstaller.InstallBindings(bind);
                FeaturesInstaller.InstallBindings(bind);
                bind.BindEcs();
                GameECSInstaller.InstallBindings(bind);
                MenuInstaller.InstallBindings(bind);
                ServicesInstaller.InstallBindings(bind, data, developer);
                DeveloperInstaller.InstallBindings(bind, data, developer);
                // The switch is read straight from the file because no service can be resolved
                // while the container is still being built. While it is off, the
                // DummyMissionsAggregator from FeaturesInstaller stays in force.
                if (RemoteConfigFile.IsSwitchedOn(data.PathOf(RemoteConfigFile.FileName), RemoteConfigKeys.MissionsEnabled))
                    MissionsInstaller.InstallBindings(bind);
                more?.Invoke(bind);
            }
        );
}
