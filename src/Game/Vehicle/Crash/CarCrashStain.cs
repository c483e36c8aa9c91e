using Slipline.Engine.Drawing;

namespace Slipline.Game.Vehicle;

/// <summary>Leaves a dark stain on the road where a hard crash happened. A new crash takes the oldest one.</summary>
public sealed class CarCrashStain(MeshRenderer[] stains) : CarCrashPart
{
    /// <summary>Severity of the lightest crash that leaves a stain.</summary>
    private const float MinSeverity = 0.6f;

    /// <summary>The size of that stain relative to the largest one.</summary>
    private const float MinSize = 0.5f;

    /// <summary>Metres above the road.</summary>
    private const float Lift = 0.025f;

    private static readonly int GroundMask = Layers.Mask(Layers.Ground);

    private int _next;

    /// <summary>Metres from edge to edge, after the hardest crash.</summary>
    public required float Size { get; init; }

    protected override void OnCrash(Crash crash)
    {
        var above = crash.Contact.Point + Vector3.UnitY;
        if (crash.Severity < MinSeverity || !Host.Physics.RayCast(above, -Vector3.UnitY, 4, out var road, GroundMask))
            return;
        var stain = stains[_next];
        _next = (_next + 1) % stains.Length;
        // It stays where it is, or it would follow the car.
        stain.Transform.SetParent(null);
        stain.Transform.SetPositionAndRotation(
            road.Point + road.Normal * Lift,
            Extensions.SurfaceAlignedRotation(road.Normal, Transform.Forward)
        );
        stain.Transform.LocalScale = new Vector3(Size * crash.Severity.RemapClamped(MinSeverity, 1, MinSize, 1));
        stain.SceneObject.SetActive(true);
    }

    protected override void OnDisabled()
    {
        foreach (var stain in stains)
            stain.SceneObject.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        foreach (var stain in stains)
            stain.SceneObject.Destroy();
        base.OnDestroyed();
    }
}
