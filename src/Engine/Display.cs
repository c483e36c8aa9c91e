namespace Slipline.Engine;

/// <summary>The window settings that the game asks for. The desktop window applies them.</summary>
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

    public bool IsPointerHidden { get; set; }
}
