using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Menu;
using Slipline.Game.Presentation.Sound;
using Slipline.Game.Ui;
using Slipline.Game.World.Traffic;

namespace Slipline.Game.World.Maps;

/// <summary>All maps side by side. Picking one makes it the current map and leads on.</summary>
public sealed class RaceMapsSelectionScreen : FullScreenUIBase, IFullScreenShowableWithParam<RaceMapsScreenShowUIEntity>, IFullScreenHideable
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
        IFullScreenUIService fullScreenUIService, IRaceMapSelectorUIService selection, ISceneObjectInstantiator instantiator, IRaceMapsProvider maps,
        IRaceMapSelector selector, ITopBarButtonsService topBar, IMusicUnderwaterEffectService music)
    {
        (_fullScreenUIService, _selection, _instantiator, _maps) = (fullScreenUIService, selection, instantiator, maps);
        (_selector, _topBar, _music) = (selector, topBar, music);
    }

    public override void Initialize()
    {
        var maps = _maps.GetAllRaceMaps();
        for (var i = 0; i < maps.Count; i++)
        {
            var panel = _instantiator.InstantiateWithDependencies(LocationPanel, PanelsRoot);
            panel.Initialize(maps[i], i);
            panel.onSeasonClicked += PickMap;
            _raceMapsPanels.Add(panel);
        }
        TrafficSettingsButton.Clicked += ShowTrafficSettings;
    }

    public void OnShown(RaceMapsScreenShowUIEntity param)
    {
        _showUIEntity = param;
        _topBar.ShowBackButton<RaceMapsSelectionScreen>(Close);
        _music.ApplyUnderwaterEffect();
        foreach (var panel in _raceMapsPanels)
        {
            var isOffered = param.MapsTypes == MapsTypes.All || panel.RaceMap.IsHighway;
            panel.SceneObject.SetActive(isOffered);
            if (isOffered) panel.Refresh();
        }
        TrafficSettingsButton.SceneObject.SetActive(param.TrafficSettings == TrafficSettings.Has);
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

    private void PickMap(int locationIndex, int seasonIndex)
    {
        if (!_isButtonsClickable) return;
        _selector.SetCurrentRaceMap(_maps.GetAllRaceMaps()[locationIndex]);
        _showUIEntity.NextButtonAction();
    }

    private void Close()
    {
        if (_isButtonsClickable) _showUIEntity.CloseScreenButtonAction();
    }

    private void ShowTrafficSettings()
    {
        _selection.InstantHide();
        _fullScreenUIService.InstantShow<TrafficPresetScreen>();
    }
}
