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

    /// <summary>Negative once the moment has passed.</summary>
    TimeSpan CalculateLeftDuration(DateTime dateTime);

    Task WaitUntilDateTimeAsync(DateTime dateTime);

    /// <summary>Ends when the moment has come, or quietly when the token is cancelled. A change of the clock meanwhile changes nothing.</summary>
    Task WaitUntilDateTimeAsync(DateTime dateTime, CancellationToken cancellationToken);
}
