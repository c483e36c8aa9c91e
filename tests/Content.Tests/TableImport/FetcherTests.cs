/*
 * Runs OnlineSheetFetcher against a SheetServer on the local machine, so requests really pass
 * through HTTP while each test decides the answer. The tests cover the request line, the shape of
 * the table, the messages of failures and the hiding of the key. Settings mostly come from
 * server.Setting; the test of failures builds its own to get a small size limit and a short
 * timeout.
 */
using Slipline.TableImport;

namespace Slipline.Content.Tests.TableImport;

public sealed class FetcherTests
{
    [Fact]
    public async Task A_tab_is_asked_for_by_its_escaped_name_and_comes_as_a_rectangle()
    {
        // The rows have 2, 3, 0 and 2 cells. They are padded to the widest, where the null counts
        // as a cell, and numbers become text.
        using var server = new SheetServer("""{"values": [["a", 4], ["b", 7, null], [], ["c", 9]]}""");
        var table = await new OnlineSheetFetcher(SheetSettings.From(server.Setting)).FetchSheetLinesAsync("../a b?c#");

        // The escapes keep the name within one path segment, and the plus of the key from being
        // read as a space.
        Assert.Equal("GET /v4/spreadsheets/doc/values/..%2Fa%20b%3Fc%23?key=secret%2Bkey HTTP/1.1", server.LastRequest);
        Assert.Equal(
            [
                ["a", "4", ""],
                ["b", "7", ""],
                ["", "", ""],
                ["c", "9", ""],
            ],
            table
        );
        List<int> integers = [];
        List<float> floats = [];
        // Reading goes down column 1 and ends at the empty cell of the third row, so the 9 below
        // it is not reached.
        OnlineSheetFetcher.FillIntegerList(integers, table, columnIndex: 1, rowIndex: 0);
        OnlineSheetFetcher.FillFloatList(floats, table, columnIndex: 1, rowIndex: 1);
        Assert.Equal([4, 7], integers);
        Assert.Equal([7f], floats);
    }

    /// <summary>
    /// SheetServer pastes the status into its answer unchanged, so a case can add header lines
    /// after a line break. The long cell alone has 39 characters, above the limit of 32 bytes.
    /// </summary>
    [Theory]
    [InlineData("{}", "200 OK", "no table")]
    [InlineData("<html>", "200 OK", "no table")]
    [InlineData("{}", $"403 Bad key {SheetServer.Key}", "403")]
    [InlineData("{}", "302 Found\r\nLocation: /elsewhere", "302")]
    [InlineData("{}", "200 OK\r\nContent-Type: text/html; charset=unknown", "Failed to fetch")]
    [InlineData("""{"values": [["longer than the size limit of this test"]]}""", "200 OK", "Failed to fetch")]
    [InlineData(null, "", "Timeout")]
    public async Task A_failed_request_says_why_without_the_key(string? body, string status, string message)
    {
        using var server = new SheetServer(body, status);
        var settings = new SheetSettings
        {
            ApiBaseUrl = new Uri(server.Address),
            SpreadsheetId = "doc",
            ApiKey = SheetServer.Key,
            MaxResponseBytes = 32,
            Timeout = TimeSpan.FromSeconds(body == null ? 0.1 : 60),
        };
        var error = await Assert.ThrowsAsync<UserFacingException>(() => new OnlineSheetFetcher(settings).FetchSheetLinesAsync("Tab"));
        Assert.Contains(message, error.Message);
        // The checked word is the part of the key that escaping leaves as it is, so both spellings
        // are found. ToString includes inner exceptions as well.
        Assert.DoesNotContain("secret", error.ToString());
    }

    [Fact]
    public async Task An_answer_that_repeats_the_key_does_not_reveal_it()
    {
        // The key appears plain, percent-escaped with a small hex digit, and with JSON escapes for
        // the plus or a letter. Each form is masked and the characters around it stay.
        using var server = new SheetServer("""{"values": [["secret+key", "=secret%2bkey&", "secret\u002Bkey", "s\u0065cret\+key"]]}""");
        var fetcher = new OnlineSheetFetcher(SheetSettings.From(server.Setting));
        Assert.Equal("""{"values": [["***", "=***&", "***", "***"]]}""", await fetcher.FetchSheetPlainTextAsync("Tab"));
    }

    [Fact]
    public async Task A_small_answer_cannot_become_a_huge_table()
    {
        // One row of 400 zeros and 400 empty rows take about 2,000 characters, but padding them to
        // a rectangle would make 401 * 400 = 160,400 cells.
        using var server = new SheetServer(
            $"{{\"values\": [[{string.Join(',', new int[400])}]{string.Concat(Enumerable.Repeat(",[]", 400))}]}}"
        );
        var fetcher = new OnlineSheetFetcher(SheetSettings.From(server.Setting));
        var error = await Assert.ThrowsAsync<UserFacingException>(() => fetcher.FetchSheetLinesAsync("Tab"));
        Assert.Contains("401 rows and 400 columns", error.Message);
    }

    [Theory]
    [InlineData("Races", 42)]
    [InlineData("races", null)]
    public async Task A_tab_is_found_by_its_exact_title(string title, int? id)
    {
        using var server = new SheetServer("""{"sheets": [{"properties": {"title": "Races", "sheetId": 42}}]}""");
        Assert.Equal(id, await new OnlineSheetFetcher(SheetSettings.From(server.Setting)).GetSheetGID("doc", title));
    }

    /// <summary>
    /// The other settings are answered with "set", so the address alone causes the refusal, and it
    /// comes before a fetcher exists.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("file:///etc/")]
    [InlineData("http://sheets.invalid/")]
    public void The_key_is_sent_only_to_a_safe_address(string? address) =>
        Assert.Throws<UserFacingException>(() => SheetSettings.From(name => name == "SLIPLINE_SHEETS_URL" ? address : "set"));
}
