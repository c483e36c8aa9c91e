using Silk.NET.OpenGL;
using Slipline.Engine.Drawing;
using Texture = Slipline.Engine.Drawing.Texture;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>Draws particles, trails and lamp halos, after the solid geometry and from back to front.</summary>
internal sealed partial class Sprites
{
    private const float HaloVisibleTo = 900;

    /// <summary>Lamps do not light smoke, and the night sky alone would make it dark blue.</summary>
    private const float PalerAtNight = 0.8f;

    /// <summary>How much brighter smoke and dust are on the side of the sun than in the middle.</summary>
    private const float SunSide = 0.7f;

    private const float MinFlipWidth = 0.25f;
    private const float FlipsPerTurn = 1.7f;

    /// <summary>The higher, the shorter are the flashes of a tumbling piece of glass.</summary>
    private const float GlintSharpness = 8;

    private readonly GL _gl;
    private readonly GpuTrash _trash;
    private readonly QuadBuffer _quads;
    private readonly ShaderProgram _light;
    private readonly ShaderProgram _shown;
    private readonly List<(Texture Map, int First)> _batches = [];
    private readonly List<(ParticleEmitter Emitter, float Distance)> _emitters = [];

    /// <summary>A software driver compiles the shader anew for each kind of texture, which would stall the first crash.</summary>
    private readonly HashSet<Texture> _warmedUp = [];
    private Vector3 _eye;
    private Vector3 _right;
    private Vector3 _up;
    private Vector3 _sun;
    private Vector3 _ambient;

    public Sprites(GL gl, GpuTrash trash)
    {
        (_gl, _trash) = (gl, trash);
        _quads = new QuadBuffer(gl, [3, 2, 4]);
        _light = new ShaderProgram(gl, "sprite", "sprite").WithSampler("BaseMap", TextureUnits.Base);
        _shown = new ShaderProgram(gl, "sprite", "sprite", "TONE").WithSampler("BaseMap", TextureUnits.Base);
    }

    public void Collect(DrawingWorld world, in FrameData frame)
    {
        _quads.Clear();
        _batches.Clear();
        (_eye, _right, _up) = (world.Viewpoint.Position, frame.Right, frame.Up);
        var air = world.Atmosphere;
        _sun = air.SunDirection;
        _ambient = (air.SunColor.ToLight() * world.SunIntensity + air.SkyZenith.ToLight() + air.SkyHorizon.ToLight()) * 0.5f;
        _ambient = Vector3.Lerp(_ambient, new Vector3((_ambient.X + _ambient.Y + _ambient.Z) / 3), air.Darkness * PalerAtNight);

        WarmUp(SoftTextures.Halo);
        BeginBatch(SoftTextures.Halo);
        foreach (var lamp in world.Lamps)
            AddHalo(lamp, air);
        foreach (var trail in world.Trails)
            AddTrail(trail);

        _emitters.Clear();
        foreach (var emitter in world.Particles)
        {
            WarmUp(emitter.Look.Map ?? SoftTextures.Puff);
            if (emitter.Count > 0)
                _emitters.Add((emitter, Vector3.DistanceSquared(_eye, emitter.Particles[0].Position)));
        }
        _emitters.Sort(static (a, b) => b.Distance.CompareTo(a.Distance));
        foreach (var (emitter, _) in _emitters)
            AddParticles(emitter);
        AddDebugDrawing(world.Debug, world.Viewpoint);
    }

    /// <summary>Draws an invisible sprite with each texture, as soon as there is an emitter for it. Expected when shaders have changed.</summary>
    public void WarmUpAgain() => _warmedUp.Clear();

