using System.Numerics;
using Slipline.Engine.Frames;
using Slipline.Engine.Maths;
using Slipline.Engine.Scenes;
using Slipline.Game.Ecs;
using Slipline.Game.World.Roads;

namespace Slipline;

/// <summary>
/// A good driver who never brakes: he looks some seconds ahead, and swings through the gaps on his side of the road and the
/// next lane beside it.
/// </summary>
public sealed class Weaver(TrafficDrive drive, float start) : Component, IFixedUpdate
{
    public const float Home = 2.15f;

    private const float Step = 0.2f, SidewaysSpeed = 6, Column = Step * SidewaysSpeed;
    private const int Steps = 32, Columns = 9;
    private const float Outermost = Home + 3.6f;
    private const float HalfWidth = 0.9f, HalfLength = 2.2f, SideMargin = 0.25f, Margin = 3;
    private const float Crash = 1000, WrongSide = 0.6f, Swing = 0.2f, Away = 0.02f;

    private readonly float[,] _costs = new float[Steps + 1, Columns];
    private float _untilPlan;
    private int _wanted = 3;

    /// <summary>m/s.</summary>
    public float Speed { get; set; }

    /// <summary>Keeps his lane and hits whatever is in it.</summary>
    public bool IsBlind { get; set; }

    public float Distance { get; private set; } = start;
    public float Offset { get; private set; } = Home;

    /// <summary>Seconds for which no way through was to be seen.</summary>
    public float SecondsWithoutGap { get; private set; }

    public void FixedUpdate()
    {
        var seconds = Host.Clock.FixedDeltaTime;
        Distance += Speed * seconds;
        if (!IsBlind && (_untilPlan -= seconds) <= 0) { Plan(); _untilPlan = Step / 2; }
        Offset = Smoothing.MoveTowards(Offset, OffsetOf(_wanted), SidewaysSpeed * seconds);
        var (position, rotation) = drive.Map.PlaceAt(Distance, Offset);
        Transform.SetPositionAndRotation(position, rotation);
    }

    private static float OffsetOf(int column) => Outermost - column * Column;

    private void Plan()
    {
        Array.Clear(_costs);
        foreach (var car in drive.Cars) Block(car);
        for (var step = Steps; step >= 0; step--)
            for (var column = 0; column < Columns; column++)
                _costs[step, column] += Cost(column) + (step < Steps ? Best(step + 1, column, out _) : 0);
        var here = Math.Clamp((int)MathF.Round((Outermost - Offset) / Column), 0, Columns - 1);
        if (Best(1, here, out _wanted) >= Crash) SecondsWithoutGap += Step / 2;
    }

    private static float Cost(int column) => (OffsetOf(column) < HalfWidth ? WrongSide : 0) + MathF.Abs(OffsetOf(column) - Home) * Away;

    private float Best(int step, int column, out int best)
    {
        best = column;
        for (var beside = Math.Max(0, column - 1); beside <= Math.Min(Columns - 1, column + 1); beside++)
            if (_costs[step, beside] + (beside == column ? 0 : Swing) < _costs[step, best] + (best == column ? 0 : Swing)) best = beside;
        return _costs[step, best] + (best == column ? 0 : Swing);
    }

    private void Block(GameEntity car)
    {
        var way = car.TargetMovingDirectionAlongSpline == DirectionAlongSpline.ForwardAlongSpline ? 1 : -1;
        var (ahead, closing) = (car.SplineTotalTravelDistance - Distance, Speed - way * car.SimpleCarController.Speed);
        var (length, width) = (car.Size3D.Z / 2 + HalfLength + Margin, car.Size3D.X / 2 + HalfWidth + SideMargin);
        for (var step = 1; step <= Steps; step++)
        {
            if (MathF.Abs(ahead - closing * step * Step) > length) continue;
            for (var column = 0; column < Columns; column++)
                if (MathF.Abs(OffsetOf(column) - car.SplineOffsetX) < width || MathF.Abs(OffsetOf(column) - car.SplineTargetOffsetX) < width) _costs[step, column] += Crash;
        }
    }
}
