namespace Verdane.Game.Quests;

/// <summary>A drawn reward, with the index of the configured giver that it was copied from.</summary>
public sealed record RewardGiverWithId(RewardGiver RewardGiver, int Id);
