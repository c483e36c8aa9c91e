using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>Selects the stat to upgrade, and shows its level and the price of the next upgrade.</summary>
public sealed class StatUpgradeSelectionButton : ISegmentButton
{
    public required StoreCard Card { get; init; }
    public required Label StatName { get; init; }
    public required Image StatImage { get; init; }
    public required IStatUpgradeProgress StatUpgradeProgress { get; init; }
    public required PriceView NextPrice { get; init; }
    public required SceneObject MaxLevelHolder { get; init; }

    public override void Initialize(int index)
    {
        base.Initialize(index);
        ListenTo(Card.Button);
    }

    public void UpdateView(string name, Sprite icon) => (StatName.Text, StatImage.Sprite) = (name, icon);

    public void UpdateUpgradeProgressionView(StatUpgradeInfoUIEntity info)
    {
        StatUpgradeProgress.SetUpgradeIndex(info.StatUpgradeIndex);
        MaxLevelHolder.SetActive(!info.HasUpgrade);
        if (info.HasUpgrade)
            NextPrice.Show(info.UpgradePrice);
        else
            NextPrice.Hide();
    }

    public override void ForceSelectSegment() => Card.SetChosen(true);

    public override void ForceDeselectSegment() => Card.SetChosen(false);
}

/// <summary>Shows one mark for each bought upgrade of a stat.</summary>
public abstract class IStatUpgradeProgress : UiComponent
{
    public abstract void SetUpgradeIndex(int upgradeIndex);
}

public sealed class StatUpgradeProgressObjectsActivation : IStatUpgradeProgress
{
    public required IReadOnlyList<SceneObject> UnlockedStatuses { get; init; }

    public override void SetUpgradeIndex(int upgradeIndex)
    {
        for (var i = 0; i < UnlockedStatuses.Count; i++)
            UnlockedStatuses[i].SetActive(i < upgradeIndex);
    }
}
