using Slipline.Engine.Input;

namespace Slipline.Engine.Ui;

/// <summary>All canvases: who the pointer and the keys speak to, where things lie, and what is to be drawn.</summary>
public sealed class UiWorld
{
    private readonly List<Canvas> _canvases = [];
    private readonly UiPointer _pointer;

    public UiWorld(InputState input)
    {
        Input = input;
        _pointer = new UiPointer(input, this);
    }

    public InputState Input { get; }

    /// <summary>In the order in which they are drawn.</summary>
    public IReadOnlyList<Canvas> Canvases => _canvases;

    /// <summary>The player steers by keys or pad, and wants to see where he is.</summary>
    public bool ShowsFocus { get; private set; }

    /// <summary>The pointer is held down on an element: what lies behind the UI leaves it alone.</summary>
    public bool HoldsPointer => _pointer.IsBusy;

    /// <summary>The topmost element at a point of the screen, in pixels from the top left corner.</summary>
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
                if (!graphic.IsLive || !clip.Contains(point)) continue;
                var local = graphic.RectTransform.InverseTransformPoint(new Vector3(point, 0));
                if (graphic.RectTransform.Rect.Contains(new Vector2(local.X, local.Y))) return graphic.SceneObject;
            }
        }
        canvas = null;
        return null;
    }

    /// <summary>Sends clicks, drags and keys to the elements under them.</summary>
    internal void HandleInput(FrameClock clock) => _pointer.Update();

    /// <summary>Places what has changed, before it is drawn.</summary>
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

    internal void SortCanvases()
    {
        // Insertion keeps the order of canvases that were added with the same number.
        for (var i = 1; i < _canvases.Count; i++)
            for (var j = i; j > 0 && _canvases[j].Order < _canvases[j - 1].Order; j--)
                (_canvases[j], _canvases[j - 1]) = (_canvases[j - 1], _canvases[j]);
    }
}
