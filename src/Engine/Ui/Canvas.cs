namespace Slipline.Engine.Ui;

/// <summary>
/// The root of a part of the UI. Its elements use units of the reference size, from the lower left corner of the screen.
/// Canvases with a higher order are drawn on top.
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

    /// <summary>The screen size, in units, for which the elements were designed.</summary>
    public Vector2 ReferenceSize { get; set; } = new(1920, 1080);

    /// <summary>
    /// 0 scales the canvas so that its width is the reference width, 1 so that its height is the reference height; values
    /// between blend both.
    /// </summary>
    public float MatchHeight { get; set; } = 1;

    /// <summary>Pixels per unit.</summary>
    public float Scale { get; private set; } = 1;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>What the renderer draws. It changes only when an element of the canvas does.</summary>
    public UiPicture Picture { get; } = new();

    /// <summary>The elements that the pointer can hit, in drawing order.</summary>
    internal List<UiTarget> Targets { get; } = [];

    internal bool IsStale { get; set; } = true;

    /// <summary>An object that carries a canvas.</summary>
    public static Canvas Create(string name, int order = 0) => new SceneObject(name, new RectTransform()).Add(new Canvas { Order = order });

    /// <summary>Converts pixels from the top left corner to units of the canvas.</summary>
    public Vector2 FromScreen(Vector2 pixels) => new Vector2(pixels.X, Host.Input.ScreenSize.Y - pixels.Y) / Scale;

    public Vector2 ToScreen(Vector2 units) => new(units.X * Scale, Host.Input.ScreenSize.Y - units.Y * Scale);

    /// <summary>Called every frame with the size of the screen. A change updates the whole layout.</summary>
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
        // The layout marks the canvas as stale again.
        IsStale = false;
    }

    protected override void OnEnabled() => Host.Ui.Add(this);

    protected override void OnDisabled() => Host.Ui.Remove(this);
}

/// <summary>An element that the pointer can hit, and the clipping rectangle of its parents, in canvas units.</summary>
internal readonly record struct UiTarget(Graphic Graphic, Rect Clip);