    /// <summary>Expects premultiplied alpha blending.</summary>
    public void Draw(bool tone)
    {
        if (_quads.Count == 0)
            return;
        (tone ? _shown : _light).Use();
        _quads.Upload();
        _gl.Disable(EnableCap.CullFace);
        for (var i = 0; i < _batches.Count; i++)
        {
            var end = i + 1 < _batches.Count ? _batches[i + 1].First : _quads.Count;
            if (end == _batches[i].First)
                continue;
            _gl.BindTexture(TextureTarget.Texture2D, GpuTexture.Of(_gl, _trash, _batches[i].Map).Id);
            _quads.Draw(_batches[i].First, end - _batches[i].First);
        }
        _gl.Enable(EnableCap.CullFace);
    }

    private void WarmUp(Texture map)
    {
        if (!_warmedUp.Add(map))
            return;
        BeginBatch(map);
        _quads.AddEmpty();
    }

    private void BeginBatch(Texture map)
    {
        if (_batches.Count == 0 || _batches[^1].Map != map)
            _batches.Add((map, _quads.Count));
    }

    private void AddHalo(Lamp lamp, Atmosphere air)
    {
        var strength = lamp.Strength(air);
        if (strength <= 0 || lamp.Halo <= 0)
            return;
        var position = lamp.Transform.Position;
        var toEye = _eye - position;
        var distance = toEye.Length();
        if (distance > HaloVisibleTo || distance < 0.1f)
            return;
        // A headlight glares only when it faces the camera.
        if (lamp.Beam > 0)
            strength *= MathF.Pow(
                MathF.Max(Vector3.Dot(toEye / distance, Vector3.Transform(Vector3.UnitZ, lamp.Transform.Rotation)), 0),
                3
            );
        // Far lamps keep a visible size, and none sinks into its own glass.
        var size = lamp.Halo / 2 + distance * 0.004f;
        Billboard(position + toEye / distance * 0.3f, _right * size, _up * size, new Vector4(lamp.Color.ToLight() * (1.6f * strength), 0));
        if (lamp.Beam >= Headlight.MinBeam && strength > 0.05f)
            AddGlare(position, toEye / distance, distance, lamp.Color.ToLight() * (strength * strength));
    }

    /// <summary>A wide veil and a flat streak around an oncoming head lamp. They shrink more slowly with distance than the car does.</summary>
    private void AddGlare(Vector3 position, Vector3 toEye, float distance, Vector3 light)
    {
        var size = 0.42f * MathF.Sqrt(distance);
        // Nearer to the viewer, or the road would cut their lower half off.
        var nearer = MathF.Min(size * 4, distance / 2);
        var centre = position + toEye * nearer;
        size *= 1 - nearer / distance;
        Billboard(centre, _right * size, _up * (size * 0.8f), new Vector4(light * 2.6f, 0));
        Billboard(centre, _right * (size * 2), _up * (size * 0.1f), new Vector4(light * new Vector3(1.6f, 2, 3), 0));
    }

    private void AddParticles(ParticleEmitter emitter)
    {
        var look = emitter.Look;
        BeginBatch(look.Map ?? SoftTextures.Puff);
        var lighting = emitter.Tint.ToLight() * (look.Glows ? Vector3.One : _ambient);
        foreach (ref readonly var particle in emitter.Particles)
        {
            var age = particle.Age / particle.Lifetime;
            var color = Color.Lerp(look.StartColor, look.EndColor, MathF.Max(0, age - look.FadesFrom) / (1 - look.FadesFrom));
            var alpha = color.A * Visibility(look, particle.Position);
            if (alpha <= 0)
                continue;
            var tint = new Vector4(color.ToLight() * lighting * alpha, look.Glows ? alpha * look.Cover : alpha);
            if (look.Glint > 0)
                tint *= 1 + look.Glint * Glint(particle);
            var growth = float.Lerp(1, look.Growth, age);
            var size = particle.Size / 2 * growth;
            if (look.Streak > 0)
            {
                // The velocity relative to the object that carries the emitter.
                var along = (particle.Velocity - emitter.CarrierVelocity) * (look.Streak / 2 * growth * particle.Size / look.Size.Max);
                var across = Vector3.Cross(along, _eye - particle.Position);
                if (across.LengthSquared() < 1e-9f)
                    continue;
                Billboard(particle.Position, Vector3.Normalize(across) * size, along, tint);
                continue;
            }
            var (sin, cos) = MathF.SinCos(particle.Turn);
            // A tumbling flat piece looks narrow and wide by turns.
            if (particle.Lies)
            {
                Billboard(particle.Position, new Vector3(cos, 0, sin) * size, new Vector3(-sin, 0, cos) * size, tint);
                continue;
            }
            var width = look.Tumble > 0 ? size * float.Lerp(MinFlipWidth, 1, MathF.Abs(MathF.Cos(particle.Turn * FlipsPerTurn))) : size;
            var centre = particle.Position + new Vector3(0, look.Lift * size, 0);
            if (look.Nearer > 0)
                centre += Vector3.Normalize(_eye - centre) * look.Nearer;
            Puff(look, particle.Picture, centre, (_right * cos + _up * sin) * width, (_up * cos - _right * sin) * size, tint);
        }
    }

