namespace Slipline.Game.Config;

/// <summary>Something that acts once on what the remote configuration says.</summary>
public interface IRemoteConfigRule
{
    void CheckWhenRemoteConfigReady(IRemoteConfigService remoteConfigService);
}

/// <summary>Hands the remote configuration to all rules as soon as it is ready. The start of the game does not wait for that.</summary>
public sealed class RemoteConfigRuleChecker(IRemoteConfigService remoteConfigService, IReadOnlyList<IRemoteConfigRule> rules)
    : IFirstPassLoader
{
    public int LoadPriority => 10000;

    public Task LoadAsync()
    {
        remoteConfigService.SubscribeOnRemoteConfigReady(CheckRules);
        return Task.CompletedTask;
    }

    private void CheckRules()
    {
        foreach (var rule in rules)
            rule.CheckWhenRemoteConfigReady(remoteConfigService);
    }
}
