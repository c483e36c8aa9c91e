using System.Runtime.InteropServices;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>The per-frame uniforms of all shaders: the same fields in the same order as in frame.glsl.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct FrameData
{
    private const float SoftShadowPairs = 2;

    /// <summary>How much darker the edges of the picture are.</summary>
    private const float EdgeShade = 0.08f;

    /// <summary>The growth of that shade with the square of the viewer's motion, in metres.</summary>
    private const float SpeedShade = 0.021f;

    public Matrix4x4 ViewProjection;
    public Matrix4x4 ShadowMatrix;
    public Vector4 Eye;
    public Vector4 SunDirection;
    public Vector4 SunColor;
    public Vector4 SkyZenith;
    public Vector4 SkyHorizon;
    public Vector4 CoolHorizon;
    public Vector4 SkyAbove;
    public Vector4 GroundLight;
    public Vector4 RayRight;
    public Vector4 RayUp;
    public Vector4 RayForward;
    public Vector4 Screen;
    public Vector4 LampMapping;
    public Vector4 FineShadows;
    public Vector4 BeamPosition;
    public Vector4 BeamForward;
    public Vector4 BeamRight;
    public Vector4 BeamColor;
    public Vector4 CabinRight;
    public Vector4 CabinUp;
    public Vector4 CabinForward;
    public Vector4 CabinSun;
    public Vector4 CabinRoof;
    public Vector4 LeftPillar;
    public Vector4 RightPillar;
    public Vector4 DialPosition;
    public Vector4 DialLight;

    private static readonly Vector4 Brightness = new(0.21f, 0.72f, 0.07f, 0);

    public FrameData(DrawingWorld world, int width, int height, float seconds)
    {
        var air = world.Atmosphere;
        Eye.W = 1 / air.FogDistance;
        SunDirection = new(Vector3.Normalize(air.SunDirection), air.Darkness);
        SunColor = new(air.SunColor.ToLight() * world.SunIntensity, seconds);
        SkyZenith = new(air.SkyZenith.ToLight(), air.Clouds);
        SkyHorizon = new(air.SkyHorizon.ToLight(), world.ReflectionIntensity);
        CoolHorizon = Vector4.Lerp(SkyHorizon, SkyZenith, 0.45f) with { W = EdgeShade + SpeedShade * world.Effects.Motion.LengthSquared() };
        SkyAbove = Vector4.Lerp(SkyZenith, SkyHorizon, 0.35f);
        SkyAbove = Vector4.Lerp(new Vector4(Vector4.Dot(SkyAbove, Brightness)), SkyAbove, air.ShadeSaturation);
        GroundLight = new(air.GroundLight.ToLight(), SoftShadowPairs);
        LookFrom(world.Viewpoint, width, height);
    }

    public readonly Vector3 Sun => new(SunDirection.X, SunDirection.Y, SunDirection.Z);
    public readonly Vector3 Right => Vector3.Normalize(new(RayRight.X, RayRight.Y, RayRight.Z));
    public readonly Vector3 Up => Vector3.Normalize(new(RayUp.X, RayUp.Y, RayUp.Z));
    public readonly Vector3 Forward => new(RayForward.X, RayForward.Y, RayForward.Z);

    public void LookFrom(Viewpoint from, int width, int height)
    {
        var (aspect, halfHeight) = (width / (float)height, Projections.HalfHeight(from));
        var perspective = Projections.Perspective(from, aspect);
        ViewProjection = Projections.View(from.Position, from.Rotation) * perspective;
        Eye = new(from.Position, Eye.W);
        RayRight = new(Vector3.Transform(Vector3.UnitX, from.Rotation) * halfHeight * aspect, 0);
        RayUp = new(Vector3.Transform(Vector3.UnitY, from.Rotation) * halfHeight, 0);
        RayForward = new(Vector3.Transform(Vector3.UnitZ, from.Rotation), perspective.M43);
        Screen = new(width, height, 1f / width, 1f / height);
    }

    /// <summary>The same frame as a mirroring floor sees it: upside down, from below.</summary>
    public readonly FrameData MirroredAt(float height)
    {
        var mirrored = this;
        mirrored.ViewProjection = Matrix4x4.CreateScale(1, -1, 1) * Matrix4x4.CreateTranslation(0, 2 * height, 0) * ViewProjection;
        mirrored.Eye.Y = 2 * height - Eye.Y;
        mirrored.RayRight.Y = -RayRight.Y;
        mirrored.RayUp.Y = -RayUp.Y;
        mirrored.RayForward.Y = -RayForward.Y;
        return mirrored;
    }
}
