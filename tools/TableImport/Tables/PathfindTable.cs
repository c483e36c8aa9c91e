/*
 * Reads the path finding settings from a single row and stores them as one member of the
 * opponents' file. The base class rejects any variant but 0 before Import runs. ParseRow checks
 * the row and fills the DTO, whose pairs of speeds and values then become two curves.
 */
using Slipline.Game.Ai;
using Slipline.Game.Foundation;

namespace Slipline.TableImport;

/// <summary>The opponents' path finding: one row of ten numbers below the headings.</summary>
internal sealed class PathfindTable : TableWithoutVariants
{
    /// <summary>
    /// Counts from zero, so messages add 1 and call it row 2.
    /// </summary>
    private const int RowIndex = 1;

    protected override void Import(List<List<string>> lines, ISpreadsheetPageParser parser, DataFolder data)
    {
        var row = ParseRow(lines);
        var config = new AdvancedPathfindConfigEntity
        {
            SafeSidewaysDistance = row.SafeSidewaysDistance,
            ObstacleZCheckStartOffset = row.ObstacleZCheckStartOffset,
            ObstacleZCheckEndOffsetFromSpeedKmhCurve = row.CreateObstacleZCheckEndOffsetCurve(),
            SafeDistanceToOvertakeFromSpeedKmhCurve = row.CreateSafeDistanceToOvertakeCurve(),
        };
        // The config is complete before the edit begins, so a bad number or speed range throws
        // without touching the file.
        data.Edit("opponents.json", json => json.SetMember("pathfindConfig", config));
    }

    private static PathfindConfigDTO ParseRow(List<List<string>> lines)
    {
        // Comes from the DTO's public fields, so a new field there also requires a new column.
        var width = typeof(PathfindConfigDTO).GetFields().Length;
        // Counts only the filled cells before the first gap: with the third cell empty the count
        // is 2, even if all the others are filled. Without this check an empty cell could pass as
        // 0.
        if (lines.Count <= RowIndex || lines[RowIndex].TakeWhile(static cell => cell.Length > 0).Count() < width)
            throw new UserFacingException($"Problems with parsing. Row {RowIndex + 1} needs {width} numbers.");
        try
        {
            return new DtoParser(TypeParsers.AllParsers).ParseFromList<PathfindConfigDTO>(lines[RowIndex]);
        }
        catch (CellFormatException e)
        {
            // Adds the cell's position, as the exception knows only the column.
            throw new UserFacingException($"Problems with parsing. {new CellIndex(RowIndex, e.ColumnIndex)} {e.Message}");
        }
    }
}

/// <summary>The fields have the order of the columns. Speeds are in km/h, everything else in metres.</summary>
public sealed class PathfindConfigDTO
{
    public float SafeSidewaysDistance;
    public float ObstacleZCheckStartOffset;
    /// <summary>
    /// Two speeds and then their two values give the ends of a line: 0, 100, 10, 30 means 10 at 0
    /// km/h and 30 at 100 km/h.
    /// </summary>
    public float ObstacleZCheckEndFromSpeed;
    public float ObstacleZCheckEndToSpeed;
    public float ObstacleZCheckEndFromValue;
    public float ObstacleZCheckEndToValue;
    public float SafeDistanceToOvertakeFromSpeed;
    public float SafeDistanceToOvertakeToSpeed;
    public float SafeDistanceToOvertakeFromValue;
    public float SafeDistanceToOvertakeToValue;

    public Curve CreateObstacleZCheckEndOffsetCurve() =>
        Line(new(ObstacleZCheckEndFromSpeed, ObstacleZCheckEndFromValue), new(ObstacleZCheckEndToSpeed, ObstacleZCheckEndToValue));

    public Curve CreateSafeDistanceToOvertakeCurve() =>
        Line(
            new(SafeDistanceToOvertakeFromSpeed, SafeDistanceToOvertakeFromValue),
            new(SafeDistanceToOvertakeToSpeed, SafeDistanceToOvertakeToValue)
        );

    /// <summary>
    /// X is the speed and must rise: 50 to 50 is rejected just like 80 to 50.
    /// </summary>
    private static Curve Line(Vector2 from, Vector2 to) =>
        from.X < to.X
            ? Extensions.CreateLinearCurve(from, to)
            : throw new UserFacingException($"Problems with parsing. The speed {to.X} must be above {from.X}.");
}
