/*
 * Steps enumerators from a component that is created on first use below the instantiator's default
 * parent. StartRoutine runs the first step itself, and the runner's Update continues the rest once
 * per frame until they end, fail or are stopped. The handle is the enumerator itself. Yielded
 * values are not read, so a yield waits one frame whatever it returns.
 */
using System.Collections;

namespace Slipline.Game.Foundation;

/// <summary>Runs enumerators one step per frame. Tasks are simpler for most flows, see <see cref="FrameTasks"/>.</summary>
public interface IRoutineService
{
    /// <summary>Runs the first step immediately. The returned handle stops the routine.</summary>
    object StartRoutine(IEnumerator routine);
    void StopRoutine(object handle);
}

public sealed class RoutineService(ISceneObjectInstantiator instantiator) : IRoutineService
{
    private RoutineRunner? _runner;

    /// <summary>
    /// IsGone also covers a runner that was destroyed; the new one starts with an empty list.
    /// </summary>
    private RoutineRunner Runner =>
        _runner.IsGone() ? _runner = new SceneObject("Routines", instantiator.DefaultParent.SceneObject).Add<RoutineRunner>() : _runner;

    public object StartRoutine(IEnumerator routine)
    {
        Runner.Start(routine);
        return routine;
    }

    public void StopRoutine(object handle) => Runner.Stop((IEnumerator)handle);

    private sealed class RoutineRunner : Component, IUpdate
    {
        private readonly List<IEnumerator> _routines = [];

        public void Start(IEnumerator routine)
        {
            // A routine that ends in its first step is not stored. An exception here reaches the
            // caller of StartRoutine, unlike one in a later step.
            if (routine.MoveNext())
                _routines.Add(routine);
        }

        public void Stop(IEnumerator routine) => _routines.Remove(routine);

        public void Update()
        {
            for (var i = _routines.Count - 1; i >= 0; i--)
            {
                // A step may stop routines, including its own.
                if (i >= _routines.Count)
                    continue;
                var routine = _routines[i];
                // Removes by reference, not by index, because the step may have shifted the list.
                if (!Step(routine))
                    _routines.Remove(routine);
            }
        }

        private bool Step(IEnumerator routine)
        {
            try
            {
                return routine.MoveNext();
            }
            catch (Exception e)
            {
                Host.Report("A routine", e);
                // Ends only the failed routine, so the others still get their step.
                return false;
            }
        }
    }
}
