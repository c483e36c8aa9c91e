namespace Slipline.Game.Garage;

/// <summary>How often each stat of each car has been upgraded.</summary>
public interface IStatInfoDataSaver
{
    int GetStatUpgradeIndex(StatType statType, int carHash);
    void SaveStatUpgradeIndex(StatType statType, int carHash, int upgradeIndex);
}

public sealed class StatInfoDataSaver(ISaveLoad saveLoad) : IStatInfoDataSaver
{
    /// <summary>More only comes from a damaged file, and performance points are summed upgrade by upgrade.</summary>
    private const int MostUpgrades = 100;

    public int GetStatUpgradeIndex(StatType statType, int carHash) => saveLoad.GetIntInRange(KeyOf(statType, carHash), max: MostUpgrades);

    public void SaveStatUpgradeIndex(StatType statType, int carHash, int upgradeIndex) =>
        saveLoad.SetInt(KeyOf(statType, carHash), upgradeIndex);

    private static string KeyOf(StatType statType, int carHash) => $"stat_{carHash}_{(int)statType}";
}
