/*
 * Fixes the currency of the inherited payout to Premium.
 */
namespace Verdane.Game.Quests;

public sealed class CurrencyPremiumGiver() : CurrencyGiver(CurrencyType.Premium);
