namespace Verdane.Game.Player;

/// <summary>What a tier of a skill can ask for.</summary>
public enum PlayerSkillRequirementType
{
    Level = 0,
    Quest = 1,
}
