/*
 * Checks the table parsers from the single cell up to the page. DtoParser turns text into a value
 * of a wanted type and fills a record from a row, SpreadsheetPageParser fills a record from cells
 * named by attributes, and RecordFieldHelpers lets list fields grow. The tests of cells and rows
 * share _parser.
 */
using System.Globalization;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.World;
using Slipline.TableImport;

namespace Slipline.Content.Tests.TableImport;

public sealed class ParserTests
{
    private readonly DtoParser _parser = new(TypeParsers.AllParsers);

    [Fact]
    public void Cells_are_read_alike_in_every_locale()
    {
        // Swaps the comma and the point, so a parser that followed the current culture would
        // misread "1,000.5".
        CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = ",", NumberGroupSeparator = "." } };
        (string Text, object Value)[] cases =
        [
            (" 1,234,567 ", 1234567),
            ("", 0),
            ("1,000.5", 1000.5f),
            ("-2.5e1", -25d),
            ("(1.5, 2, 3)", new Vector2(1.5f, 2)),
            ("a, b ,c", new List<string> { "a", "b", "c" }),
            ("1,,2", new List<int> { 1, 0, 2 }),
            (" ", new List<float>()),
            ("(1,2);(3,4)", new List<Vector2> { new(1, 2), new(3, 4) }),
            ("Gems, pp", new List<CurrencyType> { CurrencyType.gems, CurrencyType.PerformancePoints }),
            ("Line3", RoadLine.Line3),
            ("Backward", DirectionAlongSpline.BackwardAlongSpline),
            ("LEVEL5", CarTierLevel.Level4),
            ("VIP", VipStatus.Vip),
        ];
        // The type of the expected value is the type asked for, so the literals above need their
        // exact types, such as -25d for a double.
        Assert.All(cases, cell => Assert.Equal(cell.Value, _parser.ConvertValue(cell.Text, cell.Value.GetType())));
    }

    /// <summary>
    /// A comma only groups digits by three, hence "1,5" fails where "1,234,567" passes. Road lines
    /// are case-sensitive though car tiers are not, and an empty cell is 0 for a number but no
    /// VipStatus.
    /// </summary>
    [Theory]
    [InlineData("1.5", typeof(int))]
    [InlineData("1,5", typeof(float))]
    [InlineData("NaN", typeof(float))]
    [InlineData("1,x", typeof(List<int>))]
    [InlineData("3", typeof(Vector2))]
    [InlineData("line1", typeof(RoadLine))]
    [InlineData("", typeof(VipStatus))]
    public void A_mistyped_cell_is_refused(string text, Type type) =>
        Assert.Throws<FormatException>(() => _parser.ConvertValue(text, type));

    [Fact]
    public void A_row_fills_the_fields_in_order_as_far_as_it_goes()
    {
        // The quotes make "a, b" one cell, which startIndex skips. The two cells left fill
        // CloseCall and Drift, and TravelDistance keeps its 0.
        var record = _parser.ParseFromList<FreeRideSpreadsheet>(CsvParser.Parse("\"a, b\",1.5,2"), startIndex: 1);
        Assert.Equal((1.5f, 2f, 0f), (record.CloseCall, record.Drift, record.TravelDistance));
    }

    /// <summary>
    /// Indexes start at 0 and there is no letter for zero: 26 single letters and 26 * 26 = 676
    /// pairs come first, so AAA is 702.
    /// </summary>
    [Theory]
    [InlineData(25, "Z")]
    [InlineData(26, "AA")]
    [InlineData(702, "AAA")]
    public void Columns_are_named_by_letters(int index, string name)
    {
        Assert.Equal(name, CellAttribute.FromColumnIndexToColumnName(index));
        Assert.Equal(index, CellAttribute.FromColumnNameToColumnIndex(name.ToLowerInvariant()));
    }

    [Fact]
    public void Every_fault_of_a_page_is_named_at_once()
    {
        // The page has a single cell, A1. The faults are gathered field by field and joined with
        // line breaks instead of stopping at the first.
        var error = Assert.Throws<UserFacingException>(() =>
            new SpreadsheetPageParser(TypeParsers.AllParsers).Parse<FaultyPage>([
                ["1"],
            ])
        );
        Assert.Equal(
            [
                "Cell [3, B] is out of bounds, while parsing field Outside in FaultyPage.",
                "Cell [1, A] can not find parser for Boolean.",
                "Field NoList in FaultyPage should be List<T> or T[] in order to be parsed as list.",
            ],
            error.Message.Split('\n')
        );
    }

    [Fact]
    public void A_list_field_grows_and_is_updated_only_within_its_length()
    {
        var week = new EventsSpreadsheet.Week();
        var field = week.GetType().GetField(nameof(week.LeaderboardEndState))!;
        var segment = new EventsSpreadsheet.Segment { MaxScore = 7 };
        // An update does not create items: index 0 is refused while the list is empty and accepted
        // once an item has been added.
        Assert.False(RecordFieldHelpers.TryUpdateItemInListField(field, week, 0, segment));
        Assert.False(RecordFieldHelpers.ListFieldHasElements(week, field));

        Assert.True(RecordFieldHelpers.TryAddNewItemToListField(field, week, out _));
        Assert.True(RecordFieldHelpers.TryUpdateItemInListField(field, week, 0, segment));
        Assert.Equal([segment], week.LeaderboardEndState);
    }

    /// <summary>
    /// Each field has one mistake: a cell beyond the page, a type without a parser, and a list
    /// attribute on a plain number.
    /// </summary>
    public sealed class FaultyPage
    {
        [Cell(3, "B")]
        public int Outside;

        /// <summary>
        /// Points at a cell that exists, so the missing parser is the only thing to report.
        /// </summary>
        [Cell(1, "A")]
        public bool Unknown;

        [Cell(1, "A"), VerticalList(2)]
        public int NoList;
    }
}
