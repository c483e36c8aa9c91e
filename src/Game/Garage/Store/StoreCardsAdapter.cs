using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>A card in one of the store's lists. It shows the catalogue entry at <see cref="SkinIndex"/>.</summary>
public abstract class StoreListCard : UiComponent
{
    public event Action<int>? onClick;

    public required ExtendedButton SelectSkinButton { get; init; }
    public required StoreCard Card { get; init; }

    public int SkinIndex { get; private set; }

    public void SetSkinIndex(int skinIndex) => SkinIndex = skinIndex;

    protected override void OnWake() =>
        SelectSkinButton.Clicked += () =>
        {
            // A card that the screen's edge cuts comes into view whole.
            SceneObject.GetInParents<ScrollView>()?.Reveal(RectTransform);
            onClick?.Invoke(SkinIndex);
        };
}

/// <summary>Fills a recycling list with pooled cards and forwards their clicks.</summary>
public abstract class StoreCardsAdapter<TCard> : IRecycleViewAdapter
    where TCard : StoreListCard
{
    private readonly Dictionary<int, TCard> _cardsByElement = [];

    public event Action<int>? onClickCarSkinCardAtIndex;

    protected abstract IPool<TCard> Pool { get; }

    /// <summary>Creates the cards in advance, so that opening the list does not stall a frame.</summary>
    public static IPool<TCard> CreatePool(string name, ISceneObjectInstantiator instantiator, Template<TCard> template, int size)
    {
        var pool = new TemplatesPoolWithoutCallbacks<TCard>(name, instantiator, template);
        for (var i = 0; i < size; i++)
            pool.RetrieveElement(Vector3.Zero, Quaternion.Identity);
        pool.ReturnAllElements();
        return pool;
    }

    public abstract int GetElementCount();

    public void OnElementShown(int elementIndex, RectTransform parent, Vector2 anchoredPosition)
    {
        var card = Pool.RetrieveElement(anchoredPosition, parent);
        card.SetSkinIndex(SkinIndexOf(elementIndex));
        UpdateInfo(card);
        card.onClick += Click;
        _cardsByElement.Add(elementIndex, card);
    }

    public void OnElementHidden(int elementIndex)
    {
        if (!_cardsByElement.Remove(elementIndex, out var card))
            return;
        card.onClick -= Click;
        Pool.ReturnElement(card);
    }

    public void UpdateShownCardsInfo()
    {
        foreach (var card in _cardsByElement.Values)
            UpdateInfo(card);
    }

    protected virtual int SkinIndexOf(int elementIndex) => elementIndex;

    protected abstract void UpdateInfo(TCard card);

    private void Click(int skinIndex) => onClickCarSkinCardAtIndex?.Invoke(skinIndex);
}
