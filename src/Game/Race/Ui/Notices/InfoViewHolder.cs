using Slipline.Engine.Ui;

namespace Slipline.Game.Race;

/// <summary>Shows notices one after another. A notice ends early when others are waiting.</summary>
public sealed class InfoViewHolder : UiComponent, IUpdate
{
    private readonly Queue<InfoQueue> _infoTextQueue = new();
    private TemplatesPoolWithoutCallbacks<InfoLabel> _labelPool = null!;
    private ITimeService _timeService = null!;
    private InfoLabel? _currentShownLabel;
    private float _timeSinceLastInfoShow;

    public required RectTransform InfoLabelParent { get; init; }
    public required Template<InfoLabel> InfoLabelTemplate { get; init; }

    /// <summary>In seconds.</summary>
    public required float DelayBetweenShowInfos { get; init; }

    public void SetDependencies(ISceneObjectInstantiator instantiator, ITimeService timeService)
    {
        _labelPool = new("InfoLabel", InfoLabelParent, instantiator, InfoLabelTemplate);
        _timeService = timeService;
    }

    public void ShowInfo(string info, InfoLabelIconType iconType) => _infoTextQueue.Enqueue(new(info, iconType));

    public void ClearView()
    {
        _currentShownLabel = null;
        _timeSinceLastInfoShow = 0;
        _infoTextQueue.Clear();
        foreach (var label in _labelPool.ElementsOutOfPool)
            label.KillAnimations();
        _labelPool.ReturnAllElements();
    }

    public void Update()
    {
        _timeSinceLastInfoShow += _timeService.DeltaTime;
        if (_infoTextQueue.Count == 0)
            return;
        if (_labelPool.ElementsOutOfPool.Count == 0)
            ShowNext();
        else if (_timeSinceLastInfoShow >= DelayBetweenShowInfos)
        {
            _currentShownLabel?.ForceFinishAnimationAndMoveToPool(_labelPool);
            ShowNext();
        }
    }

    private void ShowNext()
    {
        var next = _infoTextQueue.Dequeue();
        _currentShownLabel = _labelPool.RetrieveElement(Vector2.Zero, InfoLabelParent);
        _currentShownLabel.AnimateAndMoveToPool(next.Info, next.IconType, _labelPool);
        _timeSinceLastInfoShow = 0;
    }

    private readonly record struct InfoQueue(string Info, InfoLabelIconType IconType);
}
