namespace Slipline.Game.Garage;

/// <summary>Saves the upgrade level of each stat of each car.</summary>
public interface IStatInfoDataSaver
{
    int GetStatUpgradeIndex(StatType statType, int carHash);
    void SaveStatUpgradeIndex(StatType statType, int carHash, int upgradeIndex);
}

public sealed class StatInfoDataSaver(ISaveLoad saveLoad) : IStatInfoDataSaver
{
    /// <summary>A higher level comes from a damaged save, and would make the sum over all upgrades take too long.</summary>
    private const int MaxUpgrades = 100;

    public int GetStatUpgradeIndex(StatType statType, int carHash) => saveLoad.GetIntInRange(KeyOf(statType, carHash), max: MaxUpgrades);

    public void SaveStatUpgradeIndex(StatType statType, int carHash, int upgradeIndex) =>
        saveLoad.SetInt(KeyOf(statType, carHash), upgradeIndex);

    private static string KeyOf(StatType statType, int carHash) => $"stat_{carHash}_{(int)statType}";
}
