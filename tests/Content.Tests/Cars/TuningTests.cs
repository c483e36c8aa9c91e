using Slipline.Tuning;

namespace Slipline.Content.Tests.Cars;

public class TuningTests(ITestOutputHelper output)
{
    public static TheoryData<string> Subjects => [.. TuningSheet.Subjects.Keys];

    [Theory]
    [MemberData(nameof(Subjects))]
    public void Every_car_feels_right(string subject)
    {
        var sheet = new TuningSheet(subject);
        output.WriteLine(sheet.ToString());
        Assert.False(sheet.Complaints.Any(), string.Join('\n', sheet.Complaints));
    }
}
