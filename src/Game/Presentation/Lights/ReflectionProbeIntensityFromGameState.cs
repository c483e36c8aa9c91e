using Slipline.Game.App;

namespace Slipline.Game.Presentation;

public enum GameStateType
{
    Default = 0,
    PvpBotSelection = 1,
    Undefined = 1000,
}

/// <summary>The state in which the player selects an opponent for a battle.</summary>
public interface IPvpBotSelectionState : IGSMStateBase;

/// <summary>
/// Sets the strength of reflections by game state, since several states show the same place. Checked whenever the object is
/// enabled.
/// </summary>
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

    /// <summary>Restores the value, which all places share.</summary>
    protected override void OnDisabled() => Host.Drawing.ReflectionIntensity = 1;
}
