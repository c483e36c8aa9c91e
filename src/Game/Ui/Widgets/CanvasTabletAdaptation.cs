using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>Scales the canvas of nearly square windows by their width, so that the sides are not cut off.</summary>
public sealed class CanvasTabletAdaptation : UiComponent, IUpdate
{
    private ResolutionType _resolutionType;

    private enum ResolutionType
    {
        Undefined,
        Phone,
        Tablet,
    }

    public Vector2 TabletResolution { get; init; } = new(2220, 1080);
    public Vector2 PhoneResolution { get; init; } = new(1920, 1080);

    /// <summary>Narrower screens than this count as tablets.</summary>
    public Vector2 TabletAspectRatio { get; init; } = new(1650, 1024);

    /// <summary>
    /// For screens that are laid out for 16:9 and need all of its width, and no more, in every narrower window.
    /// </summary>
    public static CanvasTabletAdaptation KeepingWidth() => new() { TabletResolution = new(1920, 1080), TabletAspectRatio = new(16, 9) };

    public void Update()
    {
        var screen = Host.Input.ScreenSize;
        var type = screen.X / screen.Y < TabletAspectRatio.X / TabletAspectRatio.Y ? ResolutionType.Tablet : ResolutionType.Phone;
        if (type == _resolutionType)
            return;
        _resolutionType = type;
        var canvas = SceneObject.Require<Canvas>();
        canvas.ReferenceSize = type == ResolutionType.Tablet ? TabletResolution : PhoneResolution;
        canvas.MatchHeight = type == ResolutionType.Tablet ? 0 : 1;
    }

    protected override void OnEnabled() => Update();
}

/// <summary>Insets the driving controls from the sides, more on narrower screens.</summary>
public sealed class MobileInputControlFrameAdaptation : UiComponent, IUpdate
{
    /// <summary>Inset on the narrowest screens, in canvas units.</summary>
    public required float Border { get; init; }
    public required RectTransform Frame { get; init; }
    public Vector2 FullHDScreenSize { get; init; } = new(1920, 1080);
    public Vector2 TallPhoneScreenSize { get; init; } = new(2341, 1080);

    public void Update()
    {
        var screen = Host.Input.ScreenSize;
        var (narrow, wide) = (FullHDScreenSize.X / FullHDScreenSize.Y, TallPhoneScreenSize.X / TallPhoneScreenSize.Y);
        var inset = Math.Clamp(screen.X / screen.Y, narrow, wide).Remap(wide, narrow, 0, Border);
        if (Frame.OffsetMin.X != inset)
            Frame.SetLeft(inset);
        if (Frame.OffsetMax.X != -inset)
            Frame.SetRight(inset);
    }
}
