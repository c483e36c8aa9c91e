using System.Runtime.CompilerServices;

namespace Slipline.Game.Garage;

/// <summary>Awaitable that resumes once, at the next unlock of any skin in a collection.</summary>
public sealed class WaitForAnySkinUnlock<T>(ISkinControllerCore<T> skinController) : INotifyCompletion
    where T : IHashableSkinConfigEntity
{
    private Action? _continuation;

    public bool IsCompleted => false;

    public WaitForAnySkinUnlock<T> GetAwaiter() => this;

    public string GetResult() => "";

    public void OnCompleted(Action continuation)
    {
        _continuation = continuation;
        skinController.SkinUnlocked += Resume;
    }

    private void Resume(int skinHash)
    {
        skinController.SkinUnlocked -= Resume;
        _continuation?.Invoke();
    }
}
