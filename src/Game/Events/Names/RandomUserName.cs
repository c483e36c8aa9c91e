/*
 * Builds a rival's name in one of eight shapes: a single word, two joined words, or Player_ with a
 * number. The two public methods only choose four numbers, drawn at random or derived from a hash,
 * and Compose turns them into text in the shared builder. Pick maps a seed of either sign to a row
 * of a word table by its remainder.
 */
using System.Text;

namespace Slipline.Game.Events;

/// <summary>Makes the names of simulated rivals. Both methods return the shared string builder: copy it at once.</summary>
public interface IRandomUserName
{
    StringBuilder GetRandomUserName();

    /// <summary>The same two numbers always give the same name.</summary>
    StringBuilder GetUserName(int hash1, int hash2);
}

public sealed class RandomUserName(IRandomService random, IStringBuilderService texts) : IRandomUserName
{
    /// <summary>
    /// Shapes 6 and 7 both reach the default arm of Compose, so two shapes in eight are numbered
    /// players.
    /// </summary>
    private const int Shapes = 8;
    private const int MinNumber = 10000;

    public StringBuilder GetRandomUserName() =>
        Compose(random.Range(0, Shapes), random.Range(0, int.MaxValue), random.Range(0, int.MaxValue), random.Range(MinNumber, 99999));

    public StringBuilder GetUserName(int hash1, int hash2)
    {
        var hash = unchecked(hash1 ^ (hash2 * 397));
        // The remainder comes before Math.Abs, which would throw for int.MinValue. The arguments 3
        // and 0 give shape 3 with rows 3 and 4, "MsAda"; 6 and 0 give "Player_10186".
        return Compose(Math.Abs(hash % Shapes), hash, unchecked(hash + 1), Math.Abs(unchecked(hash * 31) % 90000) + MinNumber);
    }

    private StringBuilder Compose(int shape, int firstSeed, int secondSeed, int number)
    {
        var name = texts.CleanReusableSb;
        return shape switch
        {
            0 => name.Append(Pick(UserNameWords.UniqueNamesPool, firstSeed)),
            1 => name.Append(Pick(UserNameWords.NickPrefixes, firstSeed)),
            2 => name.Append(Pick(UserNameWords.NickSuffixes, firstSeed)),
            3 => name.Append(Pick(UserNameWords.NickPrefixes, firstSeed)).Append(Pick(UserNameWords.UniqueNamesPool, secondSeed)),
            4 => name.Append(Pick(UserNameWords.UniqueNamesPool, firstSeed)).Append(Pick(UserNameWords.NickSuffixes, secondSeed)),
            5 => name.Append(Pick(UserNameWords.NickPrefixes, firstSeed)).Append(Pick(UserNameWords.NickSuffixes, secondSeed)),
            _ => name.Append("Player_").AppendInt(number),
        };
    }

    private static string Pick(IReadOnlyList<string> table, int seed) => table[Math.Abs(seed % table.Count)];
}
