namespace Slipline.Game.Driving;

/// <summary>A finger, or the mouse as the one finger it is. In pixels from the top left corner of the screen.</summary>
public readonly record struct TouchPoint(bool IsTouchStarted, int TouchId, Vector2 PixelPosition);

/// <summary>What fingers and mouse do outside the driving controls. Movements count right and up.</summary>
public interface IInput
{
    /// <summary>A drag that began beside the UI goes on.</summary>
    bool IsPointerDown { get; }

    Vector2 MouseScrollDelta { get; }

    /// <summary>How far the player turns the race camera in this frame, in pixels.</summary>
    Vector2 MouseOrbitDelta { get; set; }

    /// <summary>How far the drag moved in this frame, in pixels.</summary>
    Vector2 MousePixelsDelta { get; }

    /// <summary>The same list every time, filled anew.</summary>
    IReadOnlyList<TouchPoint> TouchPoints { get; }

    /// <summary>On F1, and in every frame with three fingers on the screen.</summary>
    event Action? onDevPanelClicked;

    /// <summary>On P.</summary>
    event Action? onPutEditorOnPause;

    bool IsTouchOverUI(Vector2 pixelPosition, out SceneObject? hit);
}
