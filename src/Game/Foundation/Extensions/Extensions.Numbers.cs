/*
 * Holds number helpers: clamping, interpolation, rounding, unit conversion, label text, index
 * wrapping and simple sums over lists. Most are pure functions of their arguments; GetRandom draws
 * from RandomSource.Rules, CancelAndDispose ends a token source and FillFromTo appends to the
 * caller's list. Text is made with the invariant culture, so it reads the same under any system
 * language.
 */
using System.Globalization;

namespace Slipline.Game.Foundation;

public static partial class Extensions
{
    /// <summary>
    /// This is 1 / 3.6: 36 km/h times it gives 10 m/s.
    /// </summary>
    private const float MetersPerSecondInOneKmh = 0.2777778f;

    /// <summary>
    /// Needs min &lt;= max. NaN fails both comparisons and comes back as NaN.
    /// </summary>
    public static float Clamp(this float value, float min, float max) =>
        value < min ? min
        : value > max ? max
        : value;

    public static float Clamp(this float value, Vector2 range) => value.Clamp(range.X, range.Y);

    /// <summary>
    /// Both ends belong to the range.
    /// </summary>
    public static bool IsInRange(this float value, float from, float to) => value >= from && value <= to;

    public static bool IsInRange(this float value, Vector2 range) => value.IsInRange(range.X, range.Y);

    /// <summary>
    /// Compares distances to the target, not direction. Going from 8 to 11 with target 10 counts as
    /// nearer (1 &lt; 2); an equal distance doesn't.
    /// </summary>
    public static bool IsMovingFromTowards(this float value, float previousValue, float targetValue) =>
        MathF.Abs(value - targetValue) < MathF.Abs(previousValue - targetValue);

    /// <summary>Interpolates the shorter way round a cyclic range, such as 0 to 360 degrees.</summary>
    public static float LerpFast(this float value, Vector2 range, float target, float lerp)
    {
        // Without this clamp a lerp above 1 would overshoot the target, and one correction by a
        // span might not bring the result back into the range.
        lerp = lerp.Clamp(0, 1);
        var distance = MathF.Abs(value - target);
        var span = range.Y - range.X;
        // Up to half the span, the direct way is the shorter one. Exactly half, such as 0 to 180
        // of 360, also goes direct.
        if (!(distance > span / 2))
            return value + (target - value) * lerp;
        // The way round the end is the span minus the direct distance. From 350 to 10 in 0 to 360
        // with lerp 0.75: the distance is 340, the step (360 - 340) * 0.75 = 15.
        var step = (span - distance) * lerp;
        // The target lies above, so the short way leads down through the lower end: 10 towards 350
        // with step 15 gives -5, which wraps to 355.
        if (value < target)
            return value - step is var below && below < range.X ? below + span : below;
        // Here the short way leads up: 350 + 15 = 365, which wraps to 5.
        return value + step is var above && above > range.Y ? above - span : above;
    }

    /// <summary>-1 or 1. The sign of 0 is 1.</summary>
    public static float Sign(this float value) => value >= 0 ? 1 : -1;

    public static int SignInt(this float value) => value >= 0 ? 1 : -1;

    public static float Abs(this float value) => value >= 0 ? value : -value;

    /// <summary>
    /// NaN also gives 0, because it fails the comparison.
    /// </summary>
    public static float ZeroIfNegative(this float value) => value >= 0 ? value : 0;

    public static int ZeroIfNegative(this int value) => Math.Max(0, value);

    /// <summary>Adds without overflow: the sum is clamped to the int range.</summary>
    public static int AddSaturating(this int value, int other) => int.CreateSaturating((long)value + other);

    /// <summary>
    /// Cuts off the fraction towards zero: 2.9 gives 2 and -2.9 gives -2.
    /// </summary>
    public static int ToInt(this float value) => (int)value;

    /// <summary>Wraps degrees to -180 .. 180.</summary>
    public static float NormalizeAngle(this float angle) =>
        angle % 360 is var rest && rest > 180 ? rest - 360
        : rest < -180 ? rest + 360
        : rest;

    /// <summary>
    /// MathF.Round takes halves to the even neighbour, so 25 gives 20 but 35 gives 40.
    /// </summary>
    public static int RoundToTens(this int value) => (int)MathF.Round(value / 10f) * 10;

    /// <summary>A random number between minus and plus the value.</summary>
    public static float GetRandom(this float value) => RandomSource.Rules.Range(-value, value);

    /// <summary>
    /// Cancel must come first, since it throws on a disposed source. The source can't be used
    /// afterwards.
    /// </summary>
    public static void CancelAndDispose(this CancellationTokenSource source)
    {
        source.Cancel();
        source.Dispose();
    }

    public static float FromKMHToMeterPerSecond(this float kmh) => kmh * MetersPerSecondInOneKmh;

