namespace Verdane.Game.UI;

/// <summary>The text keys of a skill.</summary>
public sealed record SkillData(PlayerSkillType PlayerSkillType, string SkillNameLocalizationKey, string SkillDescriptionLocalizationKey);
