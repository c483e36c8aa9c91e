/*
 * Keeps the catalogue of one kind of skin in memory and the hashes of the owned ones in the save,
 * which is read afresh on each query. Initialize must run first: it creates and starts the
 * unlockers, builds the catalogue and drops owned hashes that the catalogue lacks. A forced unlock
 * goes to the first unlocker that has the skin and normally comes back through
 * TryAddUnlockedSkinByHash, which writes the save and raises SkinUnlocked.
 */
namespace Slipline.Game.Garage;

public abstract class SkinControllerCoreImpl<THashableSkin>(ISecureSaveLoad saveLoad, IGameLogger gameLogger, IRandomService random)
    : ISkinControllerCore<THashableSkin>
    where THashableSkin : IHashableSkinConfigEntity
{
    private Dictionary<int, THashableSkin> _settingsByHash = [];
    private List<THashableSkin> _allSettings = [];
    private List<ISkinUnlocker> _skinUnlockers = [];

    public event Action<int>? SkinUnlocked;

    public IReadOnlyList<THashableSkin> AllSettings => _allSettings;

    protected abstract string UnlockedSkinsDataKey { get; }
    protected abstract int DefaultSkinHash { get; }
    protected abstract int[] DefaultUnlockedSkinHashes { get; }
    protected abstract List<ISkinUnlocker> CreateSkinUnlockers();
    protected abstract List<THashableSkin> CreateAllSkinSettings();
    public abstract int FindSkinIndexByHash(int skinHash);
    public abstract int FindSkinHashAtIndex(int skinIndex);

    public virtual void Initialize()
    {
        _skinUnlockers = CreateSkinUnlockers();
        for (var i = _skinUnlockers.Count - 1; i >= 0; i--)
            _skinUnlockers[i].Initialize();
        // After the unlockers, since the list may be built from theirs.
        _allSettings = CreateAllSkinSettings();
        // Throws on a duplicate hash. ForgetUnknownSkins looks hashes up here, so it has to come
        // after; with an empty dictionary it would take every owned skin for unknown.
        _settingsByHash = _allSettings.ToDictionary(static s => s.SkinHash);
        ForgetUnknownSkins();
    }

    public bool HasUnlockedSkins() => GetUnlockedSkinHashes().Length > 0;

    public void ForceUnlockAllSkins()
    {
        foreach (var settings in _allSettings)
            TryForceUnlockSkinByHash(settings.SkinHash);
    }

    /// <summary>
    /// False can mean that the skin was owned already or that no unlocker has it; only the second
    /// case is logged here.
    /// </summary>
    public bool TryForceUnlockSkinByHash(int skinHash)
    {
        if (_skinUnlockers.Find(u => u.ContainsSkinByHash(skinHash)) is { } unlocker)
            return unlocker.TryForceUnlockSkinByHash(skinHash);
        gameLogger.LogWarning(
            GameLogType.Game,
            $"Did not find {nameof(ISkinUnlocker)} for skin hash {skinHash} to force unlock this skin."
        );
        return false;
    }

    /// <summary>
    /// The save is written before the event, so handlers already see the skin as owned. Defaults
    /// are stored along with the first unlock: with default 7 and nothing saved, unlocking 9 stores
    /// [7, 9].
    /// </summary>
    public bool TryAddUnlockedSkinByHash(int skinHash)
    {
        var unlocked = GetUnlockedSkinHashes();
        if (unlocked.Contains(skinHash))
            return false;
        saveLoad.SetArray<int>(UnlockedSkinsDataKey, [.. unlocked, skinHash]);
        SkinUnlocked?.Invoke(skinHash);
        return true;
    }

    public bool IsSkinUnlockedByHash(int skinHash) => GetUnlockedSkinHashes().Contains(skinHash);

    public int[] GetUnlockedSkinHashes() => saveLoad.GetArray(UnlockedSkinsDataKey, DefaultUnlockedSkinHashes);

    public int GetSkinsCount() => _allSettings.Count;

    public bool HasSkinWithHash(int hash) => _settingsByHash.ContainsKey(hash);

    public THashableSkin FindSkinSettingsByHash(int hash) =>
        _settingsByHash.TryGetValue(hash, out var settings) ? settings : throw new KeyNotFoundException($"Not found Skin by hash {hash}");

    public int GetDefaultSkinHash() => DefaultSkinHash;

    public int GetRandomSkinHash() => _allSettings[random.Range(0, _allSettings.Count)].SkinHash;

    /// <summary>
    /// Needs at least one owned skin, since an empty list has no element to pick.
    /// </summary>
    public THashableSkin GetRandomUnlockedSkin()
    {
        var unlocked = GetUnlockedSkinHashes();
        return FindSkinSettingsByHash(unlocked[random.Range(0, unlocked.Length)]);
    }

    /// <summary>
    /// Example: [5, 99] is saved and 99 is unknown, so known is [5]. If the list reads [5, 7] after
    /// SetAside, [5, 7] is stored; if it still reads [5, 99], only [5] is. No SkinUnlocked is
    /// raised.
    /// </summary>
    private void ForgetUnknownSkins()
    {
        var unlocked = GetUnlockedSkinHashes();
        int[] known = [.. unlocked.Where(HasSkinWithHash)];
        if (known.Length == unlocked.Length)
            return;
        saveLoad.SetAside(UnlockedSkinsDataKey, "it lists something that the game does not have");
        // The damaged entry may have been a skin that the file's copy still lists, or one that every player gets.
        saveLoad.SetArray<int>(UnlockedSkinsDataKey, [.. known.Union(GetUnlockedSkinHashes().Where(HasSkinWithHash))]);
    }
}
