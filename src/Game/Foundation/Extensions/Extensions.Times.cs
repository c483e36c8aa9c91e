using System.Text;

namespace Slipline.Game.Foundation;

// The letters in a name are the units of the text: D days, H hours, M minutes, S seconds, and a last M milliseconds.
public static partial class Extensions
{
    public static StringBuilder AppendTime_DH_HM_MS_WithPrefix(this StringBuilder text, TimeSpan time) =>
        time.Days >= 1 ? text.AppendInt(time.Days).Append("d ").AppendInt(time.Hours).Append('h')
        : time.Hours < 1 ? text.AppendInt(time.Minutes).Append("m ").AppendInt(time.Seconds).Append('s')
        : text.AppendInt(time.Hours).Append("h ").AppendInt(time.Minutes).Append('m');

    public static StringBuilder AppendTime_DHM_HMS(this StringBuilder text, TimeSpan time) =>
        time.Days < 1
            ? text.AppendD2(time.Hours).Append(':').AppendD2(time.Minutes).Append(':').AppendD2(time.Seconds)
            : text.AppendD2(time.Days).Append(':').AppendD2(time.Hours).Append(':').AppendD2(time.Minutes);

    public static StringBuilder AppendTime_MSM(this StringBuilder text, float seconds) =>
        text.AppendTime_MS(seconds).Append(':').AppendD3(Duration(seconds).Milliseconds);

    public static StringBuilder AppendTime_MS_SM(this StringBuilder text, float seconds) =>
        Duration(seconds) is var time && time.TotalMinutes >= 1
            ? text.AppendTime_MS(seconds)
            : text.AppendD2(time.Seconds).Append(':').AppendD3(time.Milliseconds);

    public static StringBuilder AppendTime_MS(this StringBuilder text, float seconds)
    {
        var time = Duration(seconds);
        return text.AppendD2((int)time.TotalMinutes).Append(':').AppendD2(time.Seconds);
    }

    public static string ToFormattedTime_DHM_HMS_MS_WithPrefix(this TimeSpan time) =>
        time.Days >= 1 ? $"{time.Days}d {time.Hours}h {time.Minutes}m"
        : time.Hours >= 1 ? $"{time.Hours}h {time.Minutes}m {time.Seconds}s"
        : $"{time.Minutes}m {time.Seconds}s";

    public static string ToFormattedTime_DH_HM_MS_WithPrefix(this TimeSpan time) =>
        new StringBuilder().AppendTime_DH_HM_MS_WithPrefix(time).ToString();

    public static string ToFormattedTime_DHM_HMS(this TimeSpan time) => new StringBuilder().AppendTime_DHM_HMS(time).ToString();

    /// <summary>Ends in hundredths of a second, unlike the append, which ends in thousandths.</summary>
    public static string ToFormattedTime_MSM(this float seconds) =>
        new StringBuilder().AppendTime_MS(seconds).Append(':').AppendD2(Duration(seconds).Milliseconds / 10).ToString();

    private static TimeSpan Duration(float seconds) =>
        TimeSpan.FromMilliseconds(Math.Round(seconds * 1000.0, MidpointRounding.AwayFromZero));
}
