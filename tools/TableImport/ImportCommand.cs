/*
 * Turns the command line into one action and an exit code. RunAsync first takes the options out of
 * the word list, wherever they stand, so that the remaining words can be matched by their number
 * and position. An import then downloads the lines of a tab and hands them, with a page parser, to
 * the chosen table, while the other commands open the document or clear variants.
 */
using System.Globalization;

namespace Slipline.TableImport;

/// <summary>The command line of the table import.</summary>
public static class ImportCommand
{
    /// <summary>
    /// The defaults in parentheses repeat those in RunAsync, so change both together.
    /// </summary>
    private const string Usage = """
        Fills a data file of the game from one tab of an online spreadsheet.

        usage: TableImport TABLE TAB [--variant N] [--data DIR] [--verbose]
               TableImport clear-variants TABLE [--data DIR]
               TableImport open [TAB]

          TABLE           campaign, battle, free-ride, pathfind, weave or drift
          --variant N     the A/B variant to replace or add (0)
          --data DIR      the game's data folder (src/Content/Data)
          --verbose       print every request and every parsed cell
          clear-variants  end an A/B test: keep only variant 0
          open            open the document, or one tab, in the browser

        The settings and the layout of each table are in docs/tools.md.
        """;

    /// <param name="setting">Reads an environment variable.</param>
    /// <returns>The exit code: 0 if the file was written, 1 if nothing was changed, 2 for a wrong command line.</returns>
    public static async Task<int> RunAsync(string[] arguments, Func<string, string?> setting)
    {
        var words = arguments.ToList();
        var isVerbose = words.Remove("--verbose");
        var folder = TakeOption(words, "--data") ?? Path.Combine("src", "Content", "Data");
        // NumberStyles.None admits digits only, so "-1" or " 1" fails. The result is checked only
        // by the import case, which then falls through to the usage text and exit code 2.
        var hasVariant = int.TryParse(
            TakeOption(words, "--variant") ?? "0",
            NumberStyles.None,
            CultureInfo.InvariantCulture,
            out var variant
        );
        try
        {
            switch (words)
            {
                // The fixed words come before the general pair of table and tab, which would
                // otherwise match "open" with a tab name as well.
                case ["open"]:
                    return CreateFetcher().OpenSheetsInBrowser() ? 0 : 1;
                case ["open", var tab]:
                    return await CreateFetcher().OpenSheetsInBrowserAsync(tab) ? 0 : 1;
                case ["clear-variants", var name] when GameTables.All.TryGetValue(name, out var table):
                    table.ClearAbTestVariants(new DataFolder(folder));
                    return 0;
                case [var name, var tab] when hasVariant && GameTables.All.TryGetValue(name, out var table):
                    // The download is complete before the table is touched, so a failed request
                    // ends in the catch block without an import having begun.
                    var lines = await CreateFetcher().FetchSheetLinesAsync(tab);
                    table.Import(lines, new SpreadsheetPageParser(TypeParsers.AllParsers, isVerbose), new DataFolder(folder), variant);
                    Log.Info("Successfully Finished");
                    return 0;
                default:
                    Console.WriteLine(Usage);
                    // Options are already removed here, so "--help --verbose" also counts as a
                    // plain request for help and returns 0.
                    return words is ["--help"] ? 0 : 2;
            }
        }
        catch (Exception e) when (e is UserFacingException or IOException or UnauthorizedAccessException)
        {
            // Other exception types pass through to the caller, such as the
            // InvalidOperationException for a list whose end-of-list method is not found.
            Log.Error($"{e.Message}\nNothing was changed.");
            return 1;
        }

        // The settings are read only when a command needs the spreadsheet, so clear-variants and
        // the usage text work without them. The calls lie inside the try block, which turns a
        // UserFacingException from here into exit code 1.
        OnlineSheetFetcher CreateFetcher() => new(SheetSettings.From(setting), isVerbose);
    }

    /// <summary>
    /// Removes the name together with its value: from "campaign --variant 2 Tab" it returns "2" and
    /// leaves "campaign Tab". Without the name, or without a word after it, the list stays as it is
    /// and the result is null.
    /// </summary>
    private static string? TakeOption(List<string> words, string name)
    {
        var index = words.IndexOf(name);
        if (index < 0 || index == words.Count - 1)
            return null;

        var value = words[index + 1];
        words.RemoveRange(index, 2);
        return value;
    }
}
