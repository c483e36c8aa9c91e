namespace Slipline.Game.Services;

/// <summary>A back end that needs an id for this installation.</summary>
public interface IUserIdConsumer
{
    void SetUserId(string userId);
}

/// <summary>Passes the user id to its consumers. The id is random, and created only if there is a consumer.</summary>
public sealed class UserIdInitializer(ISaveLoad saveLoad, IReadOnlyList<IUserIdConsumer> consumers) : IFirstPassLoader
{
    private const string SaveKey = "user.id";

    public int LoadPriority => -200;

    public Task LoadAsync()
    {
        foreach (var consumer in consumers)
            consumer.SetUserId(GetOrCreateId());
        return Task.CompletedTask;
    }

    private string GetOrCreateId()
    {
        if (saveLoad.GetString(SaveKey) == "")
            saveLoad.SetString(SaveKey, Guid.NewGuid().ToString("N"));
        return saveLoad.GetString(SaveKey);
    }
}
