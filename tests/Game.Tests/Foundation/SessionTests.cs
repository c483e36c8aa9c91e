using Slipline.Engine.Saving;

namespace Slipline.Game.Tests.Foundation;

public class SessionTests
{
    private readonly PreferencesSaveLoad _saves = new(new ValueStore(), new DefaultJsonParser());
    private readonly GameHost _host = TestGame.Create();

    private UserLogInService LogIn(string now)
    {
        var service = new UserLogInService(_saves, new StoppedClock(_host.Tasks) { Now = DateTime.Parse(now) });
        _host.Run(service.LoadAsync());
        return service;
    }

    [Fact]
    public void Play_days_are_full_days_and_a_new_date_is_a_new_day()
    {
        var launches = new[]
        {
            "2030-01-31 23:00",
            "2030-01-31 23:30",
            "2030-02-01 00:10",
            "2030-02-02 22:00",
            "2030-02-02 23:00",
            "2031-02-02 23:00",
        }
            .Select(LogIn)
            .ToList();
        Assert.Equal([true, false, false, false, false, false], launches.Select(static l => l.IsFirstSession));
        Assert.Equal([0, 0, 0, 1, 2, 367], launches.Select(static l => l.PlayDay));
        Assert.Equal([false, false, true, true, false, true], launches.Select(static l => l.IsDateDayChanged));
    }

    private sealed class Migration : IGameVersionChangedListener
    {
        public List<(int, int)> Calls { get; } = [];
        public bool Fails { get; set; }

        public void OnGameVersionChanged(int from, int to)
        {
            Calls.Add((from, to));
            if (Fails)
                throw new InvalidOperationException("The old data are odd.");
        }
    }

    [Fact]
    public async Task Old_data_are_brought_up_to_date_until_that_has_worked()
    {
        _saves.SetInt("gm2.vrs", 12);
        _saves.SetInt("gm2.vrs.frst", 12);
        var migration = new Migration { Fails = true };
        GameVersionService Launch() => new(_saves, new DebugGameLogger(), [migration]);

        await Assert.ThrowsAsync<InvalidOperationException>(Launch().LoadAsync);
        migration.Fails = false;
        await Launch().LoadAsync();
        var last = Launch();
        await last.LoadAsync();

        Assert.Equal([(12, 15), (12, 15)], migration.Calls);
        Assert.False(last.IsGameVersionChanged);
        Assert.True(last.IsFirstVersionLess(14));
    }
}
