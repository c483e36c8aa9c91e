/*
 * The selected segment decides which stat is shown and sold. Opening the tab cleanly, choosing
 * another stat and buying an upgrade all end in UpdateStatInfoView, which recalculates the stat
 * for the selected car and redraws name, stage, class, points and price. The small progress views
 * on the selection buttons are refreshed separately, by UpdateProgressOf. A restore redraws
 * nothing and relies on what the tab showed before.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>Sells the next upgrade of one stat of the selected car.</summary>
public sealed class StoreCarUpgradesTab : StoreWorkshopTab
{
    private IPlayerCarSkinController _cars = null!;
    private IPlayerPerformancePoints _points = null!;
    private IStatInfoService _stats = null!;
    private IStatUIEntityCalculator _calculator = null!;
    private IStatDecoratorFactory _decorators = null!;
    private IStringBuilderService _texts = null!;
    private ILocalizationProvider _localization = null!;

    public required ISegmentButtonsBlock UpgradeSelectionButtonsBlock { get; init; }
    /// <summary>
    /// Row order is segment order, because the buttons are taken from this list and the selection
    /// index is used to look rows up in it. It needs at least one row, since a clean show selects
    /// index 0.
    /// </summary>
    public required IReadOnlyList<StatInfo> StatsInfos { get; init; }
    public required Label StatNameLabel { get; init; }
    public required Image StatImage { get; init; }
    public required Label UpgradeStageLabel { get; init; }
    public required IStatUpgradeProgress UpgradeProgress { get; init; }
    public required DoublePriceButton UpgradePriceButton { get; init; }
    public required SceneObject MaxLevelHolder { get; init; }
    public required ICarClassHolder CurrentClassHolder { get; init; }

    /// <summary>Shows the points after the next upgrade. Hidden when there is none.</summary>
    public required ICarClassHolder PotentialClassHolder { get; init; }
    public required SceneObject PotentialClassVisibilityHolder { get; init; }
    public required Label UpgradePpDifferenceLabel { get; init; }
    public required UiComponent Actions { get; init; }
    public required CarAllStatsHolderUI StatsHolder { get; init; }

    public int SelectedStatIndex => UpgradeSelectionButtonsBlock.SelectionIndex;
    public StatType SelectedStatType => StatsInfos[SelectedStatIndex].StatType;

    public void SetDependencies(
        IPlayerCarSkinController cars,
        IPlayerPerformancePoints points,
        IStatInfoService stats,
        IStatUIEntityCalculator calculator,
        IStatDecoratorFactory decorators,
        IStringBuilderService texts,
        ILocalizationProvider localization
    )
    {
        _cars = cars;
        _points = points;
        _stats = stats;
        _calculator = calculator;
        _decorators = decorators;
        _texts = texts;
        _localization = localization;
    }

    protected override void OnInitialize()
    {
        UpgradeSelectionButtonsBlock.ManualInitialize(StatsInfos.Select(static info => info.UpgradeSelectionButton));
        // Only a change of selection redraws the stat. A click on the stat already selected moves
        // the keys' focus on to the actions instead.
        UpgradeSelectionButtonsBlock.onSelectionChanged += OnSelectedStatTypeChanged;
        UpgradeSelectionButtonsBlock.onClickedOnSelected += _ => StoreCard.GoOnTo(Actions);
        UpgradePriceButton.Subscribe(Click_ProcessUpgrade, Click_OpenShop);
    }

    protected override void OnShow(RestoreStateFlag restoreStateFlag)
    {
        if (restoreStateFlag != RestoreStateFlag.ClearState)
            return;
        // No event is raised here, so the stat view is drawn by the explicit call at the end,
        // after the buttons have been filled.
        UpgradeSelectionButtonsBlock.ForceSelectAtIndexWithoutNotify(0);
        foreach (var info in StatsInfos)
        {
            info.UpgradeSelectionButton.UpdateView(_decorators.CreateStatDecorator(info.StatType).DecorateStatName(), info.StatIcon);
            UpdateProgressOf(info);
        }
        UpdateStatInfoView(SelectedStatType);
    }

    /// <summary>Called after the button has taken the price.</summary>
    public void Click_ProcessUpgrade()
    {
        // The upgrade has to come first, because both refreshes below calculate from the car's
        // current upgrades. Only the bought stat's button is redrawn.
        _stats.UpgradeStatForCar(SelectedStatType, _cars.GetSelectedSkinHash());
        UpdateStatInfoView(SelectedStatType);
        UpdateProgressOf(StatsInfos[SelectedStatIndex]);
    }

    /// <summary>
    /// The index argument is ignored: SelectedStatType reads the block's own SelectionIndex, which
    /// must already hold the new value when the event is raised.
    /// </summary>
    private void OnSelectedStatTypeChanged(int index) => UpdateStatInfoView(SelectedStatType);

    private void UpdateProgressOf(StatInfo info) =>
        info.UpgradeSelectionButton.UpdateUpgradeProgressionView(
            _calculator.CalculateStatUpgradeInfoForCar(info.StatType, _cars.GetSelectedSkinHash())
        );

    private void UpdateStatInfoView(StatType statType)
    {
        var carHash = _cars.GetSelectedSkinHash();
        var info = _calculator.CalculateStatUpgradeInfoForCar(statType, carHash);
        StatNameLabel.Text = info.StatName;
        // First throws when no row has this stat, so callers must pass a type from StatsInfos, as
        // SelectedStatType does.
        StatImage.Sprite = StatsInfos.First(row => row.StatType == statType).StatIcon;
        StatsHolder.UpdateStats(carHash);
        var stage = _localization.GetLocalizationOrDefault(TextLocalizer.GameTable, "Lbl.Stage", "Stage");
        // Names the stage on sale, or the last one reached when nothing is left. Index 2 with an
        // upgrade available gives "Stage 3"; index 5 without one gives "Stage 5".
        UpgradeStageLabel.Text = $"{stage} {info.StatUpgradeIndex + (info.HasUpgrade ? 1 : 0)}";
        UpgradeProgress.SetUpgradeIndex(info.StatUpgradeIndex);
        UpgradePriceButton.SceneObject.SetActive(info.HasUpgrade);
        MaxLevelHolder.SetActive(!info.HasUpgrade);
        var (tier, points) = (_cars.FindSkinSettingsByHash(carHash).Config.CarTierLevel, _points.GetPerformancePointsForCar(carHash));
        CurrentClassHolder.SetClass(tier, points);
        // The tier is the same in both holders; an upgrade changes only the points. With 400
        // points and an upgrade worth 12, this shows 412 and the label below reads "+12".
        PotentialClassHolder.SetClass(tier, points + info.UpgradePpCount);
        PotentialClassVisibilityHolder.SetActive(info.HasUpgrade);
        UpgradePpDifferenceLabel.SetText(_texts.CleanReusableSb.Append('+').AppendInt(info.UpgradePpCount));
        // At the top level there is no price or comparison to show. The price button was hidden
        // above, so the older price it may still hold is not seen.
        if (!info.HasUpgrade)
            return;
        UpgradePriceButton.SetPrice(info.UpgradePrice.CurrencyType, info.UpgradePrice.Price);
        StatsHolder.UpdateStatComparisonForNextUpgrade(statType, carHash);
    }
}

public sealed record StatInfo(StatType StatType, StatUpgradeSelectionButton UpgradeSelectionButton, Sprite StatIcon);
