namespace Slipline.TableImport;

/// <summary>Where the spreadsheet is. Nothing here has a built-in value. Not a record, whose text would show the key.</summary>
public sealed class SheetSettings
{
    /// <summary>The service's REST address, ending in "/v4/spreadsheets/".</summary>
    public required Uri ApiBaseUrl { get; init; }
    public required string SpreadsheetId { get; init; }
    public required string ApiKey { get; init; }

    /// <summary>What stands before the document id in the address of its editor page.</summary>
    public string? EditorBaseUrl { get; init; }
    public TimeSpan Timeout { get; init; } = TimeSpan.FromSeconds(30);
    public int MaxResponseBytes { get; init; } = 8 << 20;

    /// <exception cref="UserFacingException">A variable is missing or unusable.</exception>
    public static SheetSettings From(Func<string, string?> environment)
    {
        var address = Required("SLIPLINE_SHEETS_URL").TrimEnd('/') + '/';
        // The key travels in the address, so it may leave this machine only encrypted.
        if (
            !Uri.TryCreate(address, UriKind.Absolute, out var url)
            || url is not ({ Scheme: "https" } or { Scheme: "http", IsLoopback: true })
        )
            throw new UserFacingException("SLIPLINE_SHEETS_URL must be an https address.");

        return new SheetSettings
        {
            ApiBaseUrl = url,
            SpreadsheetId = Required("SLIPLINE_SHEETS_DOCUMENT"),
            ApiKey = Required("SLIPLINE_SHEETS_KEY"),
            EditorBaseUrl = environment("SLIPLINE_SHEETS_EDITOR_URL"),
        };

        string Required(string name) =>
            environment(name) is { Length: > 0 } value ? value : throw new UserFacingException($"Set the environment variable {name}.");
    }
}
