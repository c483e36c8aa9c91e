/*
 * Turns the campaign's chapters and races into one flat list and supplies pooled cards for the
 * elements in view. Element indexes count from 0 across all chapters, while positions shown to the
 * player count from 1; RaceAt and PositionOf convert between these and a chapter and race pair.
 * Initialize must run before the list asks for elements. OnElementShown then takes a card, fills
 * it and subscribes to it, and OnElementHidden undoes this in reverse. The list of shown cards
 * links each element index to its card for focus and lookup.
 */
using Slipline.Engine.Assets;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Fills the scrolling list with one pooled card for each visible race of the campaign.</summary>
public sealed class RecycleViewAdapterForEliminationRaceCards(
    ISceneObjectInstantiator instantiator,
    IEliminationRaceConfigProvider configs,
    IEliminationRaceProgressionService progression,
    IPlayerCarSelector carSelector,
    IPlayerCarSkinController cars,
    ICurrencyAggregator currencies,
    IRaceMapsProvider maps,
    ILocalizationProvider localization,
    AssetRegistry assets
) : IRecycleViewAdapter
{
    /// <summary>
    /// Holds exactly the cards that are out of the pool and subscribed to; OnElementShown adds and
    /// OnElementHidden removes.
    /// </summary>
    private readonly List<ShownRaceCard> _shownCards = [];
    /// <summary>
    /// Keyed by asset address. A null value records that the address has no asset, so it is not
    /// looked up again.
    /// </summary>
    private readonly Dictionary<string, Sprite?> _pictures = [];
    private TemplatesPoolWithoutCallbacks<EliminationRaceCard> _pool = null!;

    public event Action? onClickRaceCard;

    /// <summary>Raised with an element's index when keys or pad move the focus to it.</summary>
    public event Action<int>? onElementFocused;

    public void Initialize(Template<EliminationRaceCard> cardTemplate, int poolSize)
    {
        _pool = new("elimination.races", instantiator, cardTemplate);
        // All cards are taken before any is given back. Returning each one at once would let the
        // pool hand out the same card again instead of creating poolSize of them.
        for (var i = 0; i < poolSize; i++)
            _pool.RetrieveElement(Vector3.Zero, Quaternion.Identity);
        _pool.ReturnAllElements();
    }

    /// <summary>
    /// The position just past the last chapter, less one, is the total. For chapters of 3 and 4
    /// races, chapter index 2 gives 0 + 1 + 7 = 8, so there are 7 elements.
    /// </summary>
    public int GetElementCount() => PositionOf(new(configs.GetChaptersCount(), 0)) - 1;

    /// <summary>
    /// Limited to the list, so a current race past the end opens the last card: with 7 races,
    /// position 8 is cut to 7 and gives index 6. An empty campaign gives 0.
    /// </summary>
    public int GetElementIndexByRaceNumber(RaceNumber number) => Math.Max(0, Math.Min(PositionOf(number), GetElementCount()) - 1);

    /// <summary>Null while the element is scrolled out of view.</summary>
    public EliminationRaceCard? FindShownCard(int elementIndex) => _shownCards.Find(shown => shown.ElementIndex == elementIndex)?.Card;

    public void OnElementShown(int elementIndex, RectTransform parent, Vector2 anchoredPosition)
    {
        var card = _pool.RetrieveElement(anchoredPosition, parent);
        card.UpdateView(Describe(RaceAt(elementIndex)));
        // Set on every showing, because a pooled card may have been the main one for another race.
        card.Button.IsMain = elementIndex == GetElementIndexByRaceNumber(progression.GetCurrentRaceNumber());
        card.onClick += RaiseClick;
        card.onFocused += RaiseFocus;
        _shownCards.Add(new(elementIndex, card));
    }

    public void OnElementHidden(int elementIndex)
    {
        // Hiding an element that is not shown does nothing.
        if (_shownCards.Find(shown => shown.ElementIndex == elementIndex) is not { } hidden)
            return;

        // Unsubscribed before going back to the pool; otherwise the card would raise each event
        // twice after its next use.
        hidden.Card.onClick -= RaiseClick;
        hidden.Card.onFocused -= RaiseFocus;
        _pool.ReturnElement(hidden.Card);
        _shownCards.Remove(hidden);
    }

    private void RaiseClick() => onClickRaceCard?.Invoke();

    /// <summary>
    /// A card does not know its index, which changes with each reuse, so it is found among the
    /// shown cards.
    /// </summary>
    private void RaiseFocus(EliminationRaceCard card) =>
        onElementFocused?.Invoke(_shownCards.First(shown => shown.Card == card).ElementIndex);

    /// <summary>
    /// Takes off whole chapters until the index fits into one. With chapters of 3 and 4 races,
    /// index 4 is not below 3, becomes 1, and gives race 1 of chapter 1, both counted from 0.
    /// </summary>
    private RaceNumber RaceAt(int elementIndex)
    {
        for (var chapter = 0; chapter < configs.GetChaptersCount(); chapter++)
        {
            if (elementIndex < configs.GetRacesCount(chapter))
                return new(chapter, elementIndex);
            elementIndex -= configs.GetRacesCount(chapter);
        }
        // Reached only when the index is at or past the total number of races.
        return default;
    }

    /// <summary>Over the whole campaign, counted from 1.</summary>
    private int PositionOf(RaceNumber number) =>
        number.RaceIndex
        + 1
        + Enumerable.Range(0, Math.Clamp(number.ChapterIndex, 0, configs.GetChaptersCount())).Sum(configs.GetRacesCount);

    /// <summary>
    /// Compares positions over the whole campaign, so earlier chapters count as completed whatever
    /// the race index. When the current number lies past the last race, each race comes out as
    /// completed.
    /// </summary>
    private EliminationRaceStatus StatusOf(RaceNumber number)
    {
        var current = progression.GetCurrentRaceNumber();
        if (PositionOf(number) < PositionOf(current))
            return EliminationRaceStatus.Completed;
        return number == current ? EliminationRaceStatus.Current : EliminationRaceStatus.Next;
    }

    /// <summary>
    /// Expects a number that RaceAt found in the configs, since neither chapter nor race is
    /// checked. The car is read at this moment, so a card shows a newly selected car only after it
    /// is shown again.
    /// </summary>
    private EliminationRaceCardUIEntity Describe(RaceNumber number)
    {
        var chapter = configs.FindChapterConfig(number.ChapterIndex)!;
        var race = chapter.Races[number.RaceIndex];
        var car = carSelector.CalculateSelectedCarUIEntity();
        var (rewardLabel, rewardSprite) = DescribeReward(race);
        return new()
        {
            RaceNumber = PositionOf(number),
            Status = StatusOf(number),
            RequiredCarTierLevel = chapter.RequiredPlayerCarLevel,
            CurrentCarTierLevel = car.CarLevel,
            CurrentPerformancePoints = car.CarPerformancePoints,
            RecommendedPerformancePoints = race.PlayerTargetPp,
            MapSprite = LoadPicture(race.MapIconAddress),
            MapName = maps.FindRaceMapByHash(chapter.RaceMapHash)?.UIConfig.DescribePlace(localization) ?? "",
            IsSkinReward = race.HasCarReward,
            RewardLabel = rewardLabel,
            RewardSprite = rewardSprite,
        };
    }

    /// <summary>
    /// Currency wins if a race has both kinds of reward. Otherwise the car hash must belong to a
    /// known car, as its settings are used without a null check.
    /// </summary>
    private (string Label, Sprite? Sprite) DescribeReward(RaceConfigEntity race)
    {
        if (race.HasCurrencyReward)
            return (race.CurrencyRewardAmount.WithComasBetweenThousands(), currencies.FindCurrencyActiveIcon(race.CurrencyRewardType));

        var prize = cars.FindSkinSettingsByHash(race.CarRewardHash).Config;
        return (prize.CarGameName, prize.Icon);
    }

    /// <summary>Decoded when its card is first seen, which keeps the game's start short.</summary>
    private Sprite? LoadPicture(string address)
    {
        // The test is for the key, not for a non-null picture, so a missing asset is also
        // remembered.
        if (!_pictures.TryGetValue(address, out var picture))
            _pictures[address] = picture = assets.Has(address) ? assets.Load<Sprite>(address).Asset : null;
        return picture;
    }

    private sealed record ShownRaceCard(int ElementIndex, EliminationRaceCard Card);
}
