namespace Slipline.Game.Garage;

/// <summary>Fills the store's list with the cars of a class, or with all.</summary>
public sealed class RecycleViewAdapterForStoreCarSkins(
    ISceneObjectInstantiator instantiator,
    IPlayerCarSkinController cars,
    IPlayerCarSelector selector
) : StoreCardsAdapter<PlayerCarSkinUICard>
{
    private const int None = -1;

    private readonly List<int> _filteredSkinIndices = [];
    private IPool<PlayerCarSkinUICard> _skinCardsPool = null!;

    protected override IPool<PlayerCarSkinUICard> Pool => _skinCardsPool;

    public void Initialize(Template<PlayerCarSkinUICard> cardTemplate, int poolSize)
    {
        _skinCardsPool = CreatePool("store.cars", instantiator, cardTemplate, poolSize);
        SetCarTierLevelFilter(CarTierLevelFilter.CreateAllTiers());
    }

    public void SetCarTierLevelFilter(CarTierLevelFilter filter)
    {
        _filteredSkinIndices.Clear();
        for (var i = 0; i < cars.GetSkinsCount(); i++)
            if (filter.Includes(cars.FindSkinSettingsByHash(cars.FindSkinHashAtIndex(i)).Config.CarTierLevel))
                _filteredSkinIndices.Add(i);
    }

    public override int GetElementCount() => _filteredSkinIndices.Count;

    public int FindFirstFilteredSkinIndex() => _filteredSkinIndices.Count > 0 ? _filteredSkinIndices[0] : None;

    public int FindRecycleViewElementIndexBySkinIndex(int skinIndex) => _filteredSkinIndices.IndexOf(skinIndex);

    protected override int SkinIndexOf(int elementIndex) => _filteredSkinIndices[elementIndex];

    protected override void UpdateInfo(PlayerCarSkinUICard card) => card.UpdateInfo(selector.CalculateCarUIEntityAtIndex(card.SkinIndex));
}
