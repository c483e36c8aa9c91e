namespace Slipline.Game.Garage;

/// <summary>Something to collect: a car, a rim. Its hash is its name in every saved game.</summary>
public interface IHashableSkinConfigEntity
{
    int SkinHash { get; }
}

/// <summary>One way in which skins come into the player's hands.</summary>
public interface ISkinUnlocker
{
    void Initialize();
    bool ContainsSkinByHash(int skinHash);

    /// <summary>Makes the skin the player's, whatever it costs otherwise. True: it was not his before.</summary>
    bool TryForceUnlockSkinByHash(int skinHash);
}

/// <summary>What there is to collect and what the player owns of it.</summary>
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

    /// <summary>The place in the order in which the store shows them.</summary>
    int FindSkinIndexByHash(int skinHash);
    int FindSkinHashAtIndex(int skinIndex);
    THashableSkin FindSkinSettingsByHash(int hash);

    int GetDefaultSkinHash();
    int GetRandomSkinHash();
    THashableSkin GetRandomUnlockedSkin();
}

/// <summary>
/// The skin that the player uses: the one he tries on at the moment, owned or not, else the one he has chosen. A try-on
/// is never saved.
/// </summary>
public interface ISkinControllerSelector<THashableSkin>
    where THashableSkin : IHashableSkinConfigEntity
{
    /// <summary>Another skin is shown.</summary>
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

    /// <summary>Chooses an owned skin for good.</summary>
    bool TrySaveSelectedSkinByHash(int skinHash);
}
