namespace Verdane.Game.Quests;

/// <summary>The kind of a daily quest and of a progress report. A set holds at most one quest of each kind.</summary>
public enum DailyQuestType
{
    BonusReward = -1,
    Unknown = 0,
    TravelDistance = 1,
    FindItemsOnMap = 2,
    DropResources = 3,
    TrainStat = 20,
    OpenFreeLootBox = 21,
    MakeFriends = 22,
    UseBonus = 23,
    LevelUpWeapon = 24,
    KillEnemies = 40,
    KillEnemiesWithHeadshot = 41,
    KillEnemiesWithWeaponType = 42,
    KillBoss = 43,
    KillTargetWithHordeSpawn = 44,
    ProtectTarget = 45,
}
