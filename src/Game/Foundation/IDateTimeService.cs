namespace Slipline.Game.Foundation;

/// <summary>Calendar time on the machine's local clock.</summary>
public interface IDateTimeService
{
    DateTime CalculateDateTime();
    DateTime CalculateDateTimeWithAdditionalSeconds(double additionalSeconds);
    DateTime CalculateDateTimeWithAdditionalSeconds(DateTime dateTime, double additionalSeconds);
    DateTime CalculateDateTimeWithSubtractSeconds(double subtractSeconds);
    double CalculateSecondsDifferenceWithCurrentDateTimeAbs(DateTime compareDateTime);
    bool IsTimePassed(DateTime dateTime);

    /// <summary>Negative for a time in the past.</summary>
    TimeSpan CalculateLeftDuration(DateTime dateTime);

    Task WaitUntilDateTimeAsync(DateTime dateTime);

    /// <summary>Completes at that time by the machine's clock, or without an exception when the token is cancelled.</summary>
    Task WaitUntilDateTimeAsync(DateTime dateTime, CancellationToken cancellationToken);
}
