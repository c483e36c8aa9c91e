/*
 * Compares the running version with the configured minimum and, if it is older, shows the update
 * screen with the store page.
 */
using Slipline.Game.Config;
using Slipline.Game.Ui;

namespace Slipline.Game.App;

/// <summary>Blocks the game if the remote configuration requires a newer version.</summary>
public sealed class UpdateRequiredService(IGameVersionService gameVersion, IFullScreenUIService fullScreenUIService) : IRemoteConfigRule
{
    public void CheckWhenRemoteConfigReady(IRemoteConfigService remoteConfigService)
    {
        // The minimum itself is still allowed: with a minimum of 12, version 12 plays on and 11 is
        // stopped.
        if (
            gameVersion.CurrentVersion
            >= remoteConfigService.GetInt(RemoteConfigKeys.MinVersionKey, RemoteConfigKeys.MinVersionDefaultValue)
        )
            return;
        var page = remoteConfigService.GetString(RemoteConfigKeys.StorePageKey, RemoteConfigKeys.StorePageDefaultValue);
        fullScreenUIService.InstantShow<UpdateRequiredScreen, UpdateRequiredScreenUIEntity>(new(page));
    }
}
