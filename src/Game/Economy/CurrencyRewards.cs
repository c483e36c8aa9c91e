/*
 * Pairs an amount of a currency with the race results that pay it, and keeps one set of such
 * rewards for each A/B variant. The base class stores the list record. Callers pass and receive
 * the bare array, which is wrapped and unwrapped on the way.
 */
using Slipline.Engine.Data;
using Slipline.Game.Config;
using Slipline.Game.Race;

namespace Slipline.Game.Economy;

/// <param name="GrantRewardConditions">The race results that pay the reward.</param>
public sealed record CurrencyRewardConfigEntity(
    CurrencyType CurrencyType,
    [AtLeast(0)] int Count,
    GrantRewardCondition[] GrantRewardConditions
);

public sealed record CurrencyRewardConfigEntitiesList(CurrencyRewardConfigEntity[] Rewards);

/// <summary>The rewards in each A/B variant.</summary>
public sealed class CurrencyRewardConfigEntitiesListAbVariants(params CurrencyRewardConfigEntitiesList[] abVariants)
    : ValueAbVariants<CurrencyRewardConfigEntitiesList>(abVariants)
{
    public CurrencyRewardConfigEntity[] GetAbVariant(int variant) => GetValueForAbVariant(variant).Rewards;

    public void SetAbVariant(CurrencyRewardConfigEntity[] rewards, int variant) =>
        SetValueForAbVariant(new CurrencyRewardConfigEntitiesList(rewards), variant);
}

public static class CurrencyRewardConfigEntityExtensions
{
    /// <summary>
    /// Takes the first money entry in sequence order, without adding later ones or looking at
    /// conditions: money 50, gems 5, money 70 gives 50.
    /// </summary>
    public static int GetFirstMoneyReward(this IEnumerable<CurrencyRewardConfigEntity> rewards) =>
        rewards.FirstOrDefault(static r => r.CurrencyType == CurrencyType.money)?.Count ?? 0;
}