    public static float FromMeterPerSecondToKMH(this float metersPerSecond) => metersPerSecond * 3.6f;

    /// <summary>
    /// Always in kilometres with two decimals: 1234 gives "1.23 KM".
    /// </summary>
    public static string FromMetersToKilometersString(this float meters) =>
        (meters / 1000).ToString("F2", CultureInfo.InvariantCulture) + " KM";

    public static int FromSecondsToMilliseconds(this double seconds) => (int)Math.Round(seconds * 1000);

    public static int FromSecondsToMilliseconds(this float seconds) => (int)MathF.Round(seconds * 1000);

    /// <summary>
    /// The total of whole minutes, not the minutes within the hour: 3725 seconds give 62.
    /// </summary>
    public static int FromSecondsToMinutesInt(this double seconds) => (int)(seconds / 60);

    public static int FromSecondsToHoursInt(this double seconds) => (int)(seconds / 3600);

    public static int FromSecondsToHoursInt(this float seconds) => (int)(seconds / 3600);

    public static double FromHoursToSeconds(this double hours) => hours * 3600;

    public static float FromHoursToSeconds(this float hours) => hours * 3600;

    public static int FromHoursToSecondsInt(this double hours) => (int)(hours * 3600);

    public static int FromHoursToSecondsInt(this float hours) => (int)(hours * 3600);

    public static int FromHoursToSecondsInt(this int hours) => hours * 3600;

    /// <summary>A short form for narrow labels: 999, 1.5K, 1.23M, 2.147B.</summary>
    public static string GetAbbreviation(this int number)
    {
        // The cast to long is needed because Math.Abs throws for int.MinValue. Each comma before
        // the decimal point divides by 1000, and # drops a trailing zero: 1500 gives 1.5K and 2000
        // gives 2K.
        var format = Math.Abs((long)number) switch
        {
            <= 999 => "0",
            <= 999_999 => "0,.#K",
            <= 999_999_999 => "0,,.##M",
            _ => "0,,,.###B",
        };
        return number.ToString(format, CultureInfo.InvariantCulture);
    }

    /// <summary>The same, but thousands round down, so that a price never reads higher than it is.</summary>
    public static string GetAbbreviationRoundToFloor(this int number) =>
        (Math.Abs((long)number) is >= 1000 and <= 999_999 ? number / 100 * 100 : number).GetAbbreviation();

    public static string WithComasBetweenThousands(this int number) => number.ToString("n0", CultureInfo.InvariantCulture);

    public static string WithSpacesBetweenThousands(this int number) => number.WithComasBetweenThousands().Replace(',', ' ');

    /// <summary>Wraps an index that lies beyond either end of a collection.</summary>
    public static int CalculateCircleIndex(int index, int collectionSize)
    {
        // Avoids a division by zero. The index returned isn't valid for an empty collection.
        if (collectionSize == 0)
            return index;
        var rest = index % collectionSize;
        // The remainder takes the sign of the index. With size 5, -1 gives -1 + 5 = 4, and -5
        // gives 0 without the shift, which would yield 5.
        return rest != 0 && index <= 0 ? rest + collectionSize : rest;
    }

    /// <summary>
    /// The upper end is excluded: 2 and 5 give 2, 3, 4. Throws if to is less than from, whereas
    /// FillFromTo then adds nothing.
    /// </summary>
    public static int[] CreateFillFromToArray(int from, int to)
    {
        var numbers = new int[to - from];
        for (var i = 0; i < numbers.Length; i++)
            numbers[i] = from + i;
        return numbers;
    }

    public static void FillFromTo(this List<int> list, int from, int to)
    {
        for (var i = from; i < to; i++)
            list.Add(i);
    }

    /// <summary>
    /// An empty list gives int.MaxValue.
    /// </summary>
    public static int GetMinElement(this IReadOnlyList<int> numbers)
    {
        var min = int.MaxValue;
        for (var i = 0; i < numbers.Count; i++)
            min = Math.Min(min, numbers[i]);
        return min;
    }

    /// <summary>
    /// An empty list gives int.MinValue.
    /// </summary>
    public static int GetMaxElement(this IReadOnlyList<int> numbers)
    {
        var max = int.MinValue;
        for (var i = 0; i < numbers.Count; i++)
            max = Math.Max(max, numbers[i]);
        return max;
    }

    /// <summary>
    /// An empty list gives the zero vector instead of dividing by zero.
    /// </summary>
    public static Vector3 GetMean(this IReadOnlyList<Vector3> vectors)
    {
        var sum = Vector3.Zero;
        for (var i = 0; i < vectors.Count; i++)
            sum += vectors[i];
        return vectors.Count == 0 ? sum : sum / vectors.Count;
    }
}
