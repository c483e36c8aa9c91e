using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>
/// The number plates of a car model lie side by side in its texture atlas, so that cars of one model can show different ones
/// without a texture or a draw call of their own.
/// </summary>
/// <param name="Corner">The upper left corner of the first plate, in texture coordinates.</param>
/// <param name="Size">Of one plate, in texture coordinates.</param>
public readonly record struct NumberPlates(Vector2 Corner, Vector2 Size)
{
    public const int Columns = 4;
    public const int Rows = 2;
    public const int Count = Columns * Rows;

    /// <summary>The plate of the player's own car. All others are for rivals and traffic.</summary>
    public const int Own = 0;

    /// <summary>Share of a plate by which its corners may miss it.</summary>
    private const float Rounding = 0.01f;

    /// <summary>Registration letters. The list leaves out pairs that mean something.</summary>
    private static readonly string[] Letters = ["DL", "MT", "BF", "WN", "GR", "LV", "TK"];

    /// <summary>The text of a plate: other letters and digits in the pattern of the model's own one.</summary>
    public static string Text(string own, int plate)
    {
        if (plate == Own)
            return own;
        var digits = own[2..].Select(sign => char.IsDigit(sign) ? (char)('1' + (sign - '0' + plate * 5) % 9) : sign);
        return Letters[plate - 1] + string.Concat(digits);
    }

    /// <summary>Copies a car's mesh with another plate on it.</summary>
    public Mesh Put(int plate, Mesh car)
    {
        var vertices = (Vertex[])car.Vertices.Clone();
        var shift = Size * new Vector2(plate % Columns, plate / Columns);
        var (low, high) = (Corner - Size * Rounding, Corner + Size * (1 + Rounding));
        foreach (var corner in car.Parts[(int)CarSlot.Print].Distinct())
        {
            var uv = vertices[corner].Uv;
            if (uv == Vector2.Clamp(uv, low, high))
                vertices[corner] = vertices[corner] with { Uv = uv + shift };
        }
        return new Mesh($"{car.Name}, plate {plate}", vertices, car.Parts);
    }
}
