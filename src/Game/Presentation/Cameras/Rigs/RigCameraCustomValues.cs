/*
 * Holds the player's camera adjustments, one service per camera mode, and stores them under a
 * separate key for each. LoadAsync reads an immutable record into Values; each property setter
 * copies that record with one value replaced and hands it to Change. Change publishes the copy,
 * restarts the delayed save and raises onModificationChanged, so listeners already read the new
 * values. The resets take the same path with values from Defaults. Setters store what they are
 * given without checking it against the ranges of the record, so callers keep to those.
 */
using Slipline.Engine;

namespace Slipline.Game.Presentation;

/// <summary>
/// The player's adjustments of one camera. All values are added to the car's own, except the factor <see cref="Dynamic"/>.
/// </summary>
public interface IRigCameraCustomValuesService
{
    /// <summary>
    /// Raised after the new values are in place, and also when a value is set to what it already
    /// was. Loading does not raise it.
    /// </summary>
    event Action? onModificationChanged;

    float FOV { get; set; }

    /// <summary>Factor on the strength of the effects that the car has on the camera.</summary>
    float Dynamic { get; set; }

    void ResetFov();
    void ResetDynamic();
}

/// <summary>Adjustments of cameras that orbit the car.</summary>
public interface IOrbitRigCameraCustomValuesService : IRigCameraCustomValuesService
{
    float Height { get; set; }
    float Distance { get; set; }

    /// <summary>Metres by which the camera's target is raised.</summary>
    float Tilt { get; set; }

    /// <summary>Seconds until the camera returns behind the car.</summary>
    float OrbitDuration { get; set; }

    void ResetValues();
    void ResetHeight();
    void ResetDistance();
    void ResetTilt();
    void ResetOrbitDuration();
}

/// <summary>
/// Adds no members. As a type of its own it keeps this mode's service apart from the distant one,
/// so a panel or fetcher cannot be handed the wrong one.
/// </summary>
public interface IThirdPersonRigCameraCustomValuesService : IOrbitRigCameraCustomValuesService;

public interface IDistantThirdPersonRigCameraCustomValuesService : IOrbitRigCameraCustomValuesService;

public interface IFirstPersonRigCameraCustomValuesService : IRigCameraCustomValuesService
{
    float VerticalOffset { get; set; }

    /// <summary>Metres forwards, not sideways.</summary>
    float HorizontalOffset { get; set; }

    void ResetVerticalOffset();
    void ResetHorizontalOffset();
}

/// <summary>
/// Reports every change at once, but saves only after a second without changes, since a slider is dragged over many frames.
/// </summary>
public abstract class RigCameraCustomValuesService<TValues>(ISaveLoad saveLoad, GameHost host, string saveKey, int loadPriority)
    : IFirstPassLoader
    where TValues : new()
{
    private const float SaveDelay = 1;

    /// <summary>
    /// One instance per record type, shared by the third-person and distant services. Sharing is
    /// possible because the records have only init properties and changes are made on copies.
    /// </summary>
    protected static readonly TValues Defaults = new();

    private CancellationTokenSource? _cts;

    public event Action? onModificationChanged;

    public int LoadPriority => loadPriority;
    protected TValues Values { get; private set; } = new();

    /// <summary>
    /// Assigns Values directly instead of through Change, so loading neither schedules a save nor
    /// notifies listeners.
    /// </summary>
    public Task LoadAsync()
    {
        Values = saveLoad.Read(saveKey, new TValues());
        return Task.CompletedTask;
    }

    /// <summary>
    /// Cancels the pending save before starting the next. With changes at 10.0 s and 10.4 s, the
    /// first save is dropped and one write follows at about 11.4 s.
    /// </summary>
    protected void Change(TValues values)
    {
        Values = values;
        _cts?.CancelAndDispose();
        _cts = new CancellationTokenSource();
        SaveChangesWithDelayAsync(_cts.Token).Forget();
        onModificationChanged?.Invoke();
    }

    private async Task SaveChangesWithDelayAsync(CancellationToken cancel)
    {
        // Uses real time, since the settings are opened from the pause. Pending changes are also saved when the game quits.
        var due = host.Clock.RealTime + SaveDelay;
        // Ends after the delay or as soon as the host is over, whichever comes first. The check
        // below keeps a save that a newer change has replaced from writing.
        await host.Tasks.Until(() => host.Clock.RealTime >= due || host.IsOver, cancel);
        if (!cancel.IsCancellationRequested)
            saveLoad.Write(saveKey, Values);
    }
}

