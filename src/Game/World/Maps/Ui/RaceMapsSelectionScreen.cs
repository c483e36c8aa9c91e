/*
 * Builds the map selection once and updates it whenever it is shown. Initialize groups the maps
 * into panels; OnShown filters and refreshes these and marks a suggested card. A click on a season
 * card travels through its panel to PickMap, which sets the current map and calls the next action
 * of the entity. Picking, closing and the traffic button work only while _isButtonsClickable is
 * set, which happens when the show animation ends and lasts until a map is picked or hiding
 * starts.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Presentation;
using Slipline.Game.Ui;

namespace Slipline.Game.World;

/// <summary>The selection of a map, grouped by place. Picking a map makes it the current one and continues.</summary>
public sealed class RaceMapsSelectionScreen
    : FullScreenUIBase,
        IFullScreenShowableWithParam<RaceMapsScreenShowUIEntity>,
        IFullScreenHideable
{
    private readonly List<RaceMapLocationPanel> _raceMapsPanels = [];
    private IFullScreenUIService _fullScreenUIService = null!;
    private IRaceMapSelectorUIService _selection = null!;
    private ISceneObjectInstantiator _instantiator = null!;
    private IRaceMapsProvider _maps = null!;
    private IRaceMapSelector _selector = null!;
    private ITopBarButtonsService _topBar = null!;
    private IMusicUnderwaterEffectService _music = null!;
    private RaceMapsScreenShowUIEntity _showUIEntity;
    private bool _isButtonsClickable;

    public required RectTransform PanelsRoot { get; init; }
    public required Template<RaceMapLocationPanel> LocationPanel { get; init; }
    public required Button TrafficSettingsButton { get; init; }
    public required Timeline ShowSlideAnimation { get; init; }
    public required Timeline HideSlideAnimation { get; init; }

    public void SetDependencies(
        IFullScreenUIService fullScreenUIService,
        IRaceMapSelectorUIService selection,
        ISceneObjectInstantiator instantiator,
        IRaceMapsProvider maps,
        IRaceMapSelector selector,
        ITopBarButtonsService topBar,
        IMusicUnderwaterEffectService music
    )
    {
        _fullScreenUIService = fullScreenUIService;
        _selection = selection;
        _instantiator = instantiator;
        _maps = maps;
        (_selector, _topBar, _music) = (selector, topBar, music);
    }

    public override void Initialize()
    {
        var maps = _maps.GetAllRaceMaps();
        // The index passed on is the map's place in the provider's list, not the panel's, because
        // PickMap looks the map up by it. If maps 0 and 2 share a place, one panel holds cards
        // with the indexes 0 and 2.
        for (var i = 0; i < maps.Count; i++)
            PanelOf(maps[i]).AddMap(maps[i], i);
        TrafficSettingsButton.Clicked += ShowTrafficSettings;
    }

    public void OnShown(RaceMapsScreenShowUIEntity param)
    {
        _showUIEntity = param;
        _topBar.ShowBackButton<RaceMapsSelectionScreen>(Close);
        _music.ApplyUnderwaterEffect();
        foreach (var panel in _raceMapsPanels)
        {
            // The panel's first map can answer for all its maps, because PanelOf never puts
            // highway and other maps together.
            var isOffered = param.MapsTypes == MapsTypes.All || panel.RaceMap.IsHighway;
            panel.SceneObject.SetActive(isOffered);
            // Panels that are not offered keep their old texts and lock states until they are
            // offered again.
            if (isOffered)
                panel.Refresh();
        }
        TrafficSettingsButton.SceneObject.SetActive(param.TrafficSettings == TrafficSettings.Has);
        // Must follow the loop, because it relies on which panels are active and on the lock
        // states that Refresh has just set.
        SuggestMap();
    }

    public override void OnShowAnimationFinished() => _isButtonsClickable = true;

    public override void OnBeforeHideAnimationStarted() => _isButtonsClickable = false;

    public void OnHidden()
    {
        _topBar.HideBackButton<RaceMapsSelectionScreen>();
        _music.DiscardUnderwaterEffect();
    }

    protected override UIAnimation CreateShowAnimation() => new TimelineUIAnimation(ShowSlideAnimation);

    protected override UIAnimation CreateHideAnimation() => new TimelineUIAnimation(HideSlideAnimation);

    private RaceMapLocationPanel PanelOf(IRaceMap map)
    {
        // The highway flag must match as well as the name. Otherwise a highway and another map of
        // the same name would share a panel, and the highway filter could not separate them.
        if (
            _raceMapsPanels.Find(panel =>
                panel.RaceMap.UIConfig.MapName == map.UIConfig.MapName && panel.RaceMap.IsHighway == map.IsHighway
            ) is
            { } shared
        )
            return shared;
        var created = _instantiator.InstantiateWithDependencies(LocationPanel, PanelsRoot);
        // Subscribed only when a panel is created, so a panel shared by several maps still reports
        // each click once.
        created.onSeasonClicked += PickMap;
        _raceMapsPanels.Add(created);
        return created;
    }

    /// <summary>Puts the focus on the map that was driven last, or else on the first open one.</summary>
    private void SuggestMap()
    {
        var open = _raceMapsPanels
            .Where(static panel => panel.SceneObject.ActiveSelf)
            .SelectMany(static panel => panel.SeasonCards)
            .Where(static card => !card.IsLocked)
            .ToList();
        // If the current map has several open seasons, the first card wins. If it is locked or its
        // panel is hidden, the first open card is taken; if no card is open, the result is null
        // and no card is marked.
        var suggested = open.Find(card => card.RaceMap == _selector.GetCurrentRaceMap()) ?? open.FirstOrDefault();
        // Covers hidden panels and locked cards too, so that a mark left from an earlier showing
        // is removed.
        foreach (var card in _raceMapsPanels.SelectMany(static panel => panel.SeasonCards))
            card.SelectSeasonButton.IsMain = card == suggested;
    }

    private void PickMap(int locationIndex, int seasonIndex)
    {
        if (!_isButtonsClickable)
            return;
        // Cleared before the next action runs, so a second click cannot pick another map while the
        // screen is being left.
        _isButtonsClickable = false;
        _selector.SetCurrentRaceMap(_maps.GetAllRaceMaps()[locationIndex]);
        _showUIEntity.NextButtonAction();
    }

    private void Close()
    {
        if (_isButtonsClickable)
            _showUIEntity.CloseScreenButtonAction();
    }

    private void ShowTrafficSettings()
    {
        if (!_isButtonsClickable)
            return;
        _selection.InstantHide();
        _fullScreenUIService.InstantShow<TrafficPresetScreen>();
    }
}
