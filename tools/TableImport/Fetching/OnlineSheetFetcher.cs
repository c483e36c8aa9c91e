using System.Text.Json;
using System.Text.RegularExpressions;
using Slipline.Game.Foundation;

namespace Slipline.TableImport;

/// <summary>Reads the tabs of one online spreadsheet.</summary>
public interface IOnlineSheetFetcher
{
    /// <returns>False if no page was opened; the log says why.</returns>
    bool OpenSheetsInBrowser();

    /// <inheritdoc cref="OpenSheetsInBrowser"/>
    Task<bool> OpenSheetsInBrowserAsync(string tabName);

    /// <summary>The cells of a tab, row by row. All rows are padded to one length with empty texts.</summary>
    /// <exception cref="UserFacingException">The request failed, or its answer holds no table.</exception>
    Task<List<List<string>>> FetchSheetLinesAsync(string tabName);
}

public sealed class OnlineSheetFetcher(SheetSettings settings, bool isDebugOutput = false) : IOnlineSheetFetcher
{
    private const string HiddenKey = "***";

    /// <summary>Far above any table of the game. Without a limit, padding many empty rows to one long row could exhaust the memory.</summary>
    private const int MaxCells = 100_000;

    /// <summary>The key in any spelling that an answer may repeat: plain, escaped as in JSON or escaped as in an address.</summary>
    private readonly Regex _key = new(
        string.Concat(settings.ApiKey.Select(static c => $@"(\\?{Regex.Escape($"{c}")}|\\u{(int)c:x4}|%{(int)c:x2})")),
        RegexOptions.IgnoreCase
    );

    public bool OpenSheetsInBrowser() => OpenEditor("");

    public async Task<bool> OpenSheetsInBrowserAsync(string tabName)
    {
        if (await GetSheetGID(settings.SpreadsheetId, tabName) is { } id)
            return OpenEditor($"/edit#gid={id}");

        Log.Error($"Can not open {tabName} in browser.");
        return false;
    }

    public Task<string> FetchSheetPlainTextAsync(string tabName) =>
        GetAsync($"{Uri.EscapeDataString(settings.SpreadsheetId)}/values/{Uri.EscapeDataString(tabName)}?key=");

    public async Task<List<List<string>>> FetchSheetLinesAsync(string tabName)
    {
        var text = await FetchSheetPlainTextAsync(tabName);
        if (isDebugOutput)
            Log.Info($"Retrieved data:\n{text}");

        var rows = ReadAnswer(text, static answer => answer.GetProperty("values").EnumerateArray().Select(ReadRow).ToList());
        var width = rows.Select(static row => row.Count).DefaultIfEmpty().Max();
        if ((long)width * rows.Count > MaxCells)
            throw new UserFacingException($"The tab has {rows.Count} rows and {width} columns: more than {MaxCells} cells.");
        foreach (var row in rows)
            row.AddRange(Enumerable.Repeat("", width - row.Count));
        return rows;
    }

    /// <summary>The numeric id of the tab with exactly this title, or null; then the log says why.</summary>
    public async Task<int?> GetSheetGID(string spreadsheetId, string tabName)
    {
        try
        {
            var text = await GetAsync($"{Uri.EscapeDataString(spreadsheetId)}?fields=sheets(properties(sheetId,title))&key=");
            var id = ReadAnswer(text, answer => FindSheetId(answer, tabName));
            if (id == null)
                Log.Error($"Sheet {tabName} not found with the given name.");
            return id;
        }
        catch (UserFacingException e)
        {
            Log.Error(e.Message);
            return null;
        }
    }

    /// <summary>Appends a column's numbers, from a row down to the first empty cell.</summary>
    public static void FillIntegerList(List<int> list, List<List<string>> table, int columnIndex, int rowIndex) =>
        list.AddRange(Column(table, columnIndex, rowIndex).Select(new IntTypeParser().Parse));

    /// <inheritdoc cref="FillIntegerList"/>
    public static void FillFloatList(List<float> list, List<List<string>> table, int columnIndex, int rowIndex) =>
        list.AddRange(Column(table, columnIndex, rowIndex).Select(new FloatTypeParser().Parse));

    /// <summary>The text between the first occurrences of two others. Empty if they are missing or in the wrong order.</summary>
    public static string FindStringBetween(string input, string first, string last)
    {
        var start = input.IndexOf(first, StringComparison.Ordinal);
        var end = input.IndexOf(last, StringComparison.Ordinal);
        return start >= 0 && end >= start + first.Length ? input[(start + first.Length)..end] : "";
    }

    private static IEnumerable<string> Column(List<List<string>> table, int columnIndex, int rowIndex) =>
        table.Skip(rowIndex).Select(row => row[columnIndex]).TakeWhile(static cell => cell.Length > 0);

    private static List<string> ReadRow(JsonElement row) => [.. row.EnumerateArray().Select(static cell => cell.ToString())];

    private static int? FindSheetId(JsonElement answer, string title) =>
        answer
            .GetProperty("sheets")
            .EnumerateArray()
            .Select(static sheet => sheet.GetProperty("properties"))
            .Where(sheet => sheet.GetProperty("title").ValueEquals(title))
            .Select(static sheet => (int?)sheet.GetProperty("sheetId").GetInt32())
            .FirstOrDefault();

    private static T ReadAnswer<T>(string text, Func<JsonElement, T> read)
    {
        try
        {
            using var answer = JsonDocument.Parse(text);
            return read(answer.RootElement);
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            throw new UserFacingException("The service's answer holds no table. Is the tab empty?");
        }
    }

    /// <param name="request">The address after the base, up to where the key goes.</param>
    private async Task<string> GetAsync(string request)
    {
        var address = settings.ApiBaseUrl.AbsoluteUri + request;
        if (isDebugOutput)
            Log.Info($"Sending request to: {address}{HiddenKey}");

        // A redirect could carry the key to another host.
        using var handler = new HttpClientHandler { AllowAutoRedirect = false };
        using var client = new HttpClient(handler) { Timeout = settings.Timeout, MaxResponseContentBufferSize = settings.MaxResponseBytes };
        try
        {
            using var response = await client.GetAsync(address + Uri.EscapeDataString(settings.ApiKey));
            return WithoutKey(await response.EnsureSuccessStatusCode().Content.ReadAsStringAsync());
        }
        // An unknown encoding of the answer is an InvalidOperationException.
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException or InvalidOperationException)
        {
            // The innermost cause says most, except after a timeout. It is not passed on: its text may repeat the key.
            var cause = e is TaskCanceledException ? e : e.GetBaseException();
            throw new UserFacingException($"Failed to fetch sheet data: {WithoutKey(cause.Message)}");
        }
    }

    private string WithoutKey(string text) => _key.Replace(text, HiddenKey);

    private bool OpenEditor(string place)
    {
        if (WebPage.At($"{settings.EditorBaseUrl}{Uri.EscapeDataString(settings.SpreadsheetId)}{place}") is { } page)
            return page.TryOpen();

        Log.Error("Set the environment variable SLIPLINE_SHEETS_EDITOR_URL to an http or https address.");
        return false;
    }
}
