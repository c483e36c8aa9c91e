using Slipline.Engine.Injection;
using Slipline.Game.Foundation;

namespace Slipline;

/// <summary>A calendar that stays at the time that the test sets.</summary>
public sealed class StoppedClock(FrameTasks tasks) : DateTimeService(tasks, new GameCancellationTokenServices())
{
    public DateTime Now { get; set; } = new(2030, 1, 1);

    /// <summary>Bindings that give the game on this thread a stopped clock.</summary>
    public static Action<Bindings> At(DateTime now) =>
        bind => bind.Instance<IDateTimeService>(new StoppedClock(FrameTasks.Current) { Now = now });

    public override DateTime CalculateDateTime() => Now;
}
