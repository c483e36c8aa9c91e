namespace Slipline.Game.Garage;

/// <summary>Fills the store's list with the rims, or with the tyre looks.</summary>
public sealed class StoreSkinRecycleViewAdapter(IPool<PlayerSkinUICard> pool, ISkinSelector selector) : StoreCardsAdapter<PlayerSkinUICard>
{
    public ISkinSelector Selector => selector;

    protected override IPool<PlayerSkinUICard> Pool => pool;

    public override int GetElementCount() => selector.GetSkinsCount();

    protected override void UpdateInfo(PlayerSkinUICard card) => card.UpdateInfo(selector.CalculateUIEntityAtIndex(card.SkinIndex));
}
