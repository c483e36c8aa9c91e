/*
 * Brings the orbit camera's three axes back to their centres, either gradually through the input
 * controller or at once by writing their values. The centres themselves are set by
 * RigMenuCameraState, so recentring leads to the framing applied last.
 */
using Slipline.Engine.Cameras;

namespace Slipline.Game.Menu;

/// <summary>Returns the garage camera to the angles of its framing.</summary>
public sealed class RigMenuCameraCentering : Component
{
    private const string HorizontalAxisName = "Orbit Turn";
    private const string VerticalAxisName = "Orbit Tilt";
    private const string RadialAxisName = "Orbit Distance";

    public required OrbitBody Orbit { get; init; }
    public required RigMenuInputController Input { get; init; }

    public void Recenter()
    {
        Input.TriggerRecentering(HorizontalAxisName);
        Input.TriggerRecentering(VerticalAxisName);
        Input.TriggerRecentering(RadialAxisName);
    }

    /// <summary>At once.</summary>
    public void ForceRecenter()
    {
        Recenter();
        foreach (var axis in Axes)
            axis.Value = axis.Clamp(axis.Center);
    }

    public void DisableAutomaticRecentering() => SetAutomatic(false);

    public void EnableAutomaticRecentering() => SetAutomatic(true);

    private OrbitAxis[] Axes => [Orbit.Horizontal, Orbit.Vertical, Orbit.Radial];

    private void SetAutomatic(bool isOn)
    {
        foreach (var axis in Axes)
            axis.Recentres = isOn;
    }
}
