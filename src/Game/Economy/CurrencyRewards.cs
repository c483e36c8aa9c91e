using Slipline.Engine.Data;
using Slipline.Game.Race;

namespace Slipline.Game.Economy;

/// <param name="GrantRewardConditions">The ends of a race that pay it.</param>
public sealed record CurrencyRewardConfigEntity(
    CurrencyType CurrencyType,
    [AtLeast(0)] int Count,
    GrantRewardCondition[] GrantRewardConditions
);

public sealed record CurrencyRewardConfigEntitiesList(CurrencyRewardConfigEntity[] Rewards);

/// <summary>Rewards for each variant. The first list is the normal one and stands in for those that are missing.</summary>
public sealed class CurrencyRewardConfigEntitiesListAbVariants(params CurrencyRewardConfigEntitiesList[] abVariants)
{
    private CurrencyRewardConfigEntitiesList[] _abVariants = abVariants;

    public CurrencyRewardConfigEntity[] GetAbVariant(int variantIndex) =>
        _abVariants[variantIndex >= 0 && variantIndex < _abVariants.Length ? variantIndex : 0].Rewards;

    public void SetAbVariant(CurrencyRewardConfigEntity[] rewards, int variantIndex)
    {
        if (variantIndex >= _abVariants.Length)
            Array.Resize(ref _abVariants, variantIndex + 1);
        _abVariants[variantIndex] = new CurrencyRewardConfigEntitiesList(rewards);
    }

    public void CleanupAbTestData() => Array.Resize(ref _abVariants, 1);
}

public static class CurrencyRewardConfigEntityExtensions
{
    public static int GetFirstMoneyReward(this IEnumerable<CurrencyRewardConfigEntity> rewards) =>
        rewards.FirstOrDefault(static r => r.CurrencyType == CurrencyType.money)?.Count ?? 0;
}
