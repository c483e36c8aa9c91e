using System.Text;

namespace Slipline.Game.Events;

/// <summary>The name on the player's leaderboard row.</summary>
public interface IPlayerUserNameService
{
    string GetUserName();

    /// <summary>Belongs to the service: callers only read it.</summary>
    StringBuilder GetUserNameStringBuilder();

    void SetUserName(string name);
}

public sealed class PlayerUserNameService(ISaveLoad saveLoad) : IPlayerUserNameService
{
    public const string UserNameSaveKey = "usrn";

    private readonly StringBuilder _builder = new();
    private string? _name;

    public string GetUserName() => _name ??= EnsureUserName();

    public StringBuilder GetUserNameStringBuilder() => _builder.Clear().Append(GetUserName());

    public void SetUserName(string name)
    {
        _name = name;
        saveLoad.SetString(UserNameSaveKey, name);
    }

    private string EnsureUserName()
    {
        // The default also stands in for a saved value that is no text.
        var name = saveLoad.GetString(UserNameSaveKey, $"Player_{RandomSource.Looks.Range(10000, 99999)}");
        SetUserName(name);
        return name;
    }
}
