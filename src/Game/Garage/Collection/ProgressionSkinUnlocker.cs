namespace Slipline.Game.Garage;

public interface ILevelProgressionSkinConfigEntity
{
    int LevelsNeededToUnlock { get; }
}

/// <summary>
/// Unlocks one skin after another as the player gains levels. The level that completes a skin only moves on to the
/// next one: before that, the caller unlocks the skin with <see cref="OnGetUnlockedSkin"/> or <see cref="OnLoseUnlockedSkin"/>.
/// </summary>
public abstract class ProgressionSkinUnlocker<THashableSkin, TRow>(
    ISkinControllerCore<THashableSkin> skinController,
    ISkinControllerSelector<THashableSkin> selector,
    ISaveLoad saveLoad
) : SimpleSkinUnlocker<THashableSkin, TRow>(skinController)
    where THashableSkin : IHashableSkinConfigEntity
    where TRow : class, IHashableSkinConfigEntity, ILevelProgressionSkinConfigEntity
{
    private const int NeverSet = 0;
    private const int NoneLeft = -1;

    /// <summary>Lets the rounded steps add up to at least 1.</summary>
    private const float StepSurplus = 1.00001f;

    private IReadOnlyList<TRow> _cachedSettings = [];

    protected abstract string NextSkinHashPreferencesKey { get; }
    protected abstract string NextSkinProgress01PreferencesKey { get; }

    private int NextHash
    {
        get => saveLoad.GetInt(NextSkinHashPreferencesKey, NeverSet);
        set => saveLoad.SetInt(NextSkinHashPreferencesKey, value);
    }

    private float Progress
    {
        get => Math.Clamp(saveLoad.GetFloat(NextSkinProgress01PreferencesKey, 0), 0, 1);
        set => saveLoad.SetFloat(NextSkinProgress01PreferencesKey, Math.Clamp(value, 0, 1));
    }

    private float LevelStep => GetNextSkinToUnlockSettings() is { } next ? 1f / next.LevelsNeededToUnlock * StepSurplus : 0;

    public override void Initialize()
    {
        _cachedSettings = LoadSettingsAsync();
        if (NextHash == NeverSet)
            NextHash = _cachedSettings is [var first, ..] ? first.SkinHash : NoneLeft;
        if (!ContainsSkinByHash(NextHash))
            StartOn(_cachedSettings.FirstOrDefault(IsLocked));
        SubscribeOnLevelIncreasedEvent();
    }

    public override IReadOnlyList<TRow> GetSettings() => _cachedSettings;

    public override bool TryForceUnlockSkinByHash(int skinHash)
    {
        var isNew = base.TryForceUnlockSkinByHash(skinHash);
        if (isNew && skinHash == NextHash)
            StartOnFollowingSkin();
        return isNew;
    }

    public TRow? GetNextSkinToUnlockSettings() => GetSkinSettingsByHash(NextHash);

    public bool IsAllSkinsUnlocked() => !_cachedSettings.Any(IsLocked);

    public void IncreaseSkinProgressByLevel() => IncreaseSkinProgress(LevelStep);

    public void IncreaseSkinProgress(float progress01) => Progress += progress01;

    /// <summary>True if one more level completes the skin.</summary>
    public bool IsNextSkinReadyToUnlock() => GetSkinToUnlockProgress01To() >= 1;

    public float GetSkinToUnlockProgress01From() => Progress;

    /// <summary>The progress after one more level.</summary>
    public float GetSkinToUnlockProgress01To() => Math.Clamp(Progress + LevelStep, 0, 1);

    /// <summary>Unlocks the next skin and selects it.</summary>
    public void OnGetUnlockedSkin()
    {
        OnLoseUnlockedSkin();
        selector.TrySaveSelectedSkinByHash(NextHash);
    }

    /// <summary>Unlocks the next skin without selecting it.</summary>
    public void OnLoseUnlockedSkin()
    {
        if (NextHash != NoneLeft)
            SkinController.TryAddUnlockedSkinByHash(NextHash);
    }

    protected abstract void SubscribeOnLevelIncreasedEvent();
    protected abstract IReadOnlyList<TRow> LoadSettingsAsync();

    protected void OnLevelIncrease()
    {
        if (NextHash == NoneLeft)
            return;
        if (IsAllSkinsUnlocked() || IsNextSkinReadyToUnlock())
            StartOnFollowingSkin();
        else
            IncreaseSkinProgressByLevel();
    }

    /// <summary>Searches behind the current skin first, then from the start of the list.</summary>
    private void StartOnFollowingSkin()
    {
        var index = _cachedSettings.IndexOfHash(NextHash);
        if (index < 0)
            throw new KeyNotFoundException($"Trying to find a Skin with hash {NextHash} that is not presented in unlock settings.");
        StartOn(_cachedSettings.Skip(index + 1).Concat(_cachedSettings.Take(index + 1)).FirstOrDefault(IsLocked));
    }

    private void StartOn(TRow? row)
    {
        NextHash = row?.SkinHash ?? NoneLeft;
        Progress = 0;
    }
}
