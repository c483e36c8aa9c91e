namespace Slipline.Game.Services;

/// <summary>Where the values of the remote configuration come from.</summary>
public interface IRemoteConfigBackEnd
{
    /// <summary>All values anew; nothing if there are none. May fail.</summary>
    Task<RemoteValues?> FetchAsync();
}
