namespace Verdane.Game.Save;

/// <summary>What a character can train.</summary>
public enum TrainingCategory
{
    strength = 0,
    reflex = 1,
    precision = 2,
    endurance = 3,
    agility = 4,
}
