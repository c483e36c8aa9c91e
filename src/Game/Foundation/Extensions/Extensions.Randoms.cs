namespace Slipline.Game.Foundation;

// The default source is RandomSource.Rules, whose seed repeats a race. Effects that are only seen or heard pass RandomSource.Looks.
public static partial class Extensions
{
    public static int GetRandomIndex<T>(this IReadOnlyList<T> list, RandomSource? random = null) =>
        (random ?? RandomSource.Rules).Range(0, list.Count);

    public static T GetRandomElement<T>(this IReadOnlyList<T> list, RandomSource? random = null) => list[list.GetRandomIndex(random)];

    /// <summary>A random element, found in one pass. An empty sequence gives the type's default.</summary>
    public static T? PickRandomElement<T>(this IEnumerable<T> sequence, RandomSource? random = null)
    {
        random ??= RandomSource.Rules;
        var picked = default(T);
        var count = 0;
        foreach (var element in sequence)
        {
            if (count == 0 || random.Range(0, count + 1) == 0)
                picked = element;
            count++;
        }
        return picked;
    }

    public static void Shuffle<T>(this IList<T> list, RandomSource? random = null)
    {
        random ??= RandomSource.Rules;
        for (var left = list.Count; left > 1; left--)
        {
            var other = random.Range(0, left);
            (list[other], list[left - 1]) = (list[left - 1], list[other]);
        }
    }

    /// <summary>A random number from X to Y.</summary>
    public static float GetRandom(this Vector2 range) => RandomSource.Rules.Range(range.X, range.Y);

    public static int GetRandomToInt(this Vector2 range) => (int)range.GetRandom();

    /// <summary>A random integer from X to Y. Y is excluded.</summary>
    public static int GetRandomFromRange(this Vector2Int range) => RandomSource.Rules.Range(range.X, range.Y);

    /// <summary>A random vector. Each component lies between minus and plus its value.</summary>
    public static Vector3 GetRandom(this Vector3 reach)
    {
        var (x, y, z) = (reach.X.GetRandom(), reach.Y.GetRandom(), reach.Z.GetRandom());
        return new Vector3(x, y, z);
    }

    public static Vector3 GetRandomVector3(float range) => range.ToVector3().GetRandom();

    /// <summary>A vector with random components on a number of randomly chosen axes, and 0 on the others.</summary>
    public static Vector3 GetRandomVector3(float range, int axesCount)
    {
        float[] values = [0, 0, 0];
        for (var i = 0; i < Math.Min(3, axesCount); i++)
            values[i] = range.GetRandom();
        values.Shuffle();
        return new Vector3(values[0], values[1], values[2]);
    }

    public static int GetRandomSign() => RandomSource.Rules.Value() <= 0.5f ? -1 : 1;
}
