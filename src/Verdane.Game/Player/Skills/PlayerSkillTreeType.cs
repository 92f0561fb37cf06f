namespace Verdane.Game.Player;

/// <summary>The three trees of skills.</summary>
public enum PlayerSkillTreeType
{
    Survival = 0,
    Combat = 1,
    Endurance = 2,
}