    /// <summary>One of the look's pictures. What does not glow is brighter towards the sun.</summary>
    private void Puff(ParticleLook look, int picture, Vector3 centre, Vector3 right, Vector3 up, Vector4 tint)
    {
        var (left, width) = ((float)picture / look.Pictures, 1f / look.Pictures);
        var toSun = look.Glows ? default : _sun * (SunSide / (right.Length() + up.Length()));
        AddCorner(-right - up, new(left, 1));
        AddCorner(-right + up, new(left, 0));
        AddCorner(right + up, new(left + width, 0));
        AddCorner(right - up, new(left + width, 1));

        void AddCorner(Vector3 way, Vector2 uv)
        {
            var light = 1 + Vector3.Dot(way, toSun);
            Corner(centre + way, uv, tint * new Vector4(light, light, light, 1));
        }
    }

    /// <summary>Flashes while the piece turns, and while the viewer passes a piece that lies.</summary>
    private float Glint(in Particle particle) =>
        MathF.Pow(MathF.Abs(MathF.Sin(particle.Turn * 2 + Vector3.Distance(_eye, particle.Position))), GlintSharpness);

    private float Visibility(ParticleLook look, Vector3 position) =>
        look.ClearDistance > 0 ? Smoothing.Ramp(Vector3.Distance(_eye, position), look.ClearDistance, 1.5f * look.ClearDistance) : 1;

    private void AddTrail(Trail trail)
    {
        var light = trail.Color.ToLight();
        for (var i = 0; i + 1 < trail.Count; i++)
        {
            var ((a, leftA), (b, leftB)) = (trail[i], trail[i + 1]);
            var side = Vector3.Cross(b - a, _eye - a);
            if (side.LengthSquared() < 1e-9f)
                continue;
            side = Vector3.Normalize(side) * trail.Width / 2;
            var (tintA, tintB) = (new Vector4(light * leftA * leftA, 0), new Vector4(light * leftB * leftB, 0));
            // Samples the middle of the halo texture, across the ribbon.
            Corner(a - side, new(0, 0.5f), tintA);
            Corner(b - side, new(0, 0.5f), tintB);
            Corner(b + side, new(1, 0.5f), tintB);
            Corner(a + side, new(1, 0.5f), tintA);
        }
    }

    private void Billboard(Vector3 centre, Vector3 right, Vector3 up, Vector4 tint)
    {
        Corner(centre - right - up, new(0, 1), tint);
        Corner(centre - right + up, new(0, 0), tint);
        Corner(centre + right + up, new(1, 0), tint);
        Corner(centre + right - up, new(1, 1), tint);
    }

    private void Corner(Vector3 position, Vector2 uv, Vector4 tint)
    {
        _quads.Add(position);
        _quads.Add(uv);
        _quads.Add(tint);
    }
}
