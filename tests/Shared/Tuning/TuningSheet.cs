/*
 * Runs the drives of one subject for every car and holds the results against their ranges. The
 * constructor does all the driving, while Complaints and ToString only read the stored figures.
 * Column i belongs to CarList.All[i], and lines are matched by index, so a drive must yield the
 * same values in the same order for every car.
 */
using System.Globalization;
using System.Text;
using Slipline.Content.Cars;

namespace Slipline.Tuning;

/// <summary>One measured value of one car, and the range in which it feels right.</summary>
internal readonly record struct Measurement(string What, float Value, float Least, float Most)
{
    /// <summary>
    /// Both ends of the range count as right, and NaN does not.
    /// </summary>
    public bool IsRight => Value >= Least && Value <= Most;
}

/// <summary>All cars in the same drives: a line for each value, a column for each car.</summary>
internal sealed class TuningSheet
{
    public static readonly Dictionary<string, Func<PlayerCar, IEnumerable<Measurement>>> Subjects = new()
    {
        ["Pace"] = PaceDrives.All,
        ["Steering"] = SteeringDrives.All,
        ["Drift"] = DriftDrives.All,
        ["Highway"] = HighwayDrives.All,
        ["Mishaps"] = MishapDrives.All,
    };

    private readonly string _subject;
    private readonly Measurement[][] _columns;

    public TuningSheet(string subject) =>
        (_subject, _columns) = (subject, [.. CarList.All.Select(car => Subjects[subject](car).ToArray())]);

    public IEnumerable<string> Complaints =>
        _columns.SelectMany(
            static (column, i) =>
                column
                    .Where(static figure => !figure.IsRight)
                    .Select(figure =>
                        $"{CarList.All[i].Name}, {figure.What}: {Text(figure.Value)} is not within {Text(figure.Least)} to {Text(figure.Most)}"
                    )
        );

    /// <summary>Values outside their range are marked with an exclamation mark.</summary>
    public override string ToString()
    {
        // A name of 8 characters and a space match the 8 and the mark that each figure takes
        // below.
        var sheet = new StringBuilder($"{_subject.ToUpperInvariant(), -62}")
            .AppendJoin("", CarList.All.Select(static car => $"{car.Name, 8} "))
            .AppendLine("  right");
        for (var line = 0; line < _columns[0].Length; line++)
        {
            Measurement[] figures = [.. _columns.Select(column => column[line])];
            sheet
                .Append($"{figures[0].What, -62}")
                .AppendJoin("", figures.Select(static figure => $"{Text(figure.Value), 8}{(figure.IsRight ? ' ' : '!')}"));
            // Spans the ranges of all cars, so it can be wider than that of one: 8.5 to 9.3 and
            // 3.3 to 3.7 print as 3.3 to 9.3. The mark goes by the car's own range.
            sheet.AppendLine($"  {Text(figures.Min(static figure => figure.Least))} to {Text(figures.Max(static figure => figure.Most))}");
        }
        return sheet.ToString();
    }

    /// <summary>
    /// 1.234 becomes 1.23, 12.34 becomes 12.3 and 150.4 becomes 150.
    /// </summary>
    private static string Text(float value) =>
        value.ToString(
            MathF.Abs(value) < 2 ? "0.00"
                : MathF.Abs(value) < 20 ? "0.0"
                : "0",
            CultureInfo.InvariantCulture
        );
}
