/*
 * Pairs a type of reward with the amount to give.
 */
namespace Verdane.Game.Quests;

public sealed record GiftFromCloud(RewardType GiftType, int Amount);
