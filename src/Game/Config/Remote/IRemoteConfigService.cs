namespace Slipline.Game.Config;

/// <summary>
/// Remotely configured values: switches, numbers and A/B variant indexes. Reads never wait and never fail: until the values are fetched,
/// and for unset keys, they return the default.
/// </summary>
public interface IRemoteConfigService
{
    /// <summary>True once the fetch has ended, whether it succeeded or not. It stays true.</summary>
    bool IsRemoteConfigReady { get; }

    /// <summary>Calls back immediately if the configuration is ready, or else when it becomes ready.</summary>
    void SubscribeOnRemoteConfigReady(Action callback);
    void UnsubscribeFromRemoteConfigReady(Action callback);

    string GetString(string key, string defaultValue);
    int GetInt(string key, int defaultValue);
    float GetFloat(string key, float defaultValue);
    bool GetBool(string key, bool defaultValue);
}

/// <summary>Is always ready and returns only defaults.</summary>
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
