namespace Verdane.Game.Quests;

/// <summary>The kind of action that a step counts.</summary>
public enum QuestStepType
{
    Unknown = 0,
    PickUpItem = 1,
    ConsumeItem = 2,
    CraftItem = 3,
    BuyItem = 4,
    BuyAmmo = 5,
    LevelUpWeapon = 6,
    KillEnemies = 7,
    BakeItem = 8,
    HaveSkill = 9,
    ShootTargets = 10,
}
