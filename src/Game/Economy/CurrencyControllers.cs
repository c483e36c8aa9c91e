/*
 * Defines each currency by giving the shared base class a storage key and a default amount. Money
 * and gems take the default from the static data, while performance points and XP use 0. The keys
 * have to differ from each other and stay as they are, since a changed key would no longer match
 * what was saved under the old one.
 */
using Slipline.Game.Config;

namespace Slipline.Game.Economy;

public sealed class MoneyController(ISecureSaveLoad saveLoad, ITimeService timeService, FrameTasks tasks, IStaticDataProvider staticData)
    : SoftCurrencyController(saveLoad, timeService, tasks)
{
    /// <summary>
    /// Differs from the name in CurrencyType, which is money.
    /// </summary>
    public override string PersistentDataKey => "coins";
    /// <summary>
    /// Looked up on each read, so the static data has to be available by the first one.
    /// </summary>
    public override int DefaultSoftCount => staticData.GetInt(StaticDataKeys.DefaultMoneyCount);
}

public sealed class GemsController(ISecureSaveLoad saveLoad, ITimeService timeService, FrameTasks tasks, IStaticDataProvider staticData)
    : SoftCurrencyController(saveLoad, timeService, tasks)
{
    public override string PersistentDataKey => "gems";
    public override int DefaultSoftCount => staticData.GetInt(StaticDataKeys.DefaultGemsCount);
}

public sealed class PerformancePointsController(ISecureSaveLoad saveLoad, ITimeService timeService, FrameTasks tasks)
    : SoftCurrencyController(saveLoad, timeService, tasks)
{
    public override string PersistentDataKey => "res.poi.";
    public override int DefaultSoftCount => 0;
}

public sealed class XPController(ISecureSaveLoad saveLoad, ITimeService timeService, FrameTasks tasks)
    : SoftCurrencyController(saveLoad, timeService, tasks)
{
    public override string PersistentDataKey => "xp";
    public override int DefaultSoftCount => 0;
}
