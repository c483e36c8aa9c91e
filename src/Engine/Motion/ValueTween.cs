namespace Slipline.Engine.Motion;

internal sealed class ValueTween<T>(Func<T> read, Action<T> write, T to, float seconds) : Tween(seconds)
{
    private T _from = default!;

    private protected override void Begin() => _from = read();

    private protected override void Show(float way) => write(way == 1 ? to : Blend<T>.Between(_from, to, way));
}

// The factory methods. For any other value use To, with functions that read and write it.
public partial class Tween
{
    /// <summary>Animates a number, vector, colour or rotation from its present value to a target.</summary>
    public static Tween To<T>(Func<T> read, Action<T> write, T to, float seconds) => new ValueTween<T>(read, write, to, seconds);

    public static Tween Between<T>(T from, T to, float seconds, Action<T> write) => new ValueTween<T>(() => from, write, to, seconds);

    public static Tween Move(Transform what, Vector3 to, float seconds) =>
        To(() => what.Position, v => what.Position = v, to, seconds).For(what.SceneObject);

    public static Tween Scale(Transform what, Vector3 to, float seconds) =>
        To(() => what.LocalScale, v => what.LocalScale = v, to, seconds).For(what.SceneObject);

    public static Tween Scale(Transform what, float to, float seconds) => Scale(what, new Vector3(to), seconds);

    /// <summary>Moves along a smooth curve through all points, at constant speed before easing.</summary>
    public static Tween Along(Transform what, ReadOnlySpan<Vector3> points, float seconds)
    {
        var path = new SmoothPath(points);
        return Between(0f, 1f, seconds, way => what.Position = path.At(way)).For(what.SceneObject);
    }

    public static TweenSequence Sequence() => new();
}
