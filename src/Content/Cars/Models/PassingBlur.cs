using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>Blurs a car as fast as the viewer passes it: what drives alongside stays sharp, like the viewer's own car.</summary>
internal sealed class PassingBlur(MeshRenderer[] parts) : Component, IPostLateUpdate
{
    private const float SmoothingSeconds = 0.15f;

    /// <summary>Share of the viewer's speed below which a car counts as driving alongside.</summary>
    private const float Alongside = 0.12f;

    /// <summary>Even oncoming cars are blurred less than the roadside: their windows and lettering are to be seen as they pass.</summary>
    private const float Strongest = 0.3f;

    /// <summary>Metres per second above which the smear of a passing car grows no longer: it would fall apart into copies.</summary>
    private const float FastestSmear = 42;

    /// <summary>Metres in a frame below which the viewer stands, and nothing is blurred.</summary>
    private const float LeastStep = 0.05f;

    private Vector3 _viewer;
    private Vector3 _place;
    private float _share = Strongest;

    public void PostLateUpdate()
    {
        var (viewer, place) = (Host.Drawing.Viewpoint.Position, Transform.Position);
        var (viewerStep, step) = (viewer - _viewer, place - _place);
        (_viewer, _place) = (viewer, place);
        if (viewerStep.Length() < LeastStep)
            return;
        var passing = (step - viewerStep).Length() / viewerStep.Length();
        var share = Math.Clamp((passing - Alongside) / (1 - Alongside), 0, 1) * Strongest;
        share *= MathF.Min(1, FastestSmear * Host.Clock.DeltaTime / viewerStep.Length());
        _share = float.Lerp(share, _share, MathF.Exp(-Host.Clock.DeltaTime / SmoothingSeconds));
        foreach (var part in parts)
            part.MotionBlur = _share;
    }
}
