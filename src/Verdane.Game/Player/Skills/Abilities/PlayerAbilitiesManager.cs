/*
 * Each ability has a flag that starts as false, and setting one raises the event even if the value
 * stays the same.
 */
namespace Verdane.Game.Player;

/// <summary>The abilities that the learnt skills have granted.</summary>
public sealed class PlayerAbilitiesManager : SceneSingleton<PlayerAbilitiesManager>
{
    public event Action<PlayerAbilityType>? OnAbilityValueChanged;

    /// <summary>
    /// Filled for each enum value, so GetAbility finds a key for any declared ability.
    /// </summary>
    public Dictionary<PlayerAbilityType, bool> Abilities { get; } =
        Enum.GetValues<PlayerAbilityType>().ToDictionary(type => type, _ => false);

    public bool GetAbility(PlayerAbilityType type) => Abilities[type];

    public void SetAbility(PlayerAbilityType type, bool value)
    {
        Abilities[type] = value;
        OnAbilityValueChanged?.Invoke(type);
    }
}
