using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.World.Maps;

/// <summary>One map among the others: its name, what it is like, and a card for each of its seasons.</summary>
public sealed class RaceMapLocationPanel : Component
{
    private readonly List<RaceMapSeasonCard> _seasonCards = [];
    private ISceneObjectInstantiator _instantiator = null!;
    private ILocalizationProvider _localization = null!;

    /// <summary>The map's place in the list, and the season's in the map.</summary>
    public event Action<int, int>? onSeasonClicked;

    public required Label LocationName { get; init; }
    public required Label LocationDescription { get; init; }
    public required RectTransform SeasonsParent { get; init; }
    public required Template<RaceMapSeasonCard> SeasonCard { get; init; }
    public IRaceMap RaceMap { get; private set; } = null!;

    public void SetDependencies(ISceneObjectInstantiator instantiator, ILocalizationProvider localization) => (_instantiator, _localization) = (instantiator, localization);

    public void Initialize(IRaceMap raceMap, int locationIndex)
    {
        RaceMap = raceMap;
        for (var season = 0; season < raceMap.UIConfig.Seasons.Count; season++)
        {
            var card = _instantiator.InstantiateWithDependencies(SeasonCard, SeasonsParent);
            card.Initialize(raceMap, locationIndex, season);
            card.onClick += (location, index) => onSeasonClicked?.Invoke(location, index);
            _seasonCards.Add(card);
        }
    }

    public void Refresh()
    {
        var card = RaceMap.UIConfig;
        LocationName.Text = _localization.GetLocalizationOrDefault(TextLocalizer.GameTable, card.MapNameLocalizationKey, card.MapName);
        LocationDescription.Text = _localization.GetLocalizationOrDefault(TextLocalizer.GameTable, card.MapInfoLocalizationKey, card.MapInfo);
        foreach (var season in _seasonCards) season.Refresh();
    }
}
