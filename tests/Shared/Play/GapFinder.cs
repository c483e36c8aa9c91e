using Slipline.Engine.Entities;
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline;

/// <summary>
/// A driver's eyes on a road of four lanes: he looks some seconds ahead for a way through the traffic, on his side of the road
/// and the next lane beside it.
/// </summary>
/// <param name="sidewaysSpeed">m/s with which he trusts himself to swing over.</param>
/// <param name="sideMargin">Metres that he wants between the mirrors.</param>
/// <param name="fineness">Into how many lines he divides 1.2 m of the road's width.</param>
/// <param name="sight">Seconds that he plans ahead.</param>
public sealed class GapFinder(float sidewaysSpeed, float sideMargin = 0.25f, int fineness = 1, float sight = 6.4f)
{
    public const float Home = 2.15f;

    private const float Strip = 1.2f,
        Outermost = Home + 3.6f;
    private const int Strips = 8,
        HomeStrip = 3;
    private const float HalfWidth = 0.9f,
        HalfLength = 2.2f,
        Margin = 3;
    private const float Crash = 1000,
        WrongSide = 0.6f,
        Swing = 0.2f,
        Away = 0.02f;

    /// <summary>Seconds that it takes from one column to the next.</summary>
    private readonly float _step = Strip / fineness / sidewaysSpeed;
    private readonly float[,] _costs = new float[(int)MathF.Round(sight * sidewaysSpeed * fineness / Strip) + 1, Strips * fineness + 1];
    private int _wanted = HomeStrip * fineness;

    /// <summary>How much he likes to shave past a car; at 0 he only avoids them.</summary>
    public float Daring { get; init; }

    /// <summary>Where to be next, in metres to the right of the road's line.</summary>
    public float WantedOffset => OffsetOf(_wanted);

    private int Steps => _costs.GetLength(0) - 1;
    private int Columns => _costs.GetLength(1);
    private float Column => Strip / fineness;

    /// <summary>False: no way through is to be seen at this speed.</summary>
    public bool Plan(Group<GameEntity> traffic, float distance, float offset, float speed)
    {
        Array.Clear(_costs);
        foreach (var car in traffic)
            Block(car, distance, speed);
        for (var step = Steps; step >= 0; step--)
        for (var column = 0; column < Columns; column++)
            _costs[step, column] += Cost(column) + (step < Steps ? Best(step + 1, column, out _) : 0);
        var here = Math.Clamp((int)MathF.Round((Outermost - offset) / Column), 0, Columns - 1);
        return Best(1, here, out _wanted) < Crash / 2;
    }

    private float OffsetOf(int column) => Outermost - column * Column;

    private float Cost(int column) => (OffsetOf(column) < HalfWidth ? WrongSide : 0) + MathF.Abs(OffsetOf(column) - Home) * Away;

    private float Best(int step, int column, out int best)
    {
        best = column;
        for (var beside = Math.Max(0, column - 1); beside <= Math.Min(Columns - 1, column + 1); beside++)
            if (_costs[step, beside] + (beside == column ? 0 : Swing) < _costs[step, best] + (best == column ? 0 : Swing))
                best = beside;
        return _costs[step, best] + (best == column ? 0 : Swing);
    }

    private void Block(GameEntity car, float distance, float speed)
    {
        var way = car.TargetMovingDirectionAlongSpline == DirectionAlongSpline.ForwardAlongSpline ? 1 : -1;
        var (ahead, closing) = (car.SplineTotalTravelDistance - distance, speed - way * car.SimpleCarController.Speed);
        // A car that comes fast must not slip through between two steps.
        var length = MathF.Max(car.Size3D.Z / 2 + HalfLength + Margin, MathF.Abs(closing) * _step / 2);
        var width = car.Size3D.X / 2 + HalfWidth + sideMargin;
        for (var step = 1; step <= Steps; step++)
        {
            if (MathF.Abs(ahead - closing * step * _step) > length)
                continue;
            for (var column = 0; column < Columns; column++)
            {
                var apart = MathF.Min(
                    MathF.Abs(OffsetOf(column) - car.SplineOffsetX),
                    MathF.Abs(OffsetOf(column) - car.SplineTargetOffsetX)
                );
                if (apart < width)
                    _costs[step, column] += Crash;
                else if (apart < width + Strip * 0.6f)
                    _costs[step, column] -= Daring;
            }
        }
    }
}
