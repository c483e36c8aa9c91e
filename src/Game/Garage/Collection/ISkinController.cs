namespace Slipline.Game.Garage;

/// <summary>Something to collect, such as a car or a rim. Saved games refer to it by its hash.</summary>
public interface IHashableSkinConfigEntity
{
    int SkinHash { get; }
}

/// <summary>One way to unlock skins, such as a price or a prize.</summary>
public interface ISkinUnlocker
{
    void Initialize();
    bool ContainsSkinByHash(int skinHash);

    /// <summary>Unlocks the skin without its usual condition. Returns false if it was already owned.</summary>
    bool TryForceUnlockSkinByHash(int skinHash);
}

/// <summary>A collection of skins, and which of them the player owns.</summary>
public interface ISkinControllerCore<THashableSkin>
    where THashableSkin : IHashableSkinConfigEntity
{
    IReadOnlyList<THashableSkin> AllSettings { get; }
    event Action<int>? SkinUnlocked;

    void Initialize();
    bool HasUnlockedSkins();
    void ForceUnlockAllSkins();
    bool TryForceUnlockSkinByHash(int skinHash);
    bool TryAddUnlockedSkinByHash(int skinHash);
    bool IsSkinUnlockedByHash(int skinHash);
    int[] GetUnlockedSkinHashes();

    int GetSkinsCount();
    bool HasSkinWithHash(int hash);

    /// <summary>Index of the skin in the order of the store.</summary>
    int FindSkinIndexByHash(int skinHash);
    int FindSkinHashAtIndex(int skinIndex);
    THashableSkin FindSkinSettingsByHash(int hash);

    int GetDefaultSkinHash();
    int GetRandomSkinHash();
    THashableSkin GetRandomUnlockedSkin();
}

/// <summary>
/// The selected skin: the one being tried on, owned or not, or else the saved one. A try-on
/// is never saved.
/// </summary>
public interface ISkinControllerSelector<THashableSkin>
    where THashableSkin : IHashableSkinConfigEntity
{
    /// <summary>Raised when another skin is shown.</summary>
    event Action<int>? SkinSelected;

    bool HasSavedSelectedSkin();
    int GetSavedSelectedSkinHash();
    int GetSelectedSkinHash();
    int GetSelectedSkinLocalIndex();
    THashableSkin GetSelectedSkinSettings();

    bool IsRequestedTrySkin();
    int GetRequestedTrySkinHash();
    bool RequestTrySkinByHash(int skinHash);
    void RequestResetSkinToActual();

    bool IsSkinSelectedByHash(int skinHash);
    bool IsSkinSelectedInSaveByHash(int skinHash);

    /// <summary>Saves an owned skin as the selected one.</summary>
    bool TrySaveSelectedSkinByHash(int skinHash);
}
