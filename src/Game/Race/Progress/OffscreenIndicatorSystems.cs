using System.Text;
using Slipline.Engine.Entities;
using Slipline.Game.App;
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

public static class OffscreenIndicatorExtensions
{
    /// <summary>Shows a marker over the car. The curve gives its scale by the metres along the road to the player.</summary>
    public static GameEntity InitOffscreenIndicator(this GameEntity car, Curve sizeByDistance)
    {
        car.isShowDistanceOffscreenIndicator = true;
        return car.ReplaceOffscreenIndicatorDistanceCurve(sizeByDistance);
    }
}

public sealed class StartRenderOffscreenIndicators(IFullScreenUIService screens) : IExecuteSystem
{
    public void Execute() => screens.FindUI<GameScreen>()?.StartRenderIndicators();
}

/// <summary>Marks each rival with its name and distance, the nearest first.</summary>
public sealed class DrawDistanceOffscreenIndicators(GameContext game, IFullScreenUIService screens, IDistanceUnitService units)
    : IExecuteSystem
{
    private const float MetresAboveRoof = 0.25f;

    private readonly StringBuilder _info = new();
    private readonly List<GameEntity> _nearestFirst = [];
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.SplineTotalTravelDistance)
    );

    private readonly Group<GameEntity> _marked = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.ShowDistanceOffscreenIndicator,
            GameMatcher.OffscreenIndicatorDistanceCurve,
            GameMatcher.WorldPosition,
            GameMatcher.Size3D,
            GameMatcher.SplineTotalTravelDistance
        )
    );

    public void Execute()
    {
        if (_players.First is not { } player || screens.FindUI<GameScreen>() is not { } screen)
            return;
        Sort(player);
        foreach (var car in _nearestFirst)
            if (!car.isHiddenByPlayer)
                Draw(screen, player, car);
    }

    /// <summary>Compares the distances as shown, and keeps the last order of equal ones, so that two cars side by side do not flicker.</summary>
    private void Sort(GameEntity player)
    {
        for (var i = _nearestFirst.Count - 1; i >= 0; i--)
            if (!_marked.Contains(_nearestFirst[i]))
                _nearestFirst.RemoveAt(i);
        foreach (var car in _marked)
            if (!_nearestFirst.Contains(car))
                _nearestFirst.Add(car);
        for (var i = 1; i < _nearestFirst.Count; i++)
        for (var j = i; j > 0 && DistanceTo(_nearestFirst[j]) < DistanceTo(_nearestFirst[j - 1]); j--)
            (_nearestFirst[j], _nearestFirst[j - 1]) = (_nearestFirst[j - 1], _nearestFirst[j]);

        int DistanceTo(GameEntity car) => units.FromMetersToUnit(MathF.Abs(Gap(player, car)));
    }

    private void Draw(GameScreen screen, GameEntity player, GameEntity car)
    {
        var gap = Gap(player, car);
        _info.Clear();
        if (car.hasUsername)
            _info.Append(car.Username).Append('\n');
        units.AppendFromMetersToUnitStringShort(_info, MathF.Abs(gap));
        screen.RenderOffScreenIndicatorInFrame(
            car.WorldPosition + Vector3.UnitY * (car.Size3D.Y + MetresAboveRoof),
            car.OffscreenIndicatorDistanceCurve.Evaluate(gap),
            _info,
            car.isVip
        );
    }

    /// <summary>Metres along the road, positive for a car ahead.</summary>
    private static float Gap(GameEntity player, GameEntity car) => car.SplineTotalTravelDistance - player.SplineTotalTravelDistance;
}

/// <summary>Runs without marked cars too, so that the last marker disappears with its car.</summary>
public sealed class FinishRenderOffscreenIndicators(IFullScreenUIService screens) : IExecuteSystem
{
    public void Execute() => screens.FindUI<GameScreen>()?.FinishRenderIndicators();
}
