namespace Slipline.Engine;

/// <summary>How the game would like to stand on the screen. The window follows.</summary>
public sealed class Display
{
    public event Action<bool>? FullScreenChanged;

    public bool IsFullScreen
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            FullScreenChanged?.Invoke(value);
        }
    }
}
