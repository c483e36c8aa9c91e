using System.Runtime.CompilerServices;
using Slipline.Engine.Drawing;
using Slipline.Game.Foundation;
using Slipline.Game.Presentation;

namespace Slipline.Content.Maps;

/// <summary>
/// Motion blur for the surfaces along the road, without any cost to a frame: the faster the viewer moves, the more their
/// textures are replaced by ones that were blurred along the road beforehand.
/// </summary>
internal sealed class SpeedBlur : Component, IPostLateUpdate
{
    /// <summary>Seconds over which a surface is blurred: an exposure long enough to be noticed on a screen.</summary>
    private const float Exposure = 1 / 30f;

    /// <summary>The longest blur, as a share of the texture: more of it would leave no detail that the eye could see move.</summary>
    private const float MaxShare = 0.3f;

    // Blurring takes contrast away, and the more the faster. At the highest level this much of it is given back, most on the asphalt,
    // which would turn flat and grey in place of streaming by.
    private const float RoadContrast = 2.6f;
    private const float SideContrast = 2f;

    /// <summary>Three times the metres that the texture covers: cliffs stand farther off, and blur less.</summary>
    private const float RockMapSize = 140;

    /// <summary>Metres from lamp to lamp, which the lining of a tunnel covers.</summary>
    private const float TunnelMapSize = 20;

    private const float SmoothingSeconds = 0.12f;

    /// <summary>The road is blurred less than what stands beside it: joints, patches and cracks still flash past at top speed.</summary>
    private const float RoadShare = 0.5f;

    // km/h from which everything else smears: slow cars, and cameras that fly about, leave the picture sharp.
    private const float SmearsFrom = 90;

    // km/h at which it smears most: the fastest cars still have something to gain.
    private const float SmearsFully = 290;

    /// <summary>Below 1, the smear grows most at the speeds of the first cars.</summary>
    private const float SmearGrowth = 0.38f;

    /// <summary>Share of the camera's turn that blurs the picture at top speed: bends leave the road ahead sharp, and drifts do not.</summary>
    private const float MaxTurnBlur = 0.35f;

    /// <summary>Seconds until turns of the camera blur fully after slow motion: until then, they show the crash.</summary>
    private const float SharpAfterCrash = 2.5f;

    /// <summary>m/s. Faster changes of place are cuts to another view.</summary>
    private const float MaxViewerSpeed = 120;

    /// <summary>m/s below the speed of a level at which it ends again, so that two levels never alternate.</summary>
    private const float Hysteresis = 2;

    /// <summary>m/s from which each level of blur is shown; the first level is the sharp texture.</summary>
    private static readonly float[] Speeds = [0, 25, 32, 44, 58, 74];

    /// <summary>All times of day share most textures.</summary>
    private static readonly ConditionalWeakTable<Texture, Texture[]> BlurLevels = [];

    private readonly (Material Material, Texture[] Levels)[] _surfaces;
    private Vector3 _place;
    private Vector3 _velocity;
    private Quaternion _rotation;
    private float _turn;
    private float _turnBlur = 1;
    private int _level;
    private IRadialBlurService? _setting;

    public SpeedBlur(Material[] materials)
    {
        _surfaces =
        [
            Blurred(SurfaceKind.Asphalt, RoadSurface.MapLength / RoadShare, RoadContrast, isAlongV: true),
            Blurred(SurfaceKind.Land, LandSurface.MapSize),
            Blurred(SurfaceKind.Rock, RockMapSize),
            Blurred(SurfaceKind.Stone, ExtrudedProfile.MapSize),
            Blurred(SurfaceKind.Plaster, ExtrudedProfile.MapSize),
            // More contrast would turn the courses of stones into planks.
            Blurred(SurfaceKind.Paint, PavingPainter.Size, contrast: 1),
            Blurred(SurfaceKind.Rail, ExtrudedProfile.RailMapSize),
            // The light of the lamps is on them, and has to keep its strength.
            Blurred(SurfaceKind.Tiles, TunnelMapSize, contrast: 1),
        ];

        (Material, Texture[]) Blurred(SurfaceKind kind, float metres, float contrast = SideContrast, bool isAlongV = false)
        {
            var material = materials[(int)kind];
            var levels = BlurLevels.GetValue(material.BaseMap!, sharp => LevelsOf(sharp, metres, contrast, isAlongV));
            levels.AsParallel().ForAll(static level => level.Preload());
            material.LaterMaps = levels;
            return (material, levels);
        }
    }

    public void SetDependencies(IRadialBlurService setting) => _setting = setting;

