namespace Slipline.Game.Garage;

/// <summary>Searches in lists of catalogue rows. The first row with a hash counts.</summary>
public static class SkinRows
{
    /// <returns>-1 if no row has the hash.</returns>
    public static int IndexOfHash<TRow>(this IReadOnlyList<TRow> rows, int hash)
        where TRow : IHashableSkinConfigEntity
    {
        for (var i = 0; i < rows.Count; i++)
            if (rows[i].SkinHash == hash)
                return i;
        return -1;
    }

    public static TRow? FindByHash<TRow>(this IReadOnlyList<TRow> rows, int hash)
        where TRow : class, IHashableSkinConfigEntity => rows.IndexOfHash(hash) is var index and >= 0 ? rows[index] : null;
}
