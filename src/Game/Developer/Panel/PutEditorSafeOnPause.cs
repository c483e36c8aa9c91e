using Slipline.Game.Driving;

namespace Slipline.Game.Developer;

/// <summary>Listens for the developer's pause key. The game has no editor to pause; a breakpoint in the handler stops it on that key.</summary>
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
