namespace Verdane.Game.Player;

/// <summary>The number that the skills screen shows for a requirement.</summary>
public interface IAdditionalSkillData
{
    float GetValue();
}
