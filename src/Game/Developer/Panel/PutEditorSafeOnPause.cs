using Slipline.Game.Driving;

namespace Slipline.Game.Developer;

/// <summary>Handles the developer's pause key. It does nothing, but a breakpoint in the handler pauses the game at that moment.</summary>
public sealed class PutEditorSafeOnPause(IInput input) : IFirstPassLoader
{
    public int LoadPriority => 50002;

    public Task LoadAsync()
    {
        input.onPutEditorOnPause += PutOnPause;
        return Task.CompletedTask;
    }

    private static void PutOnPause() { }
}
