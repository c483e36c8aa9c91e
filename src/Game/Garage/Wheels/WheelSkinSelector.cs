/*
 * Binds the shared selector logic to the tyre catalogue, with WheelSkin as the type under which
 * choices are stored. It does not touch the car model: PlayerCarRims listens to the inherited
 * event and looks up the texture by hash.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Services;

namespace Slipline.Game.Garage;

public interface IWheelSkinSelector : ISkinSelector;

public sealed class WheelSkinSelector(
    IPlayerCarSkinController cars,
    IPlayerCustomizationService customization,
    IPlayerCustomizationDefaultHashService defaults,
    IWheelSkinDataProvider data,
    IDrevantAnalytics analytics,
    IMissionsAggregator missions,
    IRemoteConfigService remoteConfig
)
    : BaseSkinSelector<WheelSkinConfigEntity, WheelSkinWithPriceConfigEntity>(
        cars,
        customization,
        defaults,
        analytics,
        missions,
        remoteConfig
    ),
        IWheelSkinSelector
{
    protected override CustomizationType CustomizationType => CustomizationType.WheelSkin;
    /// <summary>
    /// Asks the provider at each call, so a selector created before the catalogue has loaded still
    /// sees the rows afterwards.
    /// </summary>
    protected override IReadOnlyList<WheelSkinConfigEntity> AllConfigEntities => data.AllWheelConfigEntities;
    protected override IReadOnlyList<WheelSkinWithPriceConfigEntity> PriceConfigEntities => data.WheelsForPriceConfigEntities;

    protected override Sprite? GetIcon(WheelSkinConfigEntity row) => row.Icon;

    protected override string GetName(WheelSkinConfigEntity row) => row.Name;
}
