/*
 * Adds a selected skin to the collection: a try-on held in memory hides the choice held in the
 * save until it is reset or a choice is saved. SkinSelected is raised after the state has changed,
 * and only if the visible skin differs. Initialize replaces a saved choice that the catalogue does
 * not know.
 */
namespace Slipline.Game.Garage;

public abstract class SkinControllerSelectionImpl<THashableSkin>(ISecureSaveLoad saveLoad, IGameLogger gameLogger, IRandomService random)
    : SkinControllerCoreImpl<THashableSkin>(saveLoad, gameLogger, random),
        ISkinControllerSelector<THashableSkin>
    where THashableSkin : IHashableSkinConfigEntity
{
    /// <summary>
    /// Marks both a missing try-on and an empty saved choice, so no skin may have the hash -1.
    /// </summary>
    private const int None = -1;

    private readonly ISecureSaveLoad _saveLoad = saveLoad;
    private int _trySkinHash = None;

    public event Action<int>? SkinSelected;

    protected abstract string CurrentSkinDataKey { get; }
    protected abstract bool HasDefaultSkinHash { get; }
    protected override int[] DefaultUnlockedSkinHashes => HasDefaultSkinHash ? [DefaultSkinHash] : [];

    public override void Initialize()
    {
        base.Initialize();
        _trySkinHash = None;
        var saved = GetSavedSelectedSkinHash();
        var unlocked = GetUnlockedSkinHashes();
        // An empty selection is valid only for a player without skins.
        if (HasSkinWithHash(saved) || saved == None && unlocked.Length == 0 && !HasDefaultSkinHash)
            return;
        // What the save holds after SetAside is kept if the catalogue knows it. Otherwise the
        // first owned skin is stored, or the default if none is owned: with 99 saved and [5, 7]
        // owned, that is 5.
        var isReplaced = _saveLoad.SetAside(CurrentSkinDataKey, $"there is nothing with the hash {saved}");
        if (isReplaced && HasSkinWithHash(GetSavedSelectedSkinHash()))
            return;
        _saveLoad.SetInt(CurrentSkinDataKey, unlocked.Length > 0 ? unlocked[0] : DefaultSkinHash);
    }

    public bool HasSavedSelectedSkin() => GetSavedSelectedSkinHash() != None;

    public int GetSavedSelectedSkinHash() => _saveLoad.GetInt(CurrentSkinDataKey, DefaultSkinHash);

    public int GetSelectedSkinHash() => IsRequestedTrySkin() ? _trySkinHash : GetSavedSelectedSkinHash();

    public int GetSelectedSkinLocalIndex() => FindSkinIndexByHash(GetSelectedSkinHash());

    public THashableSkin GetSelectedSkinSettings() => FindSkinSettingsByHash(GetSelectedSkinHash());

    public bool IsRequestedTrySkin() => _trySkinHash != None;

    public int GetRequestedTrySkinHash() => _trySkinHash;

    public bool RequestTrySkinByHash(int skinHash)
    {
        if (skinHash == _trySkinHash)
            return false;
        // Worked out before the field changes. With 5 saved and no try-on, trying 5 starts a
        // try-on and returns true, but raises no event.
        var isShownAlready = !IsRequestedTrySkin() && skinHash == GetSavedSelectedSkinHash();
        _trySkinHash = skinHash;
        if (!isShownAlready)
            SkinSelected?.Invoke(skinHash);
        return true;
    }

    public void RequestResetSkinToActual()
    {
        if (!IsRequestedTrySkin())
            return;
        var tried = _trySkinHash;
        // Cleared before the event, so a handler that asks for the selected skin gets the saved
        // one.
        _trySkinHash = None;
        var saved = GetSavedSelectedSkinHash();
        if (tried != saved)
            SkinSelected?.Invoke(saved);
    }

    public bool IsSkinSelectedByHash(int skinHash) => skinHash == GetSelectedSkinHash();

    public bool IsSkinSelectedInSaveByHash(int skinHash) => skinHash == GetSavedSelectedSkinHash();

    public bool TrySaveSelectedSkinByHash(int skinHash)
    {
        var isShownAlready = IsSkinSelectedByHash(skinHash);
        // Saving the skin being tried is a change although nothing new is shown: with 5 saved and
        // 7 tried, saving an owned 7 ends the try-on without an event. If 7 is locked, the result
        // is false and the try-on stays.
        var isChange = IsRequestedTrySkin() || !isShownAlready;
        if (!isChange || !IsSkinUnlockedByHash(skinHash))
            return false;
        _trySkinHash = None;
        _saveLoad.SetInt(CurrentSkinDataKey, skinHash);
        if (!isShownAlready)
            SkinSelected?.Invoke(skinHash);
        return true;
    }
}