    public void PostLateUpdate()
    {
        var (last, seconds) = (_place, Host.Clock.UnscaledDeltaTime);
        _place = Host.Drawing.Viewpoint.Position;
        if (seconds > 0 && (_place - last).Length() < MaxViewerSpeed * seconds)
            _velocity = Vector3.Lerp((_place - last) / seconds, _velocity, MathF.Exp(-seconds / SmoothingSeconds));
        // The picture that a crash holds is sharp at once.
        var exposure = MathF.Min(1, Host.Clock.TimeScale);
        _turnBlur = exposure < 1 ? 0 : MathF.Min(1, _turnBlur + seconds / SharpAfterCrash);
        var velocity = _velocity * exposure;
        var speed = velocity.Length();
        var smear = MathF.Pow(speed.FromMeterPerSecondToKMH().RemapClampedTo01(SmearsFrom, SmearsFully), SmearGrowth);
        Host.Drawing.Effects.Motion = velocity * (Exposure * smear);
        Host.Drawing.Effects.TurnBlur = MaxTurnBlur * smear * _turnBlur * ShareOfSteadyTurn(seconds);
        var level = _level;
        while (level + 1 < Speeds.Length && speed > Speeds[level + 1])
            level++;
        while (level > 0 && speed < Speeds[level] - Hysteresis)
            level--;
        var isOn = _setting is not { IsBlurEnabled: false };
        Host.Drawing.Effects.SpeedSmear = isOn;
        Show(isOn ? level : 0);
    }

    protected override void OnDisabled() => (Host.Drawing.Effects.Motion, Host.Drawing.Effects.TurnBlur) = (default, 1);

    /// <summary>The jolt of a crash turns the camera within one frame, which would blur the whole picture of it.</summary>
    private float ShareOfSteadyTurn(float seconds)
    {
        var rotation = Host.Drawing.Viewpoint.Rotation;
        var turn = MathF.Acos(MathF.Min(1, MathF.Abs(Quaternion.Dot(_rotation, rotation)))) / MathF.Max(seconds, 0.001f);
        _rotation = rotation;
        _turn = float.Lerp(turn, _turn, MathF.Exp(-seconds / SmoothingSeconds));
        return turn > _turn ? _turn / turn : 1;
    }

    private void Show(int level)
    {
        if (level == _level)
            return;
        _level = level;
        foreach (var (material, levels) in _surfaces)
            material.BaseMap = levels[level];
    }

    /// <param name="metres">The length of road that the texture covers.</param>
    private static Texture[] LevelsOf(Texture sharp, float metres, float contrast, bool isAlongV) =>
        [
            sharp,
            .. Speeds
                .Skip(1)
                .Select(speed =>
                {
                    var share = speed / Speeds[^1];
                    var length = MathF.Min(speed * Exposure / metres, MaxShare * share);
                    return Blurred(sharp, length, float.Lerp(1, contrast, share), isAlongV);
                }),
        ];

    /// <param name="share">Of the texture's length, over which each texel is blurred. It leaves fewer texels to keep.</param>
    private static Texture Blurred(Texture sharp, float share, float contrast, bool isAlongV)
    {
        var length = isAlongV ? sharp.Height : sharp.Width;
        var window = Math.Max(1, (int)(length * share));
        var shrink = ShrinkOf(length, window);
        var (width, height) = isAlongV ? (sharp.Width, sharp.Height / shrink) : (sharp.Width / shrink, sharp.Height);
        return new Texture($"{sharp.Name} blurred", width, height, () => Blur(sharp, window, shrink, contrast, isAlongV))
        {
            Repeats = sharp.Repeats,
        };
    }

    /// <summary>Every texel becomes the mean of a window along the road.</summary>
    private static byte[] Blur(Texture sharp, int window, int shrink, float contrast, bool isAlongV)
    {
        var (length, lines) = isAlongV ? (sharp.Height, sharp.Width) : (sharp.Width, sharp.Height);
        var (step, nextLine) = isAlongV ? (4 * sharp.Width, 4) : (4, 4 * sharp.Width);
        var (newStep, newNextLine) = isAlongV ? (4 * sharp.Width, 4) : (4, 4 * sharp.Width / shrink);
        var (from, to) = (sharp.Pixels, new byte[4 * length * lines / shrink]);
        for (var line = 0; line < lines; line++)
        for (var channel = 0; channel < 4; channel++)
        {
            var (start, newStart) = (line * nextLine + channel, line * newNextLine + channel);
            var (sum, total) = (0, 0);
            for (var i = 0; i < length; i++)
            {
                total += from[start + i * step];
                if (i < window)
                    sum += from[start + i * step];
            }
            var mean = total / (float)length;
            for (var i = 0; i < length; i++)
            {
                var (middle, end) = ((i + window / 2) % length, (i + window) % length);
                if (middle % shrink == 0)
                    to[newStart + middle / shrink * newStep] = (byte)Math.Clamp(mean + (sum / (float)window - mean) * contrast, 0, 255);
                sum += from[start + end * step] - from[start + i * step];
            }
        }
        return to;
    }

    /// <summary>A power of two that leaves four texels to a blurred stretch.</summary>
    private static int ShrinkOf(int length, int window)
    {
        var shrink = 1;
        while (8 * shrink <= window && length % (2 * shrink) == 0)
            shrink *= 2;
        return shrink;
    }
}
