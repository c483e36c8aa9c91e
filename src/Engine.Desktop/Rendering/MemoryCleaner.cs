using Silk.NET.OpenGL;
using Slipline.Engine.Desktop.Window;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>Gives back the memory of the last place, in steps that take a frame each.</summary>
internal sealed class MemoryCleaner(GL gl, GpuTrash trash, SceneDrawer scene, EmptyPasses passes)
{
    /// <summary>As many passes as a software driver can have under way.</summary>
    private const int MaxPasses = 64;

    private readonly Queue<Action> _steps = [];

    public bool IsDone => _steps.Count == 0;

    public void Cancel() => _steps.Clear();

    public void Work() => _steps.Dequeue()();

    /// <summary>Expected once the current place has been drawn: what only the last places have shown is dropped.</summary>
    public void Plan(Atmosphere air)
    {
        _steps.Clear();
        // Loading leaves much garbage, which must not stop the race.
        _steps.Enqueue(static () => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true));
        _steps.Enqueue(() =>
        {
            trash.DropTexturesOfOtherPlaces();
            // The garage leaves room for the shaders of the last race, whose light often comes again.
            scene.DropShaders(keptPlaces: air.IsStudio ? 2 : 1);
            trash.Empty(gl);
        });
        _steps.Enqueue(() =>
        {
            passes.Draw(MaxPasses);
            NativeHeap.ReturnFreedMemory();
        });
    }
}
