using Slipline.Engine.Ui;

namespace Slipline.Game.Economy;

/// <summary>How a currency looks: beside amounts, and where the player's balance is counted.</summary>
public sealed record CurrencyConfigEntity(CurrencyType CurrencyType, Sprite ActiveIcon, Sprite CounterIcon);
