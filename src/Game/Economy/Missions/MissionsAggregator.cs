/*
 * Passes each report of progress on to every group of missions. Reports are not saved until
 * SaveChanges has each group write its own record, so several reports can share one save.
 * NotifyDayChangeMission is one such reporter: it runs during loading and saves right after its
 * single report.
 */
namespace Slipline.Game.Economy;

public sealed class MissionsAggregator(IGameLogger logger, IReadOnlyList<IMissionsService> services) : IMissionsAggregator
{
    public void IncrementValue_WithoutSave(MissionType missionType, int value)
    {
        foreach (var service in services)
            service.IncrementValue_WithoutSave(missionType, value);
        logger.Log(GameLogType.Missions, $"Increment by {value} for {missionType}.");
    }

    public void ReplaceValueIfGreater_WithoutSave(MissionType missionType, int value)
    {
        foreach (var service in services)
        {
            // Compared for each group, since their counts differ: for a value of 300, a daily
            // group at 0 takes it while achievements at 500 keep theirs. An equal value is not
            // replaced and raises no event.
            if (service.GetValue(missionType) < value)
                service.ReplaceValue_WithoutSave(missionType, value);
        }
        // Logged even if no group took the value.
        logger.Log(GameLogType.Missions, $"Replace {value} if greater than saved for {missionType}.");
    }

    public void AddUniqueValue_WithoutSave(MissionType missionType, int value)
    {
        foreach (var service in services)
            service.AddUniqueValue_WithoutSave(missionType, value);
        logger.Log(GameLogType.Missions, $"Add unique {value} for {missionType}.");
    }

    public void SaveChanges()
    {
        foreach (var service in services)
            service.SaveChanges();
        logger.Log(GameLogType.Missions, "Save changes.");
    }
}

/// <summary>Counts a launch on a new day.</summary>
public sealed class NotifyDayChangeMission(IMissionsAggregator missions, IUserLogInService logIn) : IFirstPassLoader
{
    public int LoadPriority => 57;

    public Task LoadAsync()
    {
        if (logIn.IsDateDayChanged)
        {
            missions.IncrementValue_WithoutSave(MissionType.LoginDayChanged, 1);
            missions.SaveChanges();
        }
        return Task.CompletedTask;
    }
}
