namespace Verdane.Game.Save;

/// <summary>A stat that skill points can be spent on.</summary>
public enum SkillPointType
{
    MaxHp = 0,
    HpRegen = 1,
    MovementSpeed = 2,
}
