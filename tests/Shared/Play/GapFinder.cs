using Slipline.Engine.Entities;
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline;

/// <summary>Plans a path through the traffic: the cheapest one in a grid of lines across the road and steps of time.</summary>
/// <param name="sidewaysSpeed">Sideways speed of the path, in m/s.</param>
/// <param name="sideMargin">Minimum distance between cars side by side, in metres.</param>
/// <param name="fineness">Lines per 1.2 m of the road's width.</param>
/// <param name="sight">Length of the plan in seconds.</param>
public sealed class GapFinder(Lanes lanes, float sidewaysSpeed, float sideMargin = 0.25f, int fineness = 1, float sight = 6.4f)
{
    private const float Strip = 1.2f;
    private const float HalfWidth = 0.9f;
    private const float HalfLength = 2.2f;
    private const float Margin = 3;

    // Expected acceleration and braking of the car, in m/s².
    private const float Acceleration = 2.5f;
    private const float Braking = 6;

    // Costs of a step.
    private const float Crash = 1000;
    private const float Tight = 4;
    private const float WrongSide = 0.6f;
    private const float LaneChange = 0.2f;
    private const float AwayFromHome = 0.02f;

    private static readonly Vector3 UsualSize = new(2, 1.3f, 4.6f);

    /// <summary>Seconds from one column to the next.</summary>
    private readonly float _step = Strip / fineness / sidewaysSpeed;
    private readonly float[,] _costs = new float[
        (int)MathF.Round(sight * sidewaysSpeed * fineness / Strip) + 1,
        (int)MathF.Round((lanes.Right - lanes.Left) * fineness / Strip) + 1
    ];
    private readonly int[] _path = new int[(int)MathF.Round(sight * sidewaysSpeed * fineness / Strip) + 1];
    private readonly float[] _travelled = new float[(int)MathF.Round(sight * sidewaysSpeed * fineness / Strip) + 1];

    /// <summary>Reward for passing close to a car. At 0, cars are only avoided.</summary>
    public float Daring { get; init; }

    /// <summary>Seconds from now to the start of the plan.</summary>
    public float Delay { get; init; }

    /// <summary>Additional distance, where the road allows it: metres beside a car, and seconds before and behind it.</summary>
    public (float Metres, float Seconds) Comfort { get; init; }

    /// <summary>Additional cost of a lane change for every second that it is delayed, as a share.</summary>
    public float Haste { get; init; }

    /// <summary>Opponents, which are avoided like traffic unless they are behind.</summary>
    public Group<GameEntity>? Rivals { get; init; }

    /// <summary>The next target position, in metres to the right of the road's line.</summary>
    public float WantedOffset => OffsetOf(_path[1]);

    private int Steps => _costs.GetLength(0) - 1;
    private int Columns => _costs.GetLength(1);
    private float Column => Strip / fineness;

    /// <summary>The path's position at a time after its start.</summary>
    public float OffsetAfter(float seconds)
    {
        var steps = Math.Clamp(seconds / _step, 0, Steps - 1);
        return float.Lerp(OffsetOf(_path[(int)steps]), OffsetOf(_path[(int)steps + 1]), steps % 1);
    }

    /// <summary>False if there is no free path at this speed. The plan is then the one with the least cost.</summary>
    /// <param name="wantedSpeed">Speed in m/s to which the car accelerates or brakes. Without one, it keeps its speed.</param>
    public bool Plan(Group<GameEntity> traffic, float distance, float offset, float speed, float? wantedSpeed = null)
    {
        Array.Clear(_costs);
        Travel(speed, wantedSpeed ?? speed);
        foreach (var car in traffic)
        {
            var way = car.TargetMovingDirectionAlongSpline == DirectionAlongSpline.ForwardAlongSpline ? 1 : -1;
            Block(car, distance, speed, way * car.SimpleCarController.Speed, car.SplineTargetOffsetX);
        }
        if (Rivals != null)
            foreach (var rival in Rivals)
                if (rival.SplineTotalTravelDistance > distance - UsualSize.Z - Margin)
                    Block(rival, distance, speed, rival.Speed, rival.SplineOffsetX);

        for (var step = Steps; step >= 0; step--)
        for (var column = 0; column < Columns; column++)
            _costs[step, column] += Cost(column) + (step < Steps ? Best(step + 1, column, out _) : 0);
        _path[0] = Math.Clamp((int)MathF.Round((lanes.Right - offset) / Column), 0, Columns - 1);
        for (var step = 1; step <= Steps; step++)
            Best(step, _path[step - 1], out _path[step]);
        return _costs[1, _path[1]] < Crash / 2;
    }

    private void Travel(float speed, float wantedSpeed)
    {
        _travelled[0] = speed * Delay;
        for (var step = 1; step <= Steps; step++)
        {
            speed = Smoothing.MoveTowards(speed, wantedSpeed, (wantedSpeed > speed ? Acceleration : Braking) * _step);
            _travelled[step] = _travelled[step - 1] + speed * _step;
        }
    }

    private float OffsetOf(int column) => lanes.Right - column * Column;

    private float Cost(int column) =>
        (!lanes.IsOneWay && OffsetOf(column) < HalfWidth ? WrongSide : 0) + MathF.Abs(OffsetOf(column) - lanes.Home) * AwayFromHome;

    private float Best(int step, int column, out int best)
    {
        var swing = LaneChange * (1 + Haste * step * _step);
        var least = _costs[step, column];
        best = column;
        for (var beside = column - 1; beside <= column + 1; beside += 2)
        {
            if (beside < 0 || beside >= Columns || _costs[step, beside] + swing >= least)
                continue;
            least = _costs[step, beside] + swing;
            best = beside;
        }
        return least;
    }

    private void Block(GameEntity car, float distance, float speed, float carSpeed, float carTarget)
    {
        var size = car.hasSize3D ? car.Size3D : UsualSize;
        var (ahead, closing) = (car.SplineTotalTravelDistance - distance, MathF.Abs(speed - carSpeed));
        // Lengthen fast cars, or they could pass through the path between two steps.
        var length = MathF.Max(size.Z / 2 + HalfLength + Margin, closing * _step / 2);
        var width = size.X / 2 + HalfWidth + sideMargin;
        var carOffset = car.SplineOffsetX;
        for (var step = 1; step <= Steps; step++)
        {
            var along = MathF.Abs(ahead + carSpeed * (Delay + step * _step) - _travelled[step]);
            if (along > length + closing * Comfort.Seconds)
                continue;
            for (var column = 0; column < Columns; column++)
            {
                var apart = MathF.Min(MathF.Abs(OffsetOf(column) - carOffset), MathF.Abs(OffsetOf(column) - carTarget));
                if (apart < width && along <= length)
                    _costs[step, column] += Crash;
                else if (apart < width + Comfort.Metres)
                    _costs[step, column] += Tight * (1 + width + Comfort.Metres - apart);
                else if (apart < width + Comfort.Metres + Strip * 0.6f && along <= length)
                    _costs[step, column] -= Daring;
            }
        }
    }
}
