using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>A list of a thousand cards for the gallery. Cards that leave the view are reused.</summary>
public sealed class SampleCards : UiComponent, IRecycleViewAdapter
{
    public static readonly Vector2 CardSize = new(250, 130);

    private readonly Stack<Entry> _spare = new();
    private readonly Dictionary<int, Entry> _shown = [];
    private int _selected = 3;

    public required IRecycleView View { get; init; }

    public int GetElementCount() => 1000;

    public void OnElementShown(int elementIndex, RectTransform parent, Vector2 anchoredPosition)
    {
        var entry = _spare.Count > 0 ? _spare.Pop() : new Entry(this, parent);
        _shown.Add(elementIndex, entry);
        entry.Show(elementIndex, anchoredPosition, elementIndex == _selected);
    }

    public void OnElementHidden(int elementIndex)
    {
        if (!_shown.Remove(elementIndex, out var entry))
            return;
        entry.Hide();
        _spare.Push(entry);
    }

    protected override void OnEnabled()
    {
        View.Initialize(this);
        View.ShowViewAndHighlightElement(_selected);
    }

    protected override void OnDisabled() => View.HideView();

    private void Select(int index)
    {
        if (_shown.TryGetValue(_selected, out var before))
            before.Mark(false);
        _selected = index;
        _shown[index].Mark(true);
        View.ScrollTo(index);
    }

    private sealed class Entry
    {
        private readonly ExtendedButton _card;
        private readonly SceneObject _selection;
        private readonly Label _name;
        private int _index;

        public Entry(SampleCards cards, RectTransform parent)
        {
            _card = Card(
                    out _selection,
                    Strong().Across(Anchor.Top, 44, 22, 12).As(out _name),
                    PriceTag(Money.Coins, out var price, 32).At(Anchor.BottomLeft, 22, 12),
                    Picture(Icon.Car, 72, Theme.QuietText).At(Anchor.BottomRight, 20, 4)
                )
                .Sized(CardSize.X, CardSize.Y)
                .At(Anchor.Center);
            price.Text = "9,800";
            _card.Clicked += () => cards.Select(_index);
            _card.Transform.SetParent(parent, keepWorldPlace: false);
        }

        public void Show(int index, Vector2 place, bool isSelected)
        {
            _index = index;
            _name.Text = $"Kestrel {index + 1}";
            _card.RectTransform.AnchoredPosition = place;
            _card.SceneObject.SetActive(true);
            Mark(isSelected);
        }

        public void Mark(bool isSelected) => _selection.SetActive(isSelected);

        public void Hide() => _card.SceneObject.SetActive(false);
    }
}
