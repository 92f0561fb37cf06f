namespace Verdane.Game.UI;

/// <summary>The moments at which the player may be asked for a rating. The remote configuration picks one.</summary>
public enum ApplicationRatingWindowShowCase
{
    DoNotShow = -1,
    Tutorial = 0,
    SecondQuest = 1,
    OpenLootbox = 2,
    FirstOutfitBuy = 3,
    ReachLevel5 = 4,
    KillRatBossClaim = 5,
    UnlockWeaponAfterTutorial = 6,
    TrainingStart = 7,
    ReachLevel10 = 8,
}
