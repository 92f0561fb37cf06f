/*
 * Fixes the currency of the inherited payout to Basic.
 */
namespace Verdane.Game.Quests;

public sealed class CurrencyBasicGiver() : CurrencyGiver(CurrencyType.Basic);
