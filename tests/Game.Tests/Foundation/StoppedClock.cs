namespace Slipline.Game.Tests.Foundation;

/// <summary>A calendar that stands where the test puts it.</summary>
public sealed class StoppedClock(FrameTasks tasks) : DateTimeService(tasks, new GameCancellationTokenServices())
{
    public DateTime Now { get; set; } = new(2030, 1, 1);

    public override DateTime CalculateDateTime() => Now;
}
