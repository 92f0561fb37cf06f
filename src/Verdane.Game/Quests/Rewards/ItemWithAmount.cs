/*
 * Pairs an item with its count, for the login rewards.
 */
namespace Verdane.Game.Quests;

public sealed record ItemWithAmount(Item Item, int Amount);
