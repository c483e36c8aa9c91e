using Slipline.Engine.Drawing;
using Slipline.Engine.Motion;

namespace Slipline.Game.World;

/// <summary>The beam of a lighthouse. It always faces the viewer, and brightens and fades as if it rotated.</summary>
public sealed class Lighthouse(MeshRenderer[] renderers) : Component
{
    private float _rotation;
    private IUpdateService _updateService = null!;

    /// <summary>The angle at which the sweep starts, in degrees. It shines brightest at 180.</summary>
    public float Offset { get; init; }

    /// <summary>Degrees a second.</summary>
    public float RotatorSpeed { get; init; } = 60;

    /// <summary>Degrees from its brightest angle at which the beam is faint.</summary>
    public float FadeOutAngle { get; init; } = 40;

    /// <summary>Alpha of the faint and of the bright beam.</summary>
    public Vector2 FadeRange { get; init; } = new(0, 1);

    public Ease Ease { get; init; } = Ease.SineIn;

    public void SetDependencies(IUpdateService updateService) => _updateService = updateService;

    protected override void OnEnabled()
    {
        _rotation = Offset;
        _updateService.onPostLateUpdate += OnUpdate;
    }

    protected override void OnDisabled() => _updateService.onPostLateUpdate -= OnUpdate;

    private void OnUpdate()
    {
        _rotation = (_rotation + RotatorSpeed * Host.Clock.DeltaTime) % 360;
        if (ActiveCamera.InstanceTransform is not { } camera || camera.SceneObject.IsGone())
            return;
        Transform.Rotation = Angles.LookRotation((camera.Position - Transform.Position) with { Y = 0 });

        var fromBrightest = _rotation > 180 ? _rotation - 180 : 180 - _rotation;
        var alpha = Ease.At(fromBrightest.RemapClamped(0, FadeOutAngle, FadeRange.Y, FadeRange.X));
        foreach (var renderer in renderers)
        foreach (var material in renderer.Materials)
            material.SetMaterialAlpha(alpha);
    }
}
