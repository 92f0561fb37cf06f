/*
 * Ties a skill type to the localization keys of its name and description.
 */
namespace Verdane.Game.Foundation;

public sealed record SkillData(PlayerSkillType PlayerSkillType, string SkillNameLocalizationKey, string SkillDescriptionLocalizationKey);
