namespace Slipline.Game.Foundation;

/// <summary>Calendar facts about this launch, determined while the game loads.</summary>
public interface IUserLogInService
{
    /// <summary>Whole days since the first launch, starting at 0.</summary>
    int PlayDay { get; }
    bool IsFirstSession { get; }

    /// <summary>True if the previous launch was on another date.</summary>
    bool IsDateDayChanged { get; }
}

public sealed class UserLogInService(ISaveLoad saveLoad, IDateTimeService dateTime) : IUserLogInService, IFirstPassLoader
{
    private const string FirstLogInKey = "fst_login_date";
    private const string LastLogInKey = "login_date";
    private const int SecondsPerDay = 86400;

    public int PlayDay { get; private set; }
    public bool IsFirstSession { get; private set; }
    public bool IsDateDayChanged { get; private set; }

    public int LoadPriority => -501;

    public Task LoadAsync()
    {
        var now = dateTime.CalculateDateTime();
        IsFirstSession = !saveLoad.HasKey(FirstLogInKey);
        if (IsFirstSession)
            saveLoad.SetDateTime(FirstLogInKey, now);

        var first = saveLoad.GetDateTime(FirstLogInKey, now);
        PlayDay = (int)(dateTime.CalculateSecondsDifferenceWithCurrentDateTimeAbs(first) / SecondsPerDay);

        IsDateDayChanged = saveLoad.GetDateTime(LastLogInKey, now).Date != now.Date;
        saveLoad.SetDateTime(LastLogInKey, now);
        return Task.CompletedTask;
    }
}
