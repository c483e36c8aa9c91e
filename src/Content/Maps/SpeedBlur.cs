using Slipline.Engine.Drawing;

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
    private const float LongestShare = 0.3f;

    // Blurring takes contrast away. This much of it is given back, most on the asphalt, or that would turn flat and grey.
    private const float RoadContrast = 1.7f;
    private const float SideContrast = 1.25f;

    /// <summary>Three times the metres that the texture covers: cliffs stand farther off, and blur less.</summary>
    private const float RockMapSize = 140;

    private const float SmoothingSeconds = 0.25f;

    /// <summary>m/s. Faster changes of place are cuts to another view.</summary>
    private const float FastestViewer = 120;

    /// <summary>m/s below the speed of a level at which it ends again, so that two levels never alternate.</summary>
    private const float Hysteresis = 2;

    /// <summary>m/s from which each level of blur is shown; the first level is the sharp texture.</summary>
    private static readonly float[] Speeds = [0, 22, 32, 44, 58, 74];

    private static readonly Dictionary<Texture, Texture[]> s_blurred = [];

    private readonly (Material Material, Texture[] Levels)[] _surfaces;
    private Vector3 _place;
    private float _speed;
    private int _level;

    /// <summary>Levels that have not been drawn yet. A texture is uploaded when it is first drawn, which should happen behind the loading curtain.</summary>
    private int _unseen = Speeds.Length - 1;

    public SpeedBlur(Material[] materials)
    {
        _surfaces =
        [
            Blurred(SurfaceKind.Asphalt, RoadSurface.MapLength, isRoad: true),
            Blurred(SurfaceKind.Land, LandSurface.MapSize),
            Blurred(SurfaceKind.Rock, RockMapSize),
            Blurred(SurfaceKind.Stone, ExtrudedProfile.MapSize),
            Blurred(SurfaceKind.Plaster, ExtrudedProfile.MapSize),
            Blurred(SurfaceKind.Rail, ExtrudedProfile.RailMapSize),
        ];

        (Material, Texture[]) Blurred(SurfaceKind kind, float metres, bool isRoad = false) =>
            (materials[(int)kind], LevelsOf(materials[(int)kind].BaseMap!, metres, isRoad));
    }

    public void PostLateUpdate()
    {
        if (_unseen > 0)
        {
            Show(_unseen--);
            return;
        }
        var (last, seconds) = (_place, Host.Clock.DeltaTime);
        _place = Host.Drawing.Viewpoint.Position;
        if (seconds <= 0)
            return;
        var speed = Vector3.Distance(_place, last) / seconds;
        if (speed < FastestViewer)
            _speed = float.Lerp(speed, _speed, MathF.Exp(-seconds / SmoothingSeconds));
        var level = _level;
        while (level + 1 < Speeds.Length && _speed > Speeds[level + 1])
            level++;
        while (level > 0 && _speed < Speeds[level] - Hysteresis)
            level--;
        Show(level);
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
    private static Texture[] LevelsOf(Texture sharp, float metres, bool isRoad)
    {
        lock (s_blurred)
        {
            if (s_blurred.TryGetValue(sharp, out var levels))
                return levels;
            return s_blurred[sharp] = [
                sharp,
                .. Speeds
                    .Skip(1)
                    .Select(speed => Blur(sharp, MathF.Min(speed * Exposure / metres, LongestShare * speed / Speeds[^1]), isRoad)),
            ];
        }
    }

    /// <summary>The mean of all texels within a share of the texture's length, along v on the road and along u beside it.</summary>
    private static Texture Blur(Texture sharp, float share, bool isRoad)
    {
        var (length, lines) = isRoad ? (sharp.Height, sharp.Width) : (sharp.Width, sharp.Height);
        var (step, nextLine) = isRoad ? (4 * sharp.Width, 4) : (4, 4 * sharp.Width);
        var window = Math.Max(1, (int)(length * share));
        var contrast = isRoad ? RoadContrast : SideContrast;
        var (from, to) = (sharp.Pixels, (byte[])sharp.Pixels.Clone());
        for (var line = 0; line < lines; line++)
        for (var channel = 0; channel < 3; channel++)
        {
            var start = line * nextLine + channel;
            var (sum, total) = (0, 0);
            for (var i = 0; i < length; i++)
                total += from[start + i * step];
            for (var i = 0; i < window; i++)
                sum += from[start + i * step];
            var mean = total / (float)length;
            for (var i = 0; i < length; i++)
            {
                to[start + (i + window / 2) % length * step] = (byte)Math.Clamp(mean + (sum / (float)window - mean) * contrast, 0, 255);
                sum += from[start + (i + window) % length * step] - from[start + i * step];
            }
        }
        return new Texture($"{sharp.Name} blurred", sharp.Width, sharp.Height, to) { Repeats = true };
    }
}
