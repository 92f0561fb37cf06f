/*
 * Pairs an item with a count; pairs with equal contents compare equal.
 */
namespace Verdane.Game.Quests;

public sealed record ItemsWithAmount(Item item, int amount);
