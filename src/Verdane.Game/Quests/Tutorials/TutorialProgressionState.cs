namespace Verdane.Game.Quests;

/// <summary>The lessons of the guided tutorial. A character's save holds the finished ones as one mask.</summary>
[Flags]
public enum TutorialProgressionState
{
    LookAtWatch = 1,
    PickUpTomatoes = 2,
    EatTomatoes = 4,
    RefillWaterCanteen = 8,
    DrinkWater = 16,
    EquipMeleeWeapon = 32,
    HitDummyByMelee = 64,
    BuyAPistol = 128,
    EquipPistol = 256,
    Movement = 512,
    CameraLookAround = 1024,
    EverythingCompleted = -1,
}
