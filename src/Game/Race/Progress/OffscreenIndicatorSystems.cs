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

    public void Execute()
    {
        foreach (var car in _marked)
        {
            foreach (var player in _players)
            {
                var gap = car.SplineTotalTravelDistance - player.SplineTotalTravelDistance;
                _info.Clear();
                if (car.hasUsername)
                    _info.Append(car.Username).Append('\n');
                units.AppendFromMetersToUnitStringShort(_info, MathF.Abs(gap));
                screens
                    .FindUI<GameScreen>()!
                    .RenderOffScreenIndicatorInFrame(
                        car.WorldPosition + Vector3.UnitY * (car.Size3D.Y + MetresAboveRoof),
                        car.hasForward ? car.Forward : Vector3.Zero,
                        car.Size3D,
                        car.OffscreenIndicatorDistanceCurve.Evaluate(gap),
                        _info,
                        car.isVip,
                        car.isHiddenByPlayer
                    );
            }
        }
    }
}

/// <summary>Runs without marked cars too, so that the last marker disappears with its car.</summary>
public sealed class FinishRenderOffscreenIndicators(IFullScreenUIService screens) : IExecuteSystem
{
    public void Execute() => screens.FindUI<GameScreen>()?.FinishRenderIndicators();
}
