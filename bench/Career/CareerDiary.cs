using Slipline.Game.Modes;

namespace Slipline.Bench;

/// <summary>
/// Time and money of a simulated career. Loading screens run on real time, so the time in menus
/// is not measured, but added at fixed rates.
/// </summary>
internal sealed class CareerDiary
{
    /// <summary>Time from the end of one race to the countdown of the next.</summary>
    public const float SecondsBetweenRaces = 20;

    private const float SecondsPerPurchase = 15;

    public List<Step> Steps { get; } = [];
    public float Minutes => Steps.Sum(static step => step.Minutes);

    private Step Current => Steps[^1];

    public void BeginRace(int chapter) => Steps.Add(new Step(chapter));

    public void NoteRace(CampaignRaceRecord record, int money)
    {
        Current.Tries.Add(record);
        NoteEarning(GameModeHash.Campaign, record.Seconds, money);
    }

    public void NoteEarning(GameModeHash mode, float seconds, int money) =>
        Current.Rides.Add(new(mode, seconds + SecondsBetweenRaces, money));

    public void NotePurchase() => Current.Purchases++;

    /// <summary>Seconds in the current chapter.</summary>
    public float SecondsIn(GameModeHash mode) => RidesOf(mode, Current.Chapter).Sum(static ride => ride.Seconds);

    /// <summary>In one chapter, or in the whole career.</summary>
    /// <returns>Null if the mode was not played.</returns>
    public float? MoneyPerMinute(GameModeHash mode, int? chapter = null)
    {
        var rides = RidesOf(mode, chapter).ToList();
        return rides.Count == 0 ? null : rides.Sum(static ride => ride.Money) * 60 / rides.Sum(static ride => ride.Seconds);
    }

    private IEnumerable<Ride> RidesOf(GameModeHash mode, int? chapter) =>
        Steps
            .Where(step => chapter == null || step.Chapter == chapter)
            .SelectMany(static step => step.Rides)
            .Where(ride => ride.Mode == mode);

    public readonly record struct Ride(GameModeHash Mode, float Seconds, int Money);

    /// <summary>The rides and purchases from one won campaign race to the next.</summary>
    public sealed record Step(int Chapter)
    {
        public List<CampaignRaceRecord> Tries { get; } = [];
        public List<Ride> Rides { get; } = [];
        public int Purchases { get; set; }
        public float Minutes => (Rides.Sum(static ride => ride.Seconds) + Purchases * SecondsPerPurchase) / 60;
        public float EarningMinutes => Rides.Where(static ride => ride.Mode != GameModeHash.Campaign).Sum(static ride => ride.Seconds) / 60;
    }
}
