namespace Slipline.Game.Config;

/// <summary>Applies remote configuration once, when it is ready.</summary>
public interface IRemoteConfigRule
{
    void CheckWhenRemoteConfigReady(IRemoteConfigService remoteConfigService);
}

/// <summary>Runs all rules once the remote configuration is ready. Loading does not wait for it.</summary>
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
