namespace Slipline.Engine.Ui;

/// <summary>
/// The root of a part of the UI. Its elements live in units of the reference size, from the lower left corner of the
/// screen; canvases of a higher order lie on top.
/// </summary>
public sealed class Canvas : Component
{
    private readonly UiLister _lister = new();

    public int Order
    {
        get;
        set
        {
            field = value;
            if (IsLive)
                Host.Ui.SortCanvases();
        }
    }

    /// <summary>The screen size, in units, that the elements were laid out for.</summary>
    public Vector2 ReferenceSize { get; set; } = new(1920, 1080);

    /// <summary>0: the width always spans the reference width; 1: the height the reference height; between: a mixture.</summary>
    public float MatchHeight { get; set; } = 1;

    /// <summary>Pixels to a unit.</summary>
    public float Scale { get; private set; } = 1;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>What the painter shows. It changes only when something in the canvas does.</summary>
    public UiPicture Picture { get; } = new();

    /// <summary>What can be touched, in drawing order.</summary>
    internal List<UiTarget> Targets { get; } = [];

    internal bool IsStale { get; set; } = true;

    /// <summary>An object that carries a canvas.</summary>
    public static Canvas Create(string name, int order = 0) => new SceneObject(name, new RectTransform()).Add(new Canvas { Order = order });

    /// <summary>From pixels, counted from the top left corner, to the canvas's units.</summary>
    public Vector2 FromScreen(Vector2 pixels) => new Vector2(pixels.X, Host.Input.ScreenSize.Y - pixels.Y) / Scale;

    public Vector2 ToScreen(Vector2 units) => new(units.X * Scale, Host.Input.ScreenSize.Y - units.Y * Scale);

    /// <summary>Takes the size of the screen. Called every frame; a change lays everything out anew.</summary>
    public void FitTo(Vector2 screen)
    {
        var log = float.Lerp(MathF.Log2(screen.X / ReferenceSize.X), MathF.Log2(screen.Y / ReferenceSize.Y), MatchHeight);
        var scale = MathF.Pow(2, log);
        var size = screen / scale;
        if (MathF.Abs(scale - Scale) > 1e-6f)
            IsStale = true;
        Scale = scale;
        if (Vector2.DistanceSquared(size, RectTransform.Size) < 1e-6f)
            return;
        RectTransform.Set(Vector2.Zero, Vector2.Zero, Vector2.Zero, Vector2.Zero, size);
        IsStale = true;
    }

    internal void List()
    {
        if (!IsStale)
            return;
        _lister.List(this);
        // Placing things on the way marks the canvas again.
        IsStale = false;
    }

    protected override void OnEnabled() => Host.Ui.Add(this);

    protected override void OnDisabled() => Host.Ui.Remove(this);
}

/// <summary>An element that the pointer can hit, cut by the clips above it; both in canvas units.</summary>
internal readonly record struct UiTarget(Graphic Graphic, Rect Clip);
