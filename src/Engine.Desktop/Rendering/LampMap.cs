using Silk.NET.OpenGL;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>
/// The light of all lamps on the ground, rendered from above into one small texture. A surface needs a single
/// sample of it, however many lamps there are.
/// </summary>
internal sealed class LampMap
{
    private const float Size = 320;
    private const float Ahead = 110;
    private const int Pixels = 384;
    private const float BeamWidth = 0.3f;
    private const float Strength = 2.4f;

    /// <summary>Street lamps are dimmer than that, or night would look like day and drown the cars' beams.</summary>
    private const float StreetStrength = 1.2f;

    /// <summary>Tail lamps only tint the road: the pools of a car's two lamps overlap.</summary>
    private const float TailStrength = 0.38f;

    /// <summary>The share of white in their light on the road, where pure red would dye the white lines.</summary>
    private const float TailWhite = 0.25f;

    private readonly GL _gl;
    private readonly RenderTarget _target;
    private readonly ShaderProgram _program;
    private readonly QuadBuffer _quads;

    public LampMap(GL gl)
    {
        _gl = gl;
        _target = new RenderTarget(gl, Pixels, Pixels);
        _program = new ShaderProgram(gl, "lamps", "lamps");
        _quads = new QuadBuffer(gl, [4, 3, 2]);
    }

    public uint Texture => _target.Texture;

    /// <summary>Collects the lamps around the camera and places the map. Returns false if no lamp is lit.</summary>
    public bool Collect(DrawingWorld world, ref FrameData frame)
    {
        _quads.Clear();
        // Snapping to whole texels keeps the pools of light still while the camera moves.
        const float texel = Size / Pixels;
        var eye = world.Viewpoint.Position;
        var ahead = frame.Forward with { Y = 0 };
        var centre = eye + (ahead.LengthSquared() > 1e-6f ? Vector3.Normalize(ahead) * Ahead : default);
        centre = new(MathF.Round(centre.X / texel) * texel, 0, MathF.Round(centre.Z / texel) * texel);
        frame.LampMapping = new(1 / Size, 0.5f - centre.X / Size, 0.5f - centre.Z / Size, 0);

        foreach (var lamp in world.Lamps)
        {
            var strength = lamp.Strength(world.Atmosphere);
            if (strength <= 0 || Headlight.Includes(lamp, world.Atmosphere))
                continue;
            var position = lamp.Transform.Position;
            var reach = Size / 2 + lamp.Radius + lamp.Beam;
            if (MathF.Abs(position.X - centre.X) > reach || MathF.Abs(position.Z - centre.Z) > reach)
                continue;
            var light = lamp.Color.ToLight();
            var isTail = lamp.Beam is > 0 and < Headlight.MinBeam;
            if (isTail)
                light = Vector3.Lerp(light, new Vector3(light.X), TailWhite);
            strength *=
                isTail ? TailStrength
                : lamp is { OnlyAtNight: true, Beam: 0 } ? StreetStrength
                : Strength;
            Add(lamp, position, light * strength);
        }
        return _quads.Count > 0;
    }

    public void Draw()
    {
        _target.Begin();
        _gl.ClearColor(0, 0, 0, 0);
        _gl.Clear(ClearBufferMask.ColorBufferBit);
        _gl.Disable(EnableCap.DepthTest);
        _gl.Disable(EnableCap.CullFace);
        _gl.Enable(EnableCap.Blend);
        _gl.BlendFunc(BlendingFactor.One, BlendingFactor.One);
        _program.Use();
        // An empty map gets a quad without a size, so that the shader is ready when the first lamp comes.
        if (_quads.Count == 0)
            _quads.AddEmpty();
        _quads.Upload();
        // What lies beyond the map reads the texels at its edge, which stay dark.
        _gl.Enable(EnableCap.ScissorTest);
        _gl.Scissor(1, 1, Pixels - 2, Pixels - 2);
        _quads.Draw(0, _quads.Count);
        _gl.Disable(EnableCap.ScissorTest);
        _gl.Disable(EnableCap.Blend);
        _gl.Enable(EnableCap.CullFace);
        _gl.Enable(EnableCap.DepthTest);
    }

    private void Add(Lamp lamp, Vector3 position, Vector3 light)
    {
        Vector2 along,
            across,
            middle = new(position.X, position.Z);
        // A tail lamp's narrow beam would slip between the texels and flicker as the car moves: it gets a round pool.
        var isBeam = lamp.Beam >= Headlight.MinBeam;
        var form = new Vector2(isBeam ? 1 : 0, lamp.Beam > 0 ? 0 : 1);
        var forward = Vector3.Transform(Vector3.UnitZ, lamp.Transform.Rotation);
        var halfBeam = new Vector2(forward.X, forward.Z) * lamp.Beam / 2;
        middle += halfBeam;
        if (isBeam)
        {
            along = halfBeam;
            across = new Vector2(along.Y, -along.X) * BeamWidth * 2;
        }
        else
        {
            along = new(0, lamp.Radius);
            across = new(lamp.Radius, 0);
        }
        Corner(-1, -1);
        Corner(-1, 1);
        Corner(1, 1);
        Corner(1, -1);

        void Corner(float x, float y)
        {
            var place = middle + across * x + along * y;
            _quads.Add(new Vector4(place, x, y));
            _quads.Add(light);
            _quads.Add(form);
        }
    }
}
