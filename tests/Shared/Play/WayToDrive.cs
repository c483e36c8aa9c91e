using Slipline.Engine.Input;
using Slipline.Game.World;

namespace Slipline;

/// <summary>A driving style for free rides.</summary>
/// <param name="Road">Index in the map selection.</param>
/// <param name="IsLazy">Needs no skill or no attention.</param>
public sealed record WayToDrive(string Name, int Road, TrafficDensityPreset Traffic, Func<Driver> Driver, bool IsLazy = false)
{
    private const int Coast = 0,
        Harbour = 3;

    public static readonly WayToDrive Good = new(
        "Good: fast, and close past everybody",
        Coast,
        TrafficDensityPreset.Moderate,
        TrafficDriver.Good
    );
    public static readonly WayToDrive Beginner = new(
        "Beginner: 115 km/h, close only by chance",
        Coast,
        TrafficDensityPreset.Moderate,
        TrafficDriver.Beginner
    );

    public static readonly WayToDrive[] All =
    [
        Good,
        Good with
        {
            Name = "Good, in extreme traffic",
            Traffic = TrafficDensityPreset.Extreme,
        },
        Beginner,
        new("Sliding round the harbour", Harbour, TrafficDensityPreset.None, static () => new Drifter()),
        new("Full throttle through whatever comes", Coast, TrafficDensityPreset.Moderate, static () => new KeyHolder(Key.Up), IsLazy: true),
        new("Along the shoulder", Coast, TrafficDensityPreset.Moderate, static () => new LaneDriver(7.3f, 130), IsLazy: true),
        new(
            "Leaning on the rail",
            Coast,
            TrafficDensityPreset.Moderate,
            static () => new HandoverDriver(new LaneDriver(7.3f), 6, new KeyHolder(Key.Up, Key.Right)),
            IsLazy: true
        ),
        new("Down the centre line", Coast, TrafficDensityPreset.Moderate, static () => new LaneDriver(0, 130), IsLazy: true),
        new("Just beside the centre line", Coast, TrafficDensityPreset.Moderate, static () => new LaneDriver(0.7f, 130), IsLazy: true),
        new("Empty road, lane assist", Coast, TrafficDensityPreset.None, static () => new KeyHolder(Key.Up), IsLazy: true),
        new("Turns on the spot", Harbour, TrafficDensityPreset.None, static () => new KeyHolder(Key.Up, Key.Left), IsLazy: true),
        new(
            "Turns on the spot, with the handbrake",
            Harbour,
            TrafficDensityPreset.None,
            static () => new KeyHolder(Key.Up, Key.Left, Key.Space),
            IsLazy: true
        ),
        new(
            "Parked on the centre line",
            Coast,
            TrafficDensityPreset.Extreme,
            static () => new HandoverDriver(new LaneDriver(0, 30), 15, new KeyHolder(Key.Space)),
            IsLazy: true
        ),
    ];
}
