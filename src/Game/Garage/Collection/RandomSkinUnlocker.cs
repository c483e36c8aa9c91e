/*
 * Sells skins in list order; despite the names, nothing here is drawn at random. Queries look
 * afresh for the first row that the controller reports as locked, so the next skin moves on by
 * itself after an unlock. UnlockAndSelectNextRandomSkin checks the balance, unlocks, pays and
 * selects.
 */
using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

public interface IRandomSkinConfigEntity
{
    /// <summary>In money.</summary>
    int Price { get; }
}

/// <summary>Sells the first skin of its list that the player does not own, and takes the price itself.</summary>
public abstract class RandomSkinUnlocker<THashableSkin, TRow>(
    ISkinControllerCore<THashableSkin> skinController,
    ISkinControllerSelector<THashableSkin> selector,
    MoneyController money
) : SimpleSkinUnlocker<THashableSkin, TRow>(skinController)
    where THashableSkin : IHashableSkinConfigEntity
    where TRow : class, IHashableSkinConfigEntity, IRandomSkinConfigEntity
{
    private TRow? Next => GetSettings().FirstOrDefault(IsLocked);

    public bool HasRandomSkinWithHash(int hash) => ContainsSkinByHash(hash);

    /// <returns>-1 if the player owns them all.</returns>
    public int FindNextRandomSkinLocalIndex() => CalculateRandomNotUnlockedSkinLocalIndexes().FirstOrDefault(-1);

    /// <summary>
    /// Positions in GetSettings, ascending. With four rows of which 0 and 2 are owned, the result
    /// is [1, 3] and the next index is 1.
    /// </summary>
    public List<int> CalculateRandomNotUnlockedSkinLocalIndexes() =>
        [.. GetSettings().Index().Where(row => IsLocked(row.Item)).Select(static row => row.Index)];

    public bool HasNextRandomSkinToUnlock() => Next != null;

    /// <returns>-1 if the player owns them all.</returns>
    public int GetNextRandomSkinPrice() => Next?.Price ?? -1;

    public bool CanUnlockNextRandomSkin() => Next is { } next && money.IsActualSoftCurrencyEnough(next.Price);

    /// <summary>
    /// Compares the price with the balance only, without asking whether the skin is owned.
    /// </summary>
    public bool CanUnlockSkinByHash(int skinHash) =>
        money.IsActualSoftCurrencyEnough(
            GetSkinSettingsByHash(skinHash)?.Price ?? throw new KeyNotFoundException($"No random skin has the hash {skinHash}.")
        );

    public void UnlockAndSelectNextRandomSkin()
    {
        // The row is kept in a local because Next gives another row once this one is unlocked. The
        // price is taken only if the unlock succeeded.
        if (Next is not { } next || !money.IsActualSoftCurrencyEnough(next.Price) || !TryForceUnlockSkinByHash(next.SkinHash))
            return;
        money.DecreaseSoftCurrency(next.Price);
        selector.TrySaveSelectedSkinByHash(next.SkinHash);
    }
}
