namespace Slipline.Game.Foundation;

public class DateTimeService(FrameTasks tasks, IGameCancellationTokenServices tokens, DeveloperSettings? developer = null)
    : IDateTimeService
{
    private readonly double _offsetHours = developer?.ClockOffsetHours ?? 0;

    /// <summary>The one place where the clock is read. Dates carry no time zone, so that they survive a journey.</summary>
    public virtual DateTime CalculateDateTime() => DateTime.SpecifyKind(DateTime.Now, DateTimeKind.Unspecified).AddHours(_offsetHours);

    public DateTime CalculateDateTimeWithAdditionalSeconds(double additionalSeconds) => CalculateDateTime().AddSeconds(additionalSeconds);

    public DateTime CalculateDateTimeWithAdditionalSeconds(DateTime dateTime, double additionalSeconds) =>
        dateTime.AddSeconds(additionalSeconds);

    public DateTime CalculateDateTimeWithSubtractSeconds(double subtractSeconds) => CalculateDateTime().AddSeconds(-subtractSeconds);

    public double CalculateSecondsDifferenceWithCurrentDateTimeAbs(DateTime compareDateTime) =>
        Math.Abs(CalculateLeftDuration(compareDateTime).TotalSeconds);

    public bool IsTimePassed(DateTime dateTime) => dateTime <= CalculateDateTime();

    public TimeSpan CalculateLeftDuration(DateTime dateTime) => dateTime - CalculateDateTime();

    public Task WaitUntilDateTimeAsync(DateTime dateTime) => WaitUntilDateTimeAsync(dateTime, tokens.GetGameRestartCancellationToken());

    /// <summary>Reads the calendar every frame: frame time stands still while the machine sleeps.</summary>
    public Task WaitUntilDateTimeAsync(DateTime dateTime, CancellationToken cancellationToken) =>
        tasks.Until(() => IsTimePassed(dateTime), cancellationToken);
}
