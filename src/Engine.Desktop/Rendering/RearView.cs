using Silk.NET.OpenGL;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>
/// The picture in the mirrors of the viewer's car: what is behind, small and coarse. The mirrors' glass turns it left to right.
/// It uses the shaders of the main picture, so that none has to be prepared for it.
/// </summary>
internal sealed class RearView(GL gl)
{
    private const int Width = 320;
    private const int Height = 80;

    /// <summary>Metres up to which other things than the ground are drawn.</summary>
    private const float MaxThingDistance = 200;

    /// <summary>Objects switch to their simple meshes closer than in the main picture, by this factor.</summary>
    private const float Detail = 0.2f;

    /// <summary>Radius in pixels below which an object is left out.</summary>
    private const float MinPixels = 2;

    private static readonly Comparison<DrawItem> NearFirst = static (a, b) =>
        a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Switches - b.Switches;

    private readonly List<DrawItem> _items = new(256);
    private bool _isFresh;

    /// <summary>How much the last picture had to draw.</summary>
    public List<DrawItem> Items => _items;

    public uint Texture => Target.Texture;

    private RenderTarget Target => field ??= new RenderTarget(gl, Width, Height, depth: true);

    /// <summary>Whether this frame renews the picture: every second one, and always for a still.</summary>
    public bool IsDue(bool isStill)
    {
        _isFresh = !_isFresh;
        return _isFresh || isStill;
    }

    /// <summary>Collects what is behind, and turns the frame round.</summary>
    public void Fill(DrawingWorld world, Cabin cabin, MaterialSwitches switches, ref FrameData frame)
    {
        var car = cabin.Transform;
        // From the rear window, so that no part of the own car is in the way.
        var eye = car.Position - car.Forward * 1.2f + car.Right * cabin.Middle + car.Up * 0.15f;
        var view = new Viewpoint(eye, car.Rotation * Angles.FromEuler(1.5f, 180, 0), 17, 1.5f, world.Viewpoint.Far);
        frame.LookFrom(view, Width, Height);
        var frustum = new Frustum(frame.ViewProjection);
        var smallestAngle = MinPixels * 2 * frame.RayUp.Length() / Height;
        _items.Clear();
        foreach (var renderer in world.Renderers)
        {
            if (renderer.MovesWithViewer || renderer.Mesh is not { } near)
                continue;
            var model = renderer.Transform.LocalToWorld;
            var centre = Vector3.Transform((near.Min + near.Max) / 2, model);
            var radius = Vector3.Distance(near.Min, near.Max) / 2 * DrawList.Scale(model);
            if (!frustum.Sees(centre, radius))
                continue;
            var distance = MathF.Max(Vector3.Distance(centre, eye) - radius, 0);
            if (distance > renderer.VisibleTo || distance > MaxThingDistance && radius < 40 || radius < distance * smallestAngle)
                continue;
            var mesh = renderer.FarMesh is { } far && distance > renderer.FarFrom * Detail ? far : near;
            for (var i = 0; i < mesh.Parts.Length; i++)
            {
                var material = DrawList.MaterialOf(renderer, i);
                if (mesh.Parts[i].Length == 0 || !DrawList.IsOpaque(material))
                    continue;
                _items.Add(new DrawItem(mesh, i, material, switches.Of(material), model, distance, 1));
            }
        }
        _items.Sort(NearFirst);
    }

    public void Begin()
    {
        Target.Begin();
        gl.Clear(ClearBufferMask.DepthBufferBit);
    }
}
