using Slipline.Engine.Ui;

namespace Slipline.Game.Economy;

/// <summary>The icons of a currency: beside amounts, and on the counter of the player's balance.</summary>
public sealed record CurrencyConfigEntity(CurrencyType CurrencyType, Sprite ActiveIcon, Sprite CounterIcon);
