/*
 * Describes and displays the warning shown when the selected car falls short of a race. The entity
 * holds the finished texts and the action for each button, so the screen makes no decisions about
 * cars or races itself. Initialize wires the buttons once, and each OnShown replaces the entity
 * they read from. The screen does not hide itself on a click; that is left to the actions it is
 * given.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Campaign;

/// <summary>
/// Chooses the picture on the action button; what the button does comes from ActionButtonAction.
/// </summary>
public enum EliminationRaceWarningActionType
{
    Cars = 0,
    Upgrade = 1,
}

public sealed record EliminationRaceWarningUIEntity
{
    public required string Header { get; init; }
    public required string Description { get; init; }
    public required string ActionButtonText { get; init; }
    public required EliminationRaceWarningActionType ActionType { get; init; }
    /// <summary>
    /// Derived from the action, so the button's visibility cannot disagree with what it would do.
    /// </summary>
    public bool HasPlayAnywayAction => PlayAnywayAction != null;
    public required CarTierLevel RequiredCarTierLevel { get; init; }
    public required int RecommendedPerformancePoints { get; init; }
    public required Action CloseAction { get; init; }
    public required Action ActionButtonAction { get; init; }
    /// <summary>
    /// Null when the player must not start the race with this car.
    /// </summary>
    public Action? PlayAnywayAction { get; init; }
}

/// <summary>Warns that the selected car does not meet the race's requirements, and opens the store.</summary>
public sealed class EliminationRaceWarning
    : FullScreenUIBase,
        IFullScreenShowableWithParam<EliminationRaceWarningUIEntity>,
        IFullScreenHideable
{
    /// <summary>
    /// Null until the first OnShown, so the buttons must not be clicked before then. It keeps the
    /// last warning after hiding.
    /// </summary>
    private EliminationRaceWarningUIEntity _entity = null!;

    public required ICarClassHolder ClassHolder { get; init; }
    public required Label HeaderLabel { get; init; }
    public required Label DescriptionLabel { get; init; }
    public required Sprite CarsSprite { get; init; }
    public required Sprite UpgradeSprite { get; init; }
    public required Image ActionButtonImage { get; init; }
    public required Label ActionButtonLabel { get; init; }
    public required Button CloseButton { get; init; }
    public required Button ActionButton { get; init; }
    public required Button PlayAnywayButton { get; init; }

    public override void Initialize()
    {
        // The lambdas look up the entity when clicked, so the buttons follow the latest warning
        // without being subscribed again.
        CloseButton.Clicked += () => _entity.CloseAction();
        ActionButton.Clicked += () => _entity.ActionButtonAction();
        // The action may be null; the button is then inactive, and the null check covers a click
        // that arrives all the same.
        PlayAnywayButton.Clicked += () => _entity.PlayAnywayAction?.Invoke();
    }

    public void OnShown(EliminationRaceWarningUIEntity param)
    {
        _entity = param;
        ClassHolder.SetClass(param.RequiredCarTierLevel, param.RecommendedPerformancePoints);
        HeaderLabel.Text = param.Header;
        DescriptionLabel.Text = param.Description;
        ActionButtonLabel.Text = param.ActionButtonText;
        // Every type other than Cars gets the upgrade picture, so a new type needs a branch here.
        ActionButtonImage.Sprite = param.ActionType == EliminationRaceWarningActionType.Cars ? CarsSprite : UpgradeSprite;
        // Set on each showing, since the previous warning may have left the button in the other
        // state.
        PlayAnywayButton.SceneObject.SetActive(param.HasPlayAnywayAction);
    }

    /// <summary>
    /// Nothing to undo: OnShown only fills in views, and the next showing overwrites them.
    /// </summary>
    public void OnHidden() { }
}
