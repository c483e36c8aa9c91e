namespace Slipline.Engine.Ui;

public enum ControlState
{
    Normal,
    Hovered,
    Focused,
    Pressed,
    Disabled,
}

/// <summary>An element that reacts to pointer, keys and pad.</summary>
public abstract class Control : UiComponent, IPointerHover, IPointerPress
{
    private bool _isHovered;
    private bool _isPressed;
    private bool _isFocused;
    private ControlState _shown;

    public bool Interactable
    {
        get;
        set
        {
            field = value;
            RefreshState();
        }
    } = true;

    /// <summary>Keys and pad can focus it.</summary>
    public bool TakesFocus { get; set; } = true;

    /// <summary>The main control of its screen. It has the focus until the player moves it.</summary>
    public bool IsMain { get; set; }

    /// <summary>The open tab or selected card among its siblings. The focus lands here when it enters their row.</summary>
    public bool IsChosen { get; set; }

    /// <summary>Enabled, and so are all groups above it.</summary>
    public bool IsUsable
    {
        get
        {
            if (!Interactable || !IsLive)
                return false;
            for (var item = SceneObject; item != null; item = item.Parent)
                if (item.Get<CanvasGroup>() is { IsLive: true, Interactable: false })
                    return false;
            return true;
        }
    }

    public ControlState State =>
        !IsUsable ? ControlState.Disabled
        : _isPressed ? ControlState.Pressed
        : _isFocused && Host.Ui.ShowsFocus ? ControlState.Focused
        : _isHovered && !Host.Ui.ShowsFocus ? ControlState.Hovered
        : ControlState.Normal;

    public event Action<ControlState>? StateChanged;

    /// <summary>Called for Enter and the pad's lower button.</summary>
    public virtual void Submit() { }

    /// <summary>Called for an arrow while focused. True keeps the focus here.</summary>
    public virtual bool Steer(Vector2 direction) => false;

    public virtual void PointerEnter()
    {
        _isHovered = true;
        RefreshState();
    }

    public virtual void PointerExit()
    {
        _isHovered = false;
        RefreshState();
    }

    public virtual void PointerDown(PointerEvent e)
    {
        _isPressed = true;
        Host.Ui.Point(this);
        RefreshState();
    }

    public virtual void PointerUp(PointerEvent e)
    {
        _isPressed = false;
        RefreshState();
    }

    internal bool IsFocused
    {
        get => _isFocused;
        set
        {
            _isFocused = value;
            RefreshState();
        }
    }

    /// <summary>Reports the state if it has changed.</summary>
    internal void RefreshState()
    {
        if (SceneObject?.Scene == null)
            return;
        var state = State;
        if (state == _shown)
            return;
        _shown = state;
        StateChanged?.Invoke(state);
    }

    protected override void OnEnabled()
    {
        Host.Ui.Add(this);
        RefreshState();
    }

    protected override void OnDisabled()
    {
        Host.Ui.Remove(this);
        _isHovered = _isPressed = false;
        RefreshState();
    }
}
