using Slipline.Engine.Entities;
using Slipline.Game.Presentation;
using Slipline.Game.Scoring;

namespace Slipline.Game.Events.Drift;

/// <summary>A gate multiplies the open combo if the car has just been sliding. It is used up either way.</summary>
public sealed class MultiplyDriftPointsOnTrigger(
    GameContext game,
    MetaContext meta,
    IDriftTrackerUIService ui,
    IDriftEventPointsMultipliersSpawner spawner,
    RaceSpeaker speaker
) : IExecuteSystem
{
    /// <summary>The share of the combo's time that must be left. It is 1 during a slide.</summary>
    private const float FreshCombo = 0.8f;

    private readonly Group<GameEntity> _entries = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.TriggerEnterCallback, GameMatcher.PlayerTriggerCallback, GameMatcher.OtherId)
    );
    private readonly Group<MetaEntity> _openCombos = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.DriftTracker, MetaMatcher.TimeLeftProgress01, MetaMatcher.CurrentPointsF)
    );

    public void Execute()
    {
        foreach (var entry in _entries)
        {
            if (game.GetEntityWithId(entry.OtherId) is not { hasDriftPointsMultiplier: true, isActive: true } gate)
                continue;

            var view = gate.hasDriftPointsMultiplierBehaviour ? gate.DriftPointsMultiplierBehaviour : null;
            if (TryMultiply(gate.DriftPointsMultiplier))
            {
                ui.OnPointsMultipliedByTrigger(gate.DriftPointsMultiplier);
                view?.AnimateGranted();
                speaker.Play(speaker.Clips.Combo, pitch: 1.5f);
            }
            else
            {
                view?.AnimateDenied();
                speaker.Play(speaker.Clips.ComboLost, 0.7f);
            }
            gate.isActive = false;
            spawner.OnMultiplierUsed(gate.SpawnIndex);
        }
    }

    private bool TryMultiply(float multiplier)
    {
        var isGranted = false;
        foreach (var tracker in _openCombos)
        {
            if (tracker.TimeLeftProgress01 < FreshCombo)
                continue;

            // Some twenty gates in one combo would exceed the largest int.
            tracker.ReplaceCurrentPointsF(MathF.Min(tracker.CurrentPointsF * multiplier, int.MaxValue));
            isGranted = true;
        }
        return isGranted;
    }
}

/// <summary>Destroys a used gate once its view has faded out.</summary>
public sealed class DestructPointsMultiplierWhenSceneObjectDeactivated(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _usedGates = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.DriftPointsMultiplier, GameMatcher.Transform).NoneOf(GameMatcher.Active)
    );

    public void Execute()
    {
        foreach (var gate in _usedGates)
            if (!gate.Transform.SceneObject.ActiveSelf)
                gate.isDestructed = true;
    }
}
