using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>The speed blur: a small copy of the picture in which everything that the viewer passes is smeared.</summary>
internal sealed unsafe class RushDrawer(GL gl)
{
    /// <summary>The shaders rely on it.</summary>
    private const int Shrink = 3;

    private readonly RushProgram _first = new(gl, "FIRST");
    private readonly RushProgram _second = new(gl, "SECOND");
    private readonly RushProgram _fullFirst = new(gl, "FIRST", "FULL");
    private readonly RushProgram _fullSecond = new(gl, "SECOND", "FULL");
    private RenderTarget? _small;
    private RenderTarget? _smeared;

    /// <param name="motion">How far the viewer moves while the frame is exposed, in metres.</param>
    /// <param name="last">The frame from which the view has turned during the exposure; null leaves turns sharp.</param>
    /// <param name="turnBlur">Share of that turn for which the frame is exposed.</param>
    public RenderTarget Draw(RenderTarget scene, Vector3 motion, in FrameData frame, in FrameData? last, float turnBlur, RenderTarget? glow)
    {
        var isFull = glow != null || last != null;
        // Still pictures and the first frame of a sequence have no camera rotation to blur.
        var before = frame;
        if (last is { } turned && Vector3.Dot(turned.Forward, frame.Forward) > 0.9f)
        {
            before.RayRight = Vector4.Lerp(frame.RayRight, turned.RayRight, turnBlur);
            before.RayUp = Vector4.Lerp(frame.RayUp, turned.RayUp, turnBlur);
            before.RayForward = Vector4.Lerp(frame.RayForward, turned.RayForward, turnBlur);
        }
        // Without a texture, the shader reads black.
        gl.Bind(1, glow?.Texture ?? 0);
        // Tone-mapped: 8 bits are enough then, and faster to read. The last column and row are for their neighbours' look-ups.
        var (width, height) = (scene.Width / Shrink + 1, scene.Height / Shrink + 1);
        var small = RenderTarget.Fit(ref _small, gl, width, height, format: InternalFormat.Rgba8);
        var smeared = RenderTarget.Fit(ref _smeared, gl, width, height, format: InternalFormat.Rgba8);
        Use(isFull ? _fullFirst : _first, motion, frame, before);
        small.FillFrom(scene);
        Use(isFull ? _fullSecond : _second, motion, frame, before);
        smeared.FillFrom(small);
        return smeared;
    }

    private void Use(RushProgram rush, Vector3 motion, in FrameData frame, in FrameData before)
    {
        rush.Program.Use();
        gl.Uniform3(
            rush.Motion,
            Vector3.Dot(motion, frame.RayRight.AsVector3()) / frame.RayRight.LengthSquared(),
            Vector3.Dot(motion, frame.RayUp.AsVector3()) / frame.RayUp.LengthSquared(),
            Vector3.Dot(motion, frame.Forward)
        );
        var (right, up, forward) = (before.RayRight, before.RayUp, before.RayForward);
        right /= right.LengthSquared();
        up /= up.LengthSquared();
        var rows = stackalloc float[] { right.X, right.Y, right.Z, up.X, up.Y, up.Z, forward.X, forward.Y, forward.Z };
        gl.UniformMatrix3(rush.LastTurn, 1, true, rows);
    }

    /// <summary>One pass, with the places of its uniforms.</summary>
    private sealed class RushProgram
    {
        public readonly ShaderProgram Program;
        public readonly int Motion;
        public readonly int LastTurn;

        public RushProgram(GL gl, params string[] switches)
        {
            Program = new ShaderProgram(gl, "screen", "rush", switches).WithSampler("Source", 0).WithSampler("Glow", 1);
            Motion = Program.Find("Motion");
            LastTurn = Program.Find("LastTurn");
        }
    }
}
