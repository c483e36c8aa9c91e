using System.Globalization;

namespace Slipline.Bench;

/// <summary>Reads the arguments of a command by their places. One that was left out has its usual value.</summary>
internal static class Arguments
{
    public static string Text(this string[] arguments, int place, string usual) => arguments.Length > place ? arguments[place] : usual;

    public static int Number(this string[] arguments, int place, int usual) =>
        arguments.Length > place ? int.Parse(arguments[place], CultureInfo.InvariantCulture) : usual;

    /// <summary>Splits an argument such as "coast,city" at its commas.</summary>
    public static string[] List(this string[] arguments, int place, string usual) => arguments.Text(place, usual).Split(',');
}
