namespace Verdane.Content.Scenes;

/// <summary>The skills of both game modes, and the managers that their effects write to.</summary>
internal static class SkillManagers
{
    /// <summary>Every bonus that is added to something starts at 0; the rest are factors and start at 1.</summary>
    private static readonly BonusType[] Additive =
    [
        BonusType.CriticalChance, BonusType.Discount, BonusType.ThirstDecrease, BonusType.HungerDecrease, BonusType.FishCatchDelay,
        BonusType.GatheringChance, BonusType.AdditionalArrows, BonusType.SprintStaminaCostReduction,
        BonusType.ClimbingStaminaCostReduction, BonusType.HeadshotDamageMultiplier, BonusType.PoisonsDurationDecrease,
    ];

    public static void Add(SceneDraft scene)
    {
        scene.Add(new PlayerBonusesController());
        scene.Add(new SkillsBonusesController { skillBonusesDefaultValues = new([.. Additive.Select(type => (0f, type))]) });
        scene.Add(new PlayerAbilitiesManager());
        scene.Add(new UnlockedWeaponTypesManager { weaponRequirement = [new(WeaponTypes.Bow, PlayerSkillType.Bow)] });
        scene.Add(new CraftingInfoProvider { bonusData = [new(BonusType.AdditionalArrows, [GameItems.Arrow])] });

        // A PVP character lives too briefly to wait for levels.
        var root = scene.Child("Skills");
        var pvp = root.Child("PVP");
        root.Add(new PlayerSkillsManager
        {
            playerSkills = new(AddSkills(root.Child("Story"), needLevels: true), AddSkills(pvp, needLevels: false)),
        });

        // A skill that has not been learnt takes its recipes away, so in PVP none may list what everybody knows there.
        foreach (var teacher in pvp.GetAllInChildren<CraftingPlayerSkillEffectController>(includeInactive: true))
            teacher.recipesPerTier.ForEach(tier => tier.Recipes.RemoveAll(GameRecipes.Pvp.Contains));
    }

    private static List<PlayerSkillController> AddSkills(SceneObject mode, bool needLevels) =>
        [.. SkillTrees.All.Select(sheet => AddSkill(mode.Child($"{sheet.Type}").Inactive(), sheet, needLevels))];

    private static PlayerSkillController AddSkill(SceneObject holder, SkillSheet sheet, bool needLevels) => holder.Add(
        new PlayerSkillController
        {
            treeType = sheet.Tree,
            type = sheet.Type,
            maxTier = sheet.Levels.Length,
            isValuePercentage = sheet.IsPercentage,
            effectsControllers = [.. sheet.Effects().Select(holder.Add)],
            requirements = needLevels ? [.. Enumerable.Range(1, sheet.Levels.Length).Select(tier => AddTier(holder, sheet, tier))] : [],
        });

    private static PlayerSkillTierRequirement AddTier(SceneObject holder, SkillSheet sheet, int tier)
    {
        var reached = holder.Add(new PlayerLevelCondition { requiredPlayerLevel = sheet.Levels[tier - 1] });
        List<SkillRequirementData> data = [holder.Add(new SkillRequirementData { condition = reached, additionalSkillData = reached })];
        if (tier == 1 && sheet.TaughtIn is { } quest)
        {
            var taught = holder.Add(new CompletedQuestCondition { requiredQuest = quest() });
            data.Add(holder.Add(new SkillRequirementData { requirementType = PlayerSkillRequirementType.Quest, condition = taught }));
        }

        return holder.Add(new PlayerSkillTierRequirement { tier = tier, playerRequirementData = data });
    }
}
