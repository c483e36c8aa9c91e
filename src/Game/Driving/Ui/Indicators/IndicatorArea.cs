using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>The part of the screen in which indicators may lie, in canvas units.</summary>
/// <param name="Margins">The distances from the edges of the screen.</param>
/// <param name="TakenCorners">Sizes of what else lies in the corners. The signs tell which corner: positive is right and up.</param>
public sealed record IndicatorArea(Insets Margins, params IReadOnlyList<Vector2> TakenCorners)
{
    /// <summary>Something else lies at the lower edge, so that cars behind the camera are marked at the sides.</summary>
    public bool IsLowerEdgeTaken { get; init; }

    /// <summary>
    /// Where a way from the middle of the screen leaves the area, or its end if it does not. A way into a taken corner leads to the side,
    /// just outside the corner.
    /// </summary>
    public Vector2 EndOf(Vector2 way, Vector2 screen)
    {
        var half = screen / 2;
        var edges = half - new Vector2(way.X > 0 ? Margins.Right : Margins.Left, way.Y > 0 ? Margins.Top : Margins.Bottom);
        var end = way * MathF.Min(1, MathF.Min(edges.X / MathF.Abs(way.X), edges.Y / MathF.Abs(way.Y)));
        for (var i = 0; i < TakenCorners.Count; i++)
        {
            var (corner, free) = (TakenCorners[i], half - Vector2.Abs(TakenCorners[i]));
            if (end.X * MathF.Sign(corner.X) > free.X && end.Y * MathF.Sign(corner.Y) > free.Y)
                return new(MathF.CopySign(edges.X, way.X), MathF.CopySign(free.Y, way.Y));
        }
        return end;
    }
}
