using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.World;

/// <summary>
/// The panel of one place: its name, a description, and a card for each season. Maps with the same name are the same place in
/// other light, and share a panel.
/// </summary>
public sealed class RaceMapLocationPanel : Component
{
    private readonly List<RaceMapSeasonCard> _seasonCards = [];
    private ISceneObjectInstantiator _instantiator = null!;
    private ILocalizationProvider _localization = null!;
    private IRaceMap? _raceMap;

    /// <summary>Passes the map's index in the list, and the season's index in the map.</summary>
    public event Action<int, int>? onSeasonClicked;

    public required Label LocationName { get; init; }
    public required Label LocationDescription { get; init; }
    public required RectTransform SeasonsParent { get; init; }
    public required Template<RaceMapSeasonCard> SeasonCard { get; init; }

    /// <summary>The first map of the place, which provides the texts.</summary>
    public IRaceMap RaceMap => _raceMap ?? throw new InvalidOperationException("The panel has no map yet.");

    public IReadOnlyList<RaceMapSeasonCard> SeasonCards => _seasonCards;

    public void SetDependencies(ISceneObjectInstantiator instantiator, ILocalizationProvider localization) =>
        (_instantiator, _localization) = (instantiator, localization);

    public void AddMap(IRaceMap raceMap, int locationIndex)
    {
        _raceMap ??= raceMap;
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
        LocationDescription.Text = _localization.GetLocalizationOrDefault(
            TextLocalizer.GameTable,
            card.MapInfoLocalizationKey,
            card.MapInfo
        );
        foreach (var season in _seasonCards)
            season.Refresh();
    }
}
