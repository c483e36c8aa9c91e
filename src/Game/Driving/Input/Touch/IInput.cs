namespace Slipline.Game.Driving;

/// <summary>A finger or the pressed mouse, in pixels from the top left corner of the screen.</summary>
public readonly record struct TouchPoint(bool IsTouchStarted, int TouchId, Vector2 PixelPosition);

/// <summary>Touch and mouse input outside the driving controls. Movements are positive to the right and up.</summary>
public interface IInput
{
    /// <summary>A drag that began outside the UI is in progress.</summary>
    bool IsPointerDown { get; }

    Vector2 MouseScrollDelta { get; }

    /// <summary>The player's rotation of the race camera in this frame, in pixels.</summary>
    Vector2 MouseOrbitDelta { get; set; }

    /// <summary>Movement of the drag in this frame, in pixels.</summary>
    Vector2 MousePixelsDelta { get; }

    /// <summary>The same list instance in every frame.</summary>
    IReadOnlyList<TouchPoint> TouchPoints { get; }

    /// <summary>Raised by F1, and in every frame with three fingers on the screen.</summary>
    event Action? onDevPanelClicked;

    /// <summary>Raised by P.</summary>
    event Action? onPutEditorOnPause;

    bool IsTouchOverUI(Vector2 pixelPosition, out SceneObject? hit);
}
