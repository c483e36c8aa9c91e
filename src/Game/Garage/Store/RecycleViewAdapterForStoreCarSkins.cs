using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>Fills the store's list with the cars of a class, or with all.</summary>
public sealed class RecycleViewAdapterForStoreCarSkins(
    ISceneObjectInstantiator instantiator,
    IPlayerCarSkinController cars,
    IPlayerCarSelector selector
) : IRecycleViewAdapter
{
    private const int None = -1;

    private readonly List<PlayerCarSkinUICard> _cards = [];
    private readonly List<int> _filteredSkinIndices = [];
    private TemplatesPoolWithoutCallbacks<PlayerCarSkinUICard> _skinCardsPool = null!;

    public event Action<int>? onClickCarSkinCardAtIndex;

    public void Initialize(Template<PlayerCarSkinUICard> cardTemplate, int poolSize)
    {
        _skinCardsPool = new("store.cars", instantiator, cardTemplate);
        for (var i = 0; i < poolSize; i++)
            _skinCardsPool.RetrieveElement(Vector3.Zero, Quaternion.Identity);
        _skinCardsPool.ReturnAllElements();
        SetCarTierLevelFilter(CarTierLevelFilter.CreateAllTiers());
    }

    public void SetCarTierLevelFilter(CarTierLevelFilter filter)
    {
        _filteredSkinIndices.Clear();
        for (var i = 0; i < cars.GetSkinsCount(); i++)
            if (filter.Includes(cars.FindSkinSettingsByHash(cars.FindSkinHashAtIndex(i)).Config.CarTierLevel))
                _filteredSkinIndices.Add(i);
    }

    public int GetElementCount() => _filteredSkinIndices.Count;

    public int FindFirstFilteredSkinIndex() => _filteredSkinIndices.Count > 0 ? _filteredSkinIndices[0] : None;

    public int FindRecycleViewElementIndexBySkinIndex(int skinIndex) => _filteredSkinIndices.IndexOf(skinIndex);

    public void OnElementShown(int elementIndex, RectTransform parent, Vector2 anchoredPosition)
    {
        var card = _skinCardsPool.RetrieveElement(anchoredPosition, parent);
        card.SetSkinIndex(_filteredSkinIndices[elementIndex]);
        card.UpdateInfo(selector.CalculateCarUIEntityAtIndex(card.SkinIndex));
        card.onClick += Click;
        _cards.Add(card);
    }

    public void OnElementHidden(int elementIndex)
    {
        if (elementIndex < 0 || elementIndex >= _filteredSkinIndices.Count)
            return;
        if (_cards.Find(shown => shown.SkinIndex == _filteredSkinIndices[elementIndex]) is not { } card)
            return;
        card.onClick -= Click;
        _skinCardsPool.ReturnElement(card);
        _cards.Remove(card);
    }

    public void UpdateShownCardsInfo()
    {
        foreach (var card in _cards)
            card.UpdateInfo(selector.CalculateCarUIEntityAtIndex(card.SkinIndex));
    }

    private void Click(int skinIndex) => onClickCarSkinCardAtIndex?.Invoke(skinIndex);
}
