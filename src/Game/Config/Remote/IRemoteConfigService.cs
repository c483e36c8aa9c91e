namespace Slipline.Game.Config;

/// <summary>
/// Tuning that can come from outside: switches, numbers and the indexes that choose among variants. Reads never wait and
/// never fail: until values have come, and for keys that nobody has set, they give the default.
/// </summary>
public interface IRemoteConfigService
{
    /// <summary>Values have come, or it is certain that none will. Never false again after that.</summary>
    bool IsRemoteConfigReady { get; }

    /// <summary>Called at once if the configuration is ready, else when it becomes so.</summary>
    void SubscribeOnRemoteConfigReady(Action callback);
    void UnsubscribeFromRemoteConfigReady(Action callback);

    string GetString(string key, string defaultValue);
    int GetInt(string key, int defaultValue);
    float GetFloat(string key, float defaultValue);
    bool GetBool(string key, bool defaultValue);
}

/// <summary>Nothing ever comes from outside.</summary>
public sealed class DummyRemoteConfigService : IRemoteConfigService
{
    public bool IsRemoteConfigReady => true;

    public void SubscribeOnRemoteConfigReady(Action callback) => callback();

    public void UnsubscribeFromRemoteConfigReady(Action callback) { }

    public string GetString(string key, string defaultValue) => defaultValue;

    public int GetInt(string key, int defaultValue) => defaultValue;

    public float GetFloat(string key, float defaultValue) => defaultValue;

    public bool GetBool(string key, bool defaultValue) => defaultValue;
}
