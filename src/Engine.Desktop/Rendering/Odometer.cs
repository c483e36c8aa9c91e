using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>Measures how far the viewer has moved ahead. Reflections of the roadside stream over the cars by it.</summary>
internal struct Odometer
{
    /// <summary>A multiple of all periods in roadsideLight of frame.glsl.</summary>
    private const float Turnover = 720;

    /// <summary>More metres in one frame are a cut to another camera.</summary>
    private const float MaxStep = 8;

    private Vector3 _last;
    private float _metres;

    public float Measure(Viewpoint from)
    {
        var ahead = Vector3.Dot(from.Position - _last, Vector3.Transform(Vector3.UnitZ, from.Rotation));
        _last = from.Position;
        if (MathF.Abs(ahead) < MaxStep)
            _metres = (_metres + ahead + Turnover) % Turnover;
        return _metres;
    }
}
