/*
 * Counts the rewarded ads watched for each skin and, when the count reaches the skin's total,
 * unlocks and selects it. The counts live only in the save: each query reads them again, and each
 * watched ad rewrites the whole array.
 */
namespace Slipline.Game.Garage;

public interface IAdsWatchSkinConfigEntity
{
    int AdsTimesToUnlock { get; }
}

/// <summary>Saved number of rewarded ads watched for one skin.</summary>
public sealed class AdSkinProgressionInfo(int skinHash, int adWatchCount)
{
    public AdSkinProgressionInfo()
        : this(0, 0) { }

    public int skinHash { get; set; } = skinHash;
    public int adWatchCount { get; set; } = adWatchCount;
}

/// <summary>Unlocks and selects a skin once enough rewarded ads were watched for it.</summary>
public abstract class AdWatchSkinUnlocker<THashableSkin, TRow>(
    ISkinControllerCore<THashableSkin> skinController,
    ISkinControllerSelector<THashableSkin> selector,
    ISaveLoad saveLoad
) : SimpleSkinUnlocker<THashableSkin, TRow>(skinController)
    where THashableSkin : IHashableSkinConfigEntity
    where TRow : class, IHashableSkinConfigEntity, IAdsWatchSkinConfigEntity
{
    public void OnWatchedAdOnSkin(int skinHash, int watchAdCount)
    {
        // The new count must be saved before the check below, which reads it back from the save.
        // With a total of 3 and 2 already saved, one more ad leaves 0 and unlocks the skin.
        var records = ReadRecords();
        if (records.Find(record => record.skinHash == skinHash) is { } counted)
            counted.adWatchCount += watchAdCount;
        else
            records.Add(new(skinHash, watchAdCount));
        saveLoad.SetArray(GetPreferencesKey(), records.ToArray());
        if (GetNeededWatchCountForSkin(skinHash) > 0)
            return;
        // Further ads get here too, as the remainder stays at or below zero, and select the skin
        // again.
        SkinController.TryAddUnlockedSkinByHash(skinHash);
        selector.TrySaveSelectedSkinByHash(skinHash);
    }

    /// <summary>Negative once more were watched than needed.</summary>
    public int GetNeededWatchCountForSkin(int skinHash) =>
        GetTotalAdsWatchCountForSkin(skinHash) - GetAlreadyWatchedAdsCountForSkin(skinHash);

    /// <summary>Above 1 once more were watched than needed.</summary>
    public float GetAdWatchProgress01ForSkin(int skinHash) =>
        GetAlreadyWatchedAdsCountForSkin(skinHash) / (float)GetTotalAdsWatchCountForSkin(skinHash);

    public int GetTotalAdsWatchCountForSkin(int skinHash) => GetAdWatchSkinSetting(skinHash).AdsTimesToUnlock;

    public int GetAlreadyWatchedAdsCountForSkin(int skinHash) =>
        ReadRecords().Find(record => record.skinHash == skinHash)?.adWatchCount ?? 0;

    /// <summary>
    /// A hash without settings throws here, and so also in the methods that need the total.
    /// </summary>
    public IAdsWatchSkinConfigEntity GetAdWatchSkinSetting(int skinHash) =>
        GetSkinSettingsByHash(skinHash) ?? throw new KeyNotFoundException($"No Gradient with hash {skinHash} in adWatchSettings.");

    /// <summary>
    /// The array under this key is replaced whole, so unlockers for different kinds of skin need
    /// different keys.
    /// </summary>
    protected abstract string GetPreferencesKey();

    /// <summary>
    /// Drops null records and negative counts. As the next watched ad writes this list back, they
    /// then vanish from the save too.
    /// </summary>
    private List<AdSkinProgressionInfo> ReadRecords() =>
        [.. saveLoad.GetArray<AdSkinProgressionInfo>(GetPreferencesKey(), []).Where(static record => record is { adWatchCount: >= 0 })];
}
