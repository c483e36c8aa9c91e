/*
 * Keeps two pools of reward holders, one for each layout, and lends holders out under a given
 * parent. LoadAsync builds both pools from their templates and must finish before the first
 * retrieval, since the fields are null until then. Borrowers give a holder back through the method
 * of the layout it came from, as the holder itself does not record its pool.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Economy;

/// <summary>
/// Lets a user of one layout, such as HorizontalCurrencyRewardsHolder, depend on that pool alone.
/// </summary>
public interface ICurrencyRewardHolderHorizontalPoolFactory
{
    CurrencyRewardHolder RetrieveRewardHolderHorizontal(RectTransform parent);
    void ReturnRewardHolderHorizontal(CurrencyRewardHolder holder);
}

public interface ICurrencyRewardHolderVerticalPoolFactory
{
    CurrencyRewardHolder RetrieveRewardHolderVertical(RectTransform parent);
    void ReturnRewardHolderVertical(CurrencyRewardHolder holder);
}

/// <summary>Creates the pools from which all screens take their reward holders.</summary>
public sealed class CurrencyRewardHolderPoolFactory(IAssetProvider assetProvider, ISceneObjectInstantiator instantiator)
    : ICurrencyRewardHolderHorizontalPoolFactory,
        ICurrencyRewardHolderVerticalPoolFactory,
        IFirstPassLoader
{
    public const string HorizontalKey = "CurrencyRewardHolder";
    public const string VerticalKey = "CurrencyRewardHolderVertical";

    private TemplatesPoolWithoutCallbacks<CurrencyRewardHolder> _horizontal = null!;
    private TemplatesPoolWithoutCallbacks<CurrencyRewardHolder> _vertical = null!;

    public int LoadPriority => 900;

    public async Task LoadAsync()
    {
        // The pools load one after the other; if this load fails, the second is not tried and both
        // fields stay null.
        _horizontal = await LoadPoolAsync(HorizontalKey);
        _vertical = await LoadPoolAsync(VerticalKey);
    }

    public CurrencyRewardHolder RetrieveRewardHolderHorizontal(RectTransform parent) => _horizontal.RetrieveElement(Vector2.Zero, parent);

    public void ReturnRewardHolderHorizontal(CurrencyRewardHolder holder) => Return(_horizontal, holder);

    public CurrencyRewardHolder RetrieveRewardHolderVertical(RectTransform parent) => _vertical.RetrieveElement(Vector2.Zero, parent);

    public void ReturnRewardHolderVertical(CurrencyRewardHolder holder) => Return(_vertical, holder);

    private static void Return(TemplatesPoolWithoutCallbacks<CurrencyRewardHolder> pool, CurrencyRewardHolder holder)
    {
        // A count still running would go on writing to the label in the pool, and even after the
        // holder has been lent out again.
        holder.ClearView();
        pool.ReturnElement(holder);
    }

    private async Task<TemplatesPoolWithoutCallbacks<CurrencyRewardHolder>> LoadPoolAsync(string key)
    {
        // The templates are never released.
        var (_, template) = await assetProvider.LoadRequiredAssetAsync<Template<CurrencyRewardHolder>>(key);
        // The key serves twice, to find the template and as the pool's own key.
        return new(key, instantiator, template);
    }
}
