using System.Runtime.InteropServices;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>What every shader knows about the frame: the same fields in the same order as in frame.glsl.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct FrameData
{
    public Matrix4x4 ViewProjection;
    public Matrix4x4 ShadowMatrix;
    public Vector4 Eye;
    public Vector4 SunDirection;
    public Vector4 SunColor;
    public Vector4 SkyZenith;
    public Vector4 SkyHorizon;
    public Vector4 GroundLight;
    public Vector4 RayRight;
    public Vector4 RayUp;
    public Vector4 RayForward;

    public FrameData(Viewpoint from, float aspect, Atmosphere air, float seconds)
    {
        ViewProjection = Lens.View(from.Position, from.Rotation) * Lens.Perspective(from, aspect);
        Eye = new(from.Position, 1 / air.FogDistance);
        SunDirection = new(Vector3.Normalize(air.SunDirection), air.Darkness);
        SunColor = new(air.SunColor.ToLight(), seconds);
        SkyZenith = new(air.SkyZenith.ToLight(), 0);
        SkyHorizon = new(air.SkyHorizon.ToLight(), 0);
        GroundLight = new(air.GroundLight.ToLight(), 0);
        var height = Lens.HalfHeight(from);
        RayRight = new(Vector3.Transform(Vector3.UnitX, from.Rotation) * height * aspect, 0);
        RayUp = new(Vector3.Transform(Vector3.UnitY, from.Rotation) * height, 0);
        RayForward = new(Vector3.Transform(Vector3.UnitZ, from.Rotation), 0);
    }
}
