namespace Slipline.Content.Cars;

/// <summary>A natural cubic spline that gives a height or a half width at every place along the car.</summary>
public sealed class Profile
{
    private readonly float[] _at;
    private readonly float[] _value;
    private readonly float[] _bend;

    public Profile(params (float At, float Value)[] points)
    {
        var sorted = points.OrderBy(static point => point.At).ToArray();
        _at = [.. sorted.Select(static point => point.At)];
        _value = [.. sorted.Select(static point => point.Value)];
        _bend = NaturalSpline(_at, _value);
    }

    /// <summary>Beyond its ends the line goes on straight.</summary>
    public float this[float at]
    {
        get
        {
            if (_at.Length == 1)
                return _value[0];
            var i = 1;
            while (i < _at.Length - 1 && at > _at[i])
                i++;
            var h = _at[i] - _at[i - 1];
            if (at < _at[0])
                return _value[0] + (at - _at[0]) * ((_value[1] - _value[0]) / h - h * _bend[1] / 6);
            if (at > _at[^1])
                return _value[^1] + (at - _at[^1]) * ((_value[^1] - _value[^2]) / h + h * _bend[^2] / 6);
            var (a, b) = ((_at[i] - at) / h, (at - _at[i - 1]) / h);
            return a * _value[i - 1] + b * _value[i] + ((a * a * a - a) * _bend[i - 1] + (b * b * b - b) * _bend[i]) * h * h / 6;
        }
    }

    public static implicit operator Profile(float everywhere) => new((0, everywhere));

    /// <summary>Second derivatives at the points, so that slope and bend are continuous: highlights show every kink.</summary>
    private static float[] NaturalSpline(float[] x, float[] y)
    {
        var n = x.Length;
        var (bend, u) = (new float[n], new float[n]);
        for (var i = 1; i < n - 1; i++)
        {
            var share = (x[i] - x[i - 1]) / (x[i + 1] - x[i - 1]);
            var p = share * bend[i - 1] + 2;
            bend[i] = (share - 1) / p;
            var turn = (y[i + 1] - y[i]) / (x[i + 1] - x[i]) - (y[i] - y[i - 1]) / (x[i] - x[i - 1]);
            u[i] = (6 * turn / (x[i + 1] - x[i - 1]) - share * u[i - 1]) / p;
        }
        for (var i = n - 2; i >= 0; i--)
            bend[i] = bend[i] * bend[i + 1] + u[i];
        return bend;
    }
}
