/*
 * Connects the state of an active weaving run to its HUD. The first system shows the HUD when a
 * start entity is present, the second copies the figures into it on each execution, and the last
 * hides it at tear-down. None of them changes the run.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Events.TrafficWeave;

public sealed class ShowUIOnCountdownFinishSystem(GameLifecycleContext lifecycle, MetaContext meta, ITrafficWeaveGameUIService ui)
    : IExecuteSystem
{
    private readonly Group<MetaEntity> _starts = meta.GetGroup(EventRun.Start);
    private readonly Group<GameLifecycleEntity> _runs = lifecycle.ActiveWeavingRuns();

    public void Execute()
    {
        // The run must already be active while the start entity exists, or the loop below finds
        // nothing to show.
        if (_starts.Count == 0)
            return;

        // The next system sets the other figures in the same frame.
        foreach (var run in _runs)
        {
            ui.ShowUI();
            ui.SetMapMultiplier(run.MapMultiplier);
        }
    }
}

public sealed class UpdateUISystem(GameLifecycleContext lifecycle, ITrafficWeaveGameUIService ui) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _runs = lifecycle.ActiveWeavingRuns();

    public void Execute()
    {
        foreach (var run in _runs)
        {
            // These are the animated points, which trail TotalPoints after a change.
            ui.SetPoints(run.CurrentPoints);
            ui.SetTimeLeft(run.TimeLeft);
            ui.SetSpeedMultiplier(run.SpeedMultiplier);
            ui.SetTotalComboMultiplier(run.ComboMultiplier);
        }
    }
}

public sealed class HideUIOnTearDownSystem(ITrafficWeaveGameUIService ui) : ITearDownSystem
{
    public void TearDown() => ui.HideUI();
}
