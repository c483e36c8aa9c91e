/*
 * Finds rows by hash and passes unlocks to the controller, which records what is owned. Subclasses
 * supply the rows through GetSettings and may override TryForceUnlockSkinByHash to add a step of
 * their own.
 */
namespace Slipline.Game.Garage;

/// <summary>An unlock route over a list of rows, with no condition of its own.</summary>
public abstract class SimpleSkinUnlocker<THashableSkin, TRow>(ISkinControllerCore<THashableSkin> skinController) : ISkinUnlocker
    where THashableSkin : IHashableSkinConfigEntity
    where TRow : class, IHashableSkinConfigEntity
{
    protected ISkinControllerCore<THashableSkin> SkinController { get; } = skinController;

    public abstract void Initialize();
    public abstract IReadOnlyList<TRow> GetSettings();

    public bool ContainsSkinByHash(int skinHash) => GetSkinSettingsByHash(skinHash) != null;

    /// <summary>
    /// False if the controller already lists the skin as owned.
    /// </summary>
    public virtual bool TryForceUnlockSkinByHash(int skinHash) => SkinController.TryAddUnlockedSkinByHash(skinHash);

    public TRow? GetSkinSettingsByHash(int skinHash) => GetSettings().FindByHash(skinHash);

    protected bool IsLocked(TRow row) => !SkinController.IsSkinUnlockedByHash(row.SkinHash);
}
