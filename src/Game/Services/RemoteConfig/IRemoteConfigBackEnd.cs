namespace Slipline.Game.Services;

/// <summary>The source of the remote configuration's values.</summary>
public interface IRemoteConfigBackEnd
{
    /// <summary>Fetches all values. Null if there are none. May fail.</summary>
    Task<RemoteValues?> FetchAsync();
}
