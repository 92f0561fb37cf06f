namespace Verdane.Game.Player;

/// <summary>Something that a skill changes in the game.</summary>
public interface IPlayerSkillEffectController
{
    PlayerSkillEffectType PlayerSkillEffectType { get; }

    /// <summary>Brings the game to the state of a tier from any other, 0 included. It is repeated freely.</summary>
    void ApplyEffect(int tier);

    /// <summary>The number that the skills screen shows for a tier.</summary>
    float GetValue(int tier);
}
