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

/// <summary>The nearest rival ahead shows its distance, all others have a small arrow.</summary>
public sealed class DrawDistanceOffscreenIndicators(GameContext game, IFullScreenUIService screens, IDistanceUnitService units)
    : IExecuteSystem
{
    private const float MetresAboveRoof = 0.25f;

    private readonly StringBuilder _info = new();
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
    private GameEntity? _nearest;

    public void Execute()
    {
        if (_players.First is not { } player || screens.FindUI<GameScreen>() is not { } screen)
            return;
        _nearest = FindNearestAhead(player);
        if (_nearest is { isHiddenByPlayer: false })
            Draw(screen, player, _nearest);
        foreach (var car in _marked)
        {
            if (car != _nearest && !car.isHiddenByPlayer)
                Draw(screen, player, car);
        }
    }

    /// <summary>Compares the distances as shown, so that the text stays with one of two cars side by side.</summary>
    private GameEntity? FindNearestAhead(GameEntity player)
    {
        GameEntity? nearest = null;
        var least = int.MaxValue;
        foreach (var car in _marked)
        {
            var distance = units.FromMetersToUnit(car.SplineTotalTravelDistance - player.SplineTotalTravelDistance);
            if (distance < 0 || distance > least || (distance == least && car != _nearest))
                continue;
            nearest = car;
            least = distance;
        }
        return nearest;
    }

    private void Draw(GameScreen screen, GameEntity player, GameEntity car)
    {
        var gap = car.SplineTotalTravelDistance - player.SplineTotalTravelDistance;
        _info.Clear();
        if (car == _nearest)
        {
            if (car.hasUsername)
                _info.Append(car.Username).Append('\n');
            units.AppendFromMetersToUnitStringShort(_info, MathF.Abs(gap));
        }
        screen.RenderOffScreenIndicatorInFrame(
            car.WorldPosition + Vector3.UnitY * (car.Size3D.Y + MetresAboveRoof),
            car.OffscreenIndicatorDistanceCurve.Evaluate(gap),
            _info,
            car.isVip
        );
    }
}

/// <summary>Runs without marked cars too, so that the last marker disappears with its car.</summary>
public sealed class FinishRenderOffscreenIndicators(IFullScreenUIService screens) : IExecuteSystem
{
    public void Execute() => screens.FindUI<GameScreen>()?.FinishRenderIndicators();
}
