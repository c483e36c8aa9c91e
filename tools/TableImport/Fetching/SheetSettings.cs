namespace Slipline.TableImport;

/// <summary>
/// The address of the spreadsheet and the key for it, without built-in values. Not a record, because its text would show the key.
/// </summary>
public sealed class SheetSettings
{
    /// <summary>The service's REST address, ending in "/v4/spreadsheets/".</summary>
    public required Uri ApiBaseUrl { get; init; }
    public required string SpreadsheetId { get; init; }
    public required string ApiKey { get; init; }

    /// <summary>The address of the editor page, up to the document id.</summary>
    public string? EditorBaseUrl { get; init; }
    public TimeSpan Timeout { get; init; } = TimeSpan.FromSeconds(30);
    public int MaxResponseBytes { get; init; } = 8 << 20;

    /// <exception cref="UserFacingException">A variable is missing or unusable.</exception>
    public static SheetSettings From(Func<string, string?> environment)
    {
        var address = Required("SLIPLINE_SHEETS_URL").TrimEnd('/') + '/';
        // The key is part of the address, so it must not leave this machine unencrypted.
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
