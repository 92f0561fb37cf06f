/*
 * Holds no tier of its own: Tier reads and writes the current character's save, and setting it
 * runs each effect with the result. The effects are applied again when the local player instance
 * or the character changes, since the game must then match another save or player. Requirements
 * are looked up by tier number and only reported; the setter doesn't check them.
 */
namespace Verdane.Game.Player;

/// <summary>One skill of the tree. Its tier lives in the save; its effects turn that tier into changes in the game.</summary>
public sealed class PlayerSkillController : Component
{
    internal PlayerSkillTreeType treeType;
    internal PlayerSkillType type;
    internal int maxTier;
    internal bool isValuePercentage;
    internal List<IPlayerSkillEffectController> effectsControllers = [];
    internal List<PlayerSkillTierRequirement> requirements = [];

    public PlayerSkillTreeType TreeType => treeType;

    public PlayerSkillType Type => type;

    public int MaxTier => maxTier;

    public bool IsValuePercentage => isValuePercentage;

    public List<IPlayerSkillEffectController> SkillEffectsControllers => effectsControllers;

    public int Tier
    {
        // A saved tier above the maximum reads as the maximum: 5 in the save with a maxTier of 3
        // gives 3, and the save keeps its 5.
        get => Math.Min(PlayerSaveController.CurrentPlayerSave.Skills[type], maxTier);
        set
        {
            PlayerSaveController.CurrentPlayerSave.Skills[type] = Scalar.Clamp(value, 0, maxTier);
            ApplySkillsEffects();
        }
    }

    public void ApplySkillsEffects()
    {
        foreach (var effect in effectsControllers)
            effect.ApplyEffect(Tier);
    }

    /// <summary>
    /// A tier without an entry in requirements has nothing to meet, so the answer is true.
    /// </summary>
    public bool CheckRequirements(int tier) => RequirementOf(tier)?.Conditions.All(condition => condition.CheckCondition()) ?? true;

    public List<SkillRequirementData>? GetSkillRequirementsData(int tier) => RequirementOf(tier)?.playerRequirementData;

    public List<float> GetSkillEffectValues(int tier) => effectsControllers.ConvertAll(effect => effect.GetValue(tier));

    public List<PlayerSkillEffectType> GetEffectsTypes() => effectsControllers.ConvertAll(effect => effect.PlayerSkillEffectType);

    public override string ToString() => $"{treeType};{type}";

    protected override void OnStart()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange += ApplySkillsEffects;
        PlayerSaveController.PlayerCharacterChanged += ApplySkillsEffects;
        // The local player may have been there before this subscription, and then no event would
        // come to apply the effects.
        if (PlayerIdentity.LocalPlayerInstance is not null)
            ApplySkillsEffects();
    }

    protected override void OnDestroy()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange -= ApplySkillsEffects;
        PlayerSaveController.PlayerCharacterChanged -= ApplySkillsEffects;
    }

    private PlayerSkillTierRequirement? RequirementOf(int tier) => requirements.Find(requirement => requirement.tier == tier);
}
