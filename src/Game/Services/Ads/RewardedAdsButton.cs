/*
 * Connects a button to one rewarded placement. SetDependencies must come before Initialize, which
 * creates the placement and subscribes to the click. Each click then runs ShowAsync, which calls
 * the reward action only for a watched ad.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Services;

/// <summary>Shows a rewarded ad and grants the reward if the player watches it to the end.</summary>
public sealed class RewardedAdsButton : UiComponent, IUpdate
{
    private IAdPlacementFactory _placements = null!;
    private IGameLogger _logger = null!;
    private IRewardedAdPlacement? _placement;
    private Action _onRewarded = static () => { };
    private bool _isShowing;

    private event Action? Pressed;

    public required ExtendedButton Button { get; init; }

    /// <summary>Shown while no ad is ready.</summary>
    public SceneObject? NotReadyLook { get; init; }

    public void SetDependencies(IAdPlacementFactory placements, IGameLogger logger) => (_placements, _logger) = (placements, logger);

    public void Initialize(string place, string name, Action onRewarded)
    {
        // A second call keeps the first placement and reward, and adds no second click handler.
        if (_placement != null)
        {
            _logger.LogError(GameLogType.Monetization, $"RewardedAdsButton {SceneObject.Name} has already intitialized.");
            return;
        }
        _placement = _placements.CreateRewarded(place, name);
        _onRewarded = onRewarded;
        Button.Clicked += () => ShowAsync().Forget();
    }

    public void SubscribeOnClick(Action onClick) => Pressed += onClick;

    /// <summary>
    /// Before Initialize there is no placement, the pattern is false and the look stays hidden.
    /// </summary>
    public void Update() => NotReadyLook?.SetActive(_placement is { IsReady: false });

    private async Task ShowAsync()
    {
        // Clicks during a running ad are dropped before Pressed is raised, so subscribers do not
        // hear of them.
        if (_isShowing || _placement == null)
            return;
        // Raised before the readiness check, so subscribers also hear of clicks that only shake
        // the button.
        Pressed?.Invoke();
        if (!_placement.IsReady)
        {
            Button.Shake();
            return;
        }
        _isShowing = true;
        try
        {
            if (await _placement.ShowAsync() == RewardedAdResult.watched)
                _onRewarded();
        }
        finally
        {
            // Also reached when the ad or the reward action throws; otherwise the button would
            // ignore later clicks.
            _isShowing = false;
        }
    }
}
