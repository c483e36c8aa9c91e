using Slipline.Game.App;

namespace Slipline.Game.Presentation;

public enum GameStateType
{
    Default = 0,
    PvpBotSelection = 1,
    Undefined = 1000,
}

/// <summary>The state in which the player chooses his opponent for a battle.</summary>
public interface IPvpBotSelectionState : IGSMStateBase;

/// <summary>A place that several states show can mirror more in one than in another. It asks whenever it is switched on.</summary>
public sealed class ReflectionProbeIntensityFromGameState : Component
{
    private IGame _game = null!;

    public readonly record struct GameStateIntensity(GameStateType GameStateType, float Intensity);

    public float DefaultIntensity { get; init; } = 1;
    public IReadOnlyList<GameStateIntensity> OverrideIntensities { get; init; } = [];

    public void SetDependencies(IGame game) => _game = game;

    protected override void OnEnabled()
    {
        var type = _game.GetCurrentState() is IPvpBotSelectionState ? GameStateType.PvpBotSelection : GameStateType.Default;
        Host.Drawing.ReflectionIntensity = OverrideIntensities
            .FirstOrDefault(entry => entry.GameStateType == type, new(type, DefaultIntensity))
            .Intensity;
    }

    /// <summary>All places share the one value, so it is given back.</summary>
    protected override void OnDisabled() => Host.Drawing.ReflectionIntensity = 1;
}
