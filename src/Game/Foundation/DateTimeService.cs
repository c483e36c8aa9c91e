namespace Slipline.Game.Foundation;

public class DateTimeService(FrameTasks tasks, IGameCancellationTokenServices tokens, DeveloperSettings? developer = null)
    : IDateTimeService
{
    private readonly double _offsetHours = developer?.ClockOffsetHours ?? 0;

    /// <summary>
    /// The only place that reads the machine's clock. Dates carry no time zone, so that saved ones stay valid when the player travels.
    /// </summary>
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

    /// <summary>Compares dates in every frame, because frame time stops while the machine sleeps.</summary>
    public Task WaitUntilDateTimeAsync(DateTime dateTime, CancellationToken cancellationToken) =>
        tasks.Until(() => IsTimePassed(dateTime), cancellationToken);
}
