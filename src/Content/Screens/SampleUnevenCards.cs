using Slipline.Engine.Ui;
using Slipline.Game.Ui.PlaceholderLists;
using static Slipline.Content.Screens.Parts;
using ExtendedButton = Slipline.Game.Ui.ExtendedButton;

namespace Slipline.Content.Screens;

/// <summary>A row of cards of unequal widths for the gallery, each of which shows its width. Only the cards in view exist.</summary>
public sealed class SampleUnevenCards : UiComponent, IRecycleViewAdapter
{
    public const float Height = 84;
    private const int Count = 40;

    private static readonly float[] Widths = [100, 160, 120, 220, 110, 140];

    private readonly Stack<ExtendedButton> _spare = new();
    private readonly Dictionary<int, ExtendedButton> _shown = [];

    public required IRecycleView View { get; init; }

    public IEnumerable<Vector2> CalculatePlaceholdersSizes() =>
        Enumerable.Range(0, Count).Select(static i => new Vector2(WidthOf(i), Height));

    public void OnElementPlaceholderCreated(int index, RectTransform contentParent) { }

    public void OnElementPlaceholderBeforeDestroy(int index, RectTransform contentParent) { }

    public void OnElementPlaceholderShown(int index, RectTransform contentParent)
    {
        var card = _spare.Count > 0 ? _spare.Pop() : CreateCard();
        _shown.Add(index, card);
        card.Transform.SetParent(contentParent, keepWorldPlace: false);
        card.Filling().SceneObject.SetActive(true);
        card.SceneObject.GetInChildren<Label>()!.Text = $"{(int)WidthOf(index)}";
    }

    public void OnElementPlaceholderHidden(int index, RectTransform contentParent)
    {
        if (_shown.Remove(index, out var card))
            _spare.Push(card.Hidden());
    }

    protected override void OnEnabled()
    {
        View.CreateView(this);
        View.ShowView();
    }

    protected override void OnDisabled() => View.HideView();

    private static float WidthOf(int index) => Widths[index % Widths.Length];

    private ExtendedButton CreateCard()
    {
        var card = Card(out _, Number(36));
        card.Clicked += () => View.ScrollTo(_shown.First(entry => entry.Value == card).Key);
        return card;
    }
}
