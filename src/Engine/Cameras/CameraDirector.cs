using Slipline.Engine.Drawing;
using Slipline.Engine.Motion;

namespace Slipline.Engine.Cameras;

/// <summary>
/// Chooses among the virtual cameras and moves the view. When the choice changes, the view blends from the old camera to
/// the new one while both keep moving. Blends run on real time, so that slow motion does not stretch them.
/// </summary>
public sealed class CameraDirector(DrawingWorld drawing)
{
    /// <summary>Metres between two cameras beyond which the view cuts instead of flying across the map.</summary>
    private const float MaxBlendDistance = 100;

    /// <summary>Active cameras, the last activated last.</summary>
    private readonly List<VirtualCamera> _active = [];

    /// <summary>The cameras of the blends under way. Each layer covers the ones before it by its progress.</summary>
    private readonly List<Layer> _layers = [];

    private readonly List<ViewCamera> _views = [];
    private CameraShots? _shots;
    private int _frame;
    private float _deltaTime;

    /// <summary>Length of the blend to a new camera in seconds; 0 cuts.</summary>
    public float BlendSeconds { get; set; } = 0.6f;

    /// <summary>The camera that the view shows or is blending to.</summary>
    public VirtualCamera? Live { get; private set; }

    public bool IsBlending => _layers.Count > 1;

    /// <summary>Ends a blend at once, as when a curtain hides it.</summary>
    public void FinishBlend()
    {
        if (_layers.Count > 1)
            _layers.RemoveRange(0, _layers.Count - 1);
    }

    internal void Add(VirtualCamera camera) => _active.Add(camera);

    internal void Remove(VirtualCamera camera) => _active.Remove(camera);

    internal void Add(ViewCamera view) => _views.Add(view);

    internal void Remove(ViewCamera view) => _views.Remove(view);

    /// <summary>Lets an authored sequence of shots control the view until it ends.</summary>
    internal void Take(CameraShots shots) => _shots = shots;

    internal void Leave(CameraShots shots)
    {
        if (_shots != shots)
            return;
        _shots = null;
        _layers.Clear();
        // The blend from the last shot to the live camera works like any other.
        if (shots.To != null)
            _layers.Add(new Layer(shots.To, 0, 0));
    }

    internal void Update(FrameClock clock)
    {
        (_frame, _deltaTime) = (clock.FrameCount, clock.DeltaTime);
        for (var i = 0; i < _active.Count; i++)
            _active[i].Compute(_frame, _deltaTime);

        Choose();
        var view = _views.Count > 0 ? _views[^1] : null;
        Viewpoint seen;
        if (_shots is { To: { } to } shots)
            seen = Mix(shots.From == null ? default : See(shots.From), See(to), shots.Share);
        else if (_layers.Count > 0)
            seen = MixLayers(clock.UnscaledDeltaTime);
        else
        {
            if (view != null)
                drawing.Viewpoint = Look(view.Transform.Position, view.Transform.Rotation, view.Lens);
            return;
        }

        drawing.Viewpoint = seen;
        if (view == null)
            return;
        view.Transform.SetPositionAndRotation(seen.Position, seen.Rotation);
        view.Lens = new Lens(seen.FieldOfView, seen.Near, seen.Far);
    }

    private void Choose()
    {
        Live = null;
        foreach (var camera in _active)
            if (Live == null || camera.Priority >= Live.Priority)
                Live = camera;

        if (Live == null)
            _layers.Clear();
        else if (_layers.Count == 0)
            _layers.Add(new Layer(Live, 0, 0));
        else if (_layers[^1].Camera is var last && last != Live)
        {
            var cuts = last.IsGone() || Vector3.Distance(last.State.Position, Live.State.Position) > MaxBlendDistance;
            _layers.Add(new Layer(Live, 0, cuts ? 0 : Live.BlendSeconds ?? BlendSeconds));
        }
    }

    private Viewpoint MixLayers(float deltaTime)
    {
        Viewpoint mixed = default;
        var covered = 0;
        for (var i = 0; i < _layers.Count; i++)
        {
            var layer = _layers[i] with { Elapsed = _layers[i].Elapsed + deltaTime };
            _layers[i] = layer;
            var share = i == 0 || layer.Elapsed >= layer.Seconds ? 1 : Ease.SineInOut.At(layer.Elapsed / layer.Seconds);
            if (share >= 1)
                covered = i;
            mixed = Mix(mixed, See(layer.Camera), share);
        }
        if (covered > 0)
            _layers.RemoveRange(0, covered);
        return mixed;
    }

    /// <summary>What a camera sees now. A disabled camera keeps moving while its blend still shows it.</summary>
    private Viewpoint See(VirtualCamera camera)
    {
        if (!camera.IsGone() && camera.SceneObject.Scene != null)
            camera.Compute(_frame, _deltaTime);
        return Look(camera.State.Position, camera.State.Orientation, camera.State.Lens);
    }

    private static Viewpoint Look(Vector3 position, Quaternion rotation, Lens lens) =>
        new(position, rotation, lens.FieldOfView, lens.Near, lens.Far);

    private static Viewpoint Mix(Viewpoint a, Viewpoint b, float share) =>
        share >= 1
            ? b
            : new(
                Vector3.Lerp(a.Position, b.Position, share),
                Quaternion.Slerp(a.Rotation, b.Rotation, share),
                float.Lerp(a.FieldOfView, b.FieldOfView, share),
                float.Lerp(a.Near, b.Near, share),
                float.Lerp(a.Far, b.Far, share)
            );

    private readonly record struct Layer(VirtualCamera Camera, float Elapsed, float Seconds);
}
