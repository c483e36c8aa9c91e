/*
 * Binds the shared selector logic to the rim catalogue. The base class does the trying, unlocking
 * and saving; this class tells it which rows, prices and customization type to use.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Services;

namespace Slipline.Game.Garage;

/// <summary>
/// Adds no members, but lets classes such as PlayerCarRims ask for the rim selector and the tyre
/// selector separately.
/// </summary>
public interface IRimSkinSelector : ISkinSelector;

public sealed class RimSkinSelector(
    IPlayerCarSkinController cars,
    IPlayerCustomizationService customization,
    IPlayerCustomizationDefaultHashService defaults,
    IRimSkinDataProvider data,
    IDrevantAnalytics analytics,
    IMissionsAggregator missions,
    IRemoteConfigService remoteConfig
)
    : BaseSkinSelector<RimSkinConfigEntity, RimSkinWithPriceConfigEntity>(cars, customization, defaults, analytics, missions, remoteConfig),
        IRimSkinSelector
{
    protected override CustomizationType CustomizationType => CustomizationType.Rims;
    protected override IReadOnlyList<RimSkinConfigEntity> AllConfigEntities => data.AllRimsConfigEntities;
    protected override IReadOnlyList<RimSkinWithPriceConfigEntity> PriceConfigEntities => data.RimsForPriceConfigEntities;

    protected override Sprite? GetIcon(RimSkinConfigEntity row) => row.Icon;

    protected override string GetName(RimSkinConfigEntity row) => row.Name;
}
