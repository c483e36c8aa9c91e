/*
 * Checks that each simulated week pays exactly the gems that were earned and moves the event index
 * on by one. PlayWeek sets records in randomly chosen events, lets EndWeek finish the week in one
 * of several awkward ways, claims the rewards and compares the balances. Restart replaces the game
 * but keeps its folder, so progress survives only through what was saved. Services must therefore
 * be fetched from the current _game each time, as the properties do, and not be kept across
 * EndWeek. The seed fixes the random choices.
 */
using Slipline.Game.Economy;
using Slipline.Game.Events;

namespace Slipline.Bench;

/// <summary>
/// Plays a year of weekly events on a test clock, with restarts, standby, clock changes and weeks without play, and counts the rewards:
/// event-year [WEEKS] [SEED].
/// </summary>
internal sealed class EventYear : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly Random _random;
    private PlayedGame _game;

    private EventYear(int seed)
    {
        _random = new Random(seed);
        _game = new PlayedGame(_folder.Path, StoppedClock.At(new(2030, 1, 1)));
        _game.UnlockEvents();
    }

    private DateTime Now
    {
        get => _game.Clock().Now;
        set => _game.Clock().Now = value;
    }

    private int Week => _game.Get<IGameEventSaveData>().GetEventIndex(GameEventsIds.WeeklyEvents);
    private DateTime WeekStart => _game.Get<IGameEventSaveData>().FindLastStartDate(GameEventsIds.WeeklyEvents);
    private int Gems => _game.Get<GemsController>().GetActualSoftCurrencyCount();
    private int Money => _game.Get<MoneyController>().GetActualSoftCurrencyCount();

    public static int Run(string[] arguments)
    {
        var weeks = arguments.Number(0, 52);
        using var year = new EventYear(arguments.Number(1, 1));
        // The predicate plays the week, so counting is what drives the year; a wrong week does not
        // stop the later ones.
        var wrong = Enumerable.Range(0, weeks).Count(_ => !year.PlayWeek());
        Console.WriteLine($"{wrong} of {weeks} weeks were paid wrongly.");
        return wrong == 0 ? 0 : 1;
    }

    public void Dispose()
    {
        // The game goes first, because it still uses the folder.
        _game.Dispose();
        _folder.Dispose();
    }

    private bool PlayWeek()
    {
        var week = Week;
        var gems = Gems;
        var money = Money;
        var due = 0;
        // A coin toss for each event. If none is chosen, nothing is due and any payment is wrong.
        foreach (var weeklyEvent in _game.Get<IReadOnlyList<IWeeklyEvent>>().Where(_ => _random.Next(2) == 0))
        {
            weeklyEvent.LeaderboardService.TryUpdatePlayerRecord(int.MaxValue);
            due += weeklyEvent.RewardService.GetRewardConfig(0).CurrencyAmount;
        }

        var ending = EndWeek();
        // The condition also acts: it claims the rewards whenever their screen is found, and ends
        // once the index has changed.
        _game.Wait(
            "The next week",
            () =>
            {
                _game.Find<WeeklyEventsRewardScreen>()?.ClaimRewardButton.Submit();
                return Week != week;
            }
        );
        _game.WaitForTheWeek();

        // One step is expected however long the break was: coming back 39 days after the end must
        // still count as a single new week.
        var isRight = Gems - gems == due && Money == money && Week == week + 1;
        Console.WriteLine($"Week {week}, {ending}: {due} gems due, {Gems - gems} paid{(isRight ? "" : " WRONG")}");
        return isRight;
    }

    private string EndWeek()
    {
        // One second past the seven days: a week begun on 1 January at 00:00:00 is over on 8
        // January at 00:00:01.
        var end = WeekStart.AddDays(7).AddSeconds(1);
        switch (_random.Next(7))
        {
            case 0:
                // The clock jumps by up to 39 hours past the end while the same game goes on
                // running.
                Now = end.AddHours(_random.Next(40));
                return "asleep";
            case 1:
                Restart(end.AddDays(_random.Next(40)));
                return "away";
            case 2:
                Restart(WeekStart.AddDays(-3));
                _game.Pass(1);
                Now = end;
                return "clock set back by days";
            case 3:
                // The clock is not moved forward again here, so the next week has to begin from
                // this earlier date.
                Restart(WeekStart.AddDays(-20));
                return "clock set back by weeks";
            case 4:
                // Ten minutes after the end instead of fifty before it: the clock jumps by one
                // hour across the end.
                Now = end.AddMinutes(-50);
                _game.Pass(1);
                Now = end.AddMinutes(10);
                return "summer time";
            case 5:
                // The restart comes an hour earlier than the time already played, and only then
                // does the week end.
                Now = end.AddHours(-18);
                _game.Pass(1);
                Restart(end.AddHours(-19));
                Now = end;
                return "winter time";
            default:
                // Each frame is saved completely or not at all, so a kill leaves the state of an earlier frame.
                Now = end;
                // Between 0 and 19 frames see the new time before the restart; with 0, none does.
                _game.Host.RunFrames(_random.Next(20));
                Restart(end);
                return "killed at the end";
        }
    }

    private void Restart(DateTime now)
    {
        // The old game must let go of the folder before the new one opens it.
        _game.Dispose();
        _game = new PlayedGame(_folder.Path, StoppedClock.At(now));
    }
}