public abstract class OrbitRigCameraCustomValuesService(ISaveLoad saveLoad, GameHost host, string saveKey, int loadPriority)
    : RigCameraCustomValuesService<OrbitRigCameraCustomValuesSaveEntity>(saveLoad, host, saveKey, loadPriority),
        IOrbitRigCameraCustomValuesService
{
    public float FOV
    {
        get => Values.FOV;
        set => Change(Values with { FOV = value });
    }
    public float Height
    {
        get => Values.Height;
        set => Change(Values with { Height = value });
    }
    public float Distance
    {
        get => Values.Distance;
        set => Change(Values with { Distance = value });
    }
    public float Tilt
    {
        get => Values.Tilt;
        set => Change(Values with { Tilt = value });
    }
    public float OrbitDuration
    {
        get => Values.OrbitDuration;
        set => Change(Values with { OrbitDuration = value });
    }
    public float Dynamic
    {
        get => Values.Dynamic;
        set => Change(Values with { Dynamic = value });
    }

    /// <summary>
    /// Replaces the whole record in one change, so listeners are notified once and not once per
    /// value.
    /// </summary>
    public void ResetValues() => Change(Defaults);

    /// <summary>
    /// Goes through the property, so a reset is reported and saved like any other change and leaves
    /// the other values alone.
    /// </summary>
    public void ResetFov() => FOV = Defaults.FOV;

    public void ResetHeight() => Height = Defaults.Height;

    public void ResetDistance() => Distance = Defaults.Distance;

    public void ResetTilt() => Tilt = Defaults.Tilt;

    public void ResetOrbitDuration() => OrbitDuration = Defaults.OrbitDuration;

    public void ResetDynamic() => Dynamic = Defaults.Dynamic;
}

/// <summary>
/// Shares its record type with the distant service, so only the key keeps their saved values apart.
/// Under a changed key, values saved before would no longer be found.
/// </summary>
public sealed class ThirdPersonRigCameraCustomValuesService(ISaveLoad saveLoad, GameHost host)
    : OrbitRigCameraCustomValuesService(saveLoad, host, "cm.tpv.vcam.val", 50009),
        IThirdPersonRigCameraCustomValuesService;

public sealed class DistantThirdPersonRigCameraCustomValuesService(ISaveLoad saveLoad, GameHost host)
    : OrbitRigCameraCustomValuesService(saveLoad, host, "cm.distant.tpv.vcam.val", 50010),
        IDistantThirdPersonRigCameraCustomValuesService;

/// <summary>
/// Works like the orbit service on its own record. Defaults holds 0 for the field of view and both
/// offsets but 1 for Dynamic, so ResetDynamic restores the full strength of effects and does not
/// switch them off.
/// </summary>
public sealed class FirstPersonRigCameraCustomValuesService(ISaveLoad saveLoad, GameHost host)
    : RigCameraCustomValuesService<FirstPersonRigCameraCustomValuesSaveEntity>(saveLoad, host, "cm.fpv.vcam.val", 50008),
        IFirstPersonRigCameraCustomValuesService
{
    public float FOV
    {
        get => Values.FOV;
        set => Change(Values with { FOV = value });
    }
    public float VerticalOffset
    {
        get => Values.VerticalOffset;
        set => Change(Values with { VerticalOffset = value });
    }
    public float HorizontalOffset
    {
        get => Values.HorizontalOffset;
        set => Change(Values with { HorizontalOffset = value });
    }
    public float Dynamic
    {
        get => Values.Dynamic;
        set => Change(Values with { Dynamic = value });
    }

    public void ResetFov() => FOV = Defaults.FOV;

    public void ResetVerticalOffset() => VerticalOffset = Defaults.VerticalOffset;

    public void ResetHorizontalOffset() => HorizontalOffset = Defaults.HorizontalOffset;

    public void ResetDynamic() => Dynamic = Defaults.Dynamic;
}
