/*
 * Runs once for each subject of the tuning sheet, printing the sheet before the check so that its
 * figures appear on failure too.
 */
using Slipline.Tuning;

namespace Slipline.Content.Tests.Cars;

public class TuningTests(ITestOutputHelper output)
{
    public static TheoryData<string> Subjects => [.. TuningSheet.Subjects.Keys];

    [Theory]
    [MemberData(nameof(Subjects))]
    public void Every_figure_of_the_tuning_sheet_is_within_its_range(string subject)
    {
        var sheet = new TuningSheet(subject);
        output.WriteLine(sheet.ToString());
        Assert.False(sheet.Complaints.Any(), string.Join('\n', sheet.Complaints));
    }
}
