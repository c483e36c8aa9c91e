/*
 * Names the currencies that rewards and flying icons refer to.
 */
namespace Slipline.Game.Economy;

public enum CurrencyType
{
    money = 0,
    gems = 1,
    PerformancePoints = 2,
    XP = 3,
    undefined = 100,
}
