using Slipline.Engine.Input;

namespace Slipline.Engine.Ui;

/// <summary>All canvases, with their input, layout and drawing.</summary>
public sealed class UiWorld
{
    private readonly List<Canvas> _canvases = [];
    private readonly UiPointer _pointer;
    private readonly FocusMap _map;
    private readonly UiFocus _focus;

    public UiWorld(InputState input)
    {
        Input = input;
        _pointer = new UiPointer(input, this);
        _map = new FocusMap(this);
        _focus = new UiFocus(input, _map);
    }

    public InputState Input { get; }

    /// <summary>In drawing order.</summary>
    public IReadOnlyList<Canvas> Canvases => _canvases;

    /// <summary>The player uses keys or the pad, so the focused control is highlighted.</summary>
    public bool ShowsFocus => _focus.IsShown;

    /// <summary>The text field that receives all keys while the player types.</summary>
    public TextField? EditedField { get; internal set; }

    /// <summary>The control that Enter would press.</summary>
    public Control? Focused
    {
        get => _focus.Focused;
        set => _focus.Choose(value);
    }

    /// <summary>Raised when an arrow has moved the focus or changed the focused control.</summary>
    public event Action? Stepped
    {
        add => _focus.Stepped += value;
        remove => _focus.Stepped -= value;
    }

    /// <summary>
    /// Raised when the player presses a button by pointer, key or pad. Sounds play on it. A button that an arrow presses,
    /// such as a card that is chosen by the focus, raises only <see cref="Stepped"/>.
    /// </summary>
    public event Action<Button>? Clicked;

    /// <summary>Raised when a pressed button cannot act now, such as a price that the player cannot pay.</summary>
    public event Action<Button>? Refused;

    /// <summary>The topmost element at a point, in pixels from the top left corner.</summary>
    public SceneObject? Hit(Vector2 pixels) => Hit(pixels, out _);

    internal SceneObject? Hit(Vector2 pixels, out Canvas? canvas)
    {
        for (var i = _canvases.Count - 1; i >= 0; i--)
        {
            canvas = _canvases[i];
            var point = canvas.FromScreen(pixels);
            for (var t = canvas.Targets.Count - 1; t >= 0; t--)
            {
                var (graphic, clip) = canvas.Targets[t];
                if (!graphic.IsLive || !clip.Contains(point))
                    continue;
                var local = graphic.RectTransform.InverseTransformPoint(new Vector3(point, 0));
                if (graphic.RectTransform.Rect.Contains(new Vector2(local.X, local.Y)))
                    return graphic.SceneObject;
            }
        }
        canvas = null;
        return null;
    }

    /// <summary>Sends clicks, drags and keys to the elements under them.</summary>
    internal void HandleInput(FrameClock clock)
    {
        _focus.HasSteered = false;
        _pointer.Update();
        if (EditedField is { } field)
            _focus.Edit(field, clock.UnscaledDeltaTime);
        else
            _focus.Update(clock.UnscaledDeltaTime);
    }

    /// <summary>Shows the focus after a screen has handled a key itself, as if an arrow had been pressed.</summary>
    public void ShowFocus() => _focus.Show(true);

    public void Refuse(Button button) => Refused?.Invoke(button);

    /// <summary>Whether the control can be used and nothing covers it.</summary>
    public bool CanReach(Control control) => _map.CanReach(control);

    internal void Tell(Button clicked)
    {
        _focus.Pressed(clicked);
        if (!_focus.HasSteered)
            Clicked?.Invoke(clicked);
    }

    internal void Point(Control pressed) => _focus.Point(pressed);

    /// <summary>Axis-aligned bounds of an element, in pixels from the top left corner of the screen.</summary>
    public Rect BoundsOf(RectTransform element)
    {
        if (element.Canvas is not { } canvas)
            return default;
        var rect = element.Rect;
        var low = element.TransformPoint(new Vector3(rect.Min, 0));
        var high = element.TransformPoint(new Vector3(rect.Max, 0));
        return Rect.Between(canvas.ToScreen(new Vector2(low.X, low.Y)), canvas.ToScreen(new Vector2(high.X, high.Y)));
    }

    /// <summary>Updates all changed layouts before drawing.</summary>
    internal void Layout()
    {
        foreach (var canvas in _canvases)
        {
            canvas.FitTo(Input.ScreenSize);
            canvas.List();
        }
    }

    internal void Add(Canvas canvas)
    {
        _canvases.Add(canvas);
        SortCanvases();
    }

    internal void Remove(Canvas canvas) => _canvases.Remove(canvas);

    internal void Add(Control control) => _map.Add(control);

    internal void Remove(Control control)
    {
        _map.Remove(control);
        _focus.Forget(control);
    }

    internal void SortCanvases()
    {
        // An insertion sort keeps the order of canvases with equal numbers.
        for (var i = 1; i < _canvases.Count; i++)
        for (var j = i; j > 0 && _canvases[j].Order < _canvases[j - 1].Order; j--)
            (_canvases[j], _canvases[j - 1]) = (_canvases[j - 1], _canvases[j]);
    }
}
