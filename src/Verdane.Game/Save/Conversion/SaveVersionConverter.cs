/*
 * Brings a loaded UserSave up to the current format in place. Convert runs the steps from oldest
 * to newest, each only for saves below its version: a version 3 save skips the first two and goes
 * through the later ones. Steps that need values in an old shape read the raw text again through
 * the classes of SaveStructureConverter and write them into the slots. The first two steps fill
 * slot 0 for the oldest saves, and later steps work on the slots, so the order must be kept.
 */
using static Verdane.Game.Save.SaveStructureConverter;

namespace Verdane.Game.Save;

/// <summary>Takes an old save through every change made to the format since it was written.</summary>
internal sealed class SaveVersionConverter(UserSave save, string rawSaveData)
{
    private const int OnceDuplicatedItemId = 20;
    private const int OnceDuplicatedCommonItemId = 148;
    private const int VoiceChatItemId = 123;
    private const int LengthenedQuestId = 26;
    private const int LastSaveVerWithLongQuests = 38;

    /// <summary>
    /// Step indexes count from 0, so the second step of each quest is meant.
    /// </summary>
    private static readonly (int QuestId, int StepIndex)[] RemovedSteps = [(2, 1), (28, 1)];
    private static readonly PlayerModelType[] Models = [PlayerModelType.Male, PlayerModelType.Female];

    private static readonly (StyleCategory Category, int StyleId)[] CleanShaven =
    [
        (StyleCategory.Beard, -1), (StyleCategory.Moustache, -1), (StyleCategory.Sideburn, -1), (StyleCategory.Goatee, -1),
        (StyleCategory.FacialHairColor, 0),
    ];

    /// <summary>
    /// Taken at construction, so each step tests the version the save was written in.
    /// </summary>
    private readonly int version = save.SerializationVersion;

    /// <summary>
    /// Evaluated on each use, so it includes characters that an earlier step has just put into a
    /// slot.
    /// </summary>
    private IEnumerable<PlayerCharacterSave> Characters => save.SlotsInUse.SelectMany(slot => slot.PlayerCharacters);

    public void Convert()
    {
        Log.Info($"Converting save version from {version} to {UserSave.CurrentSerializationVersion}");
        if (version < 2)
            MoveCharacterIntoSlot();
        if (version < 3)
            MoveLookIntoSlot();
        if (version < 4)
            AskForSideActivityRewards();
        if (version < 5)
            ConvertNeeds();
        if (version < 6)
            ConvertQuests();
        if (version < 7 && GlobalSettings.applicationSettings.HasVoiceChat)
            GiveVoiceChatItem();
        if (version < 8)
            AddFacialHairStyles();
        // Set last, so a step that throws leaves the old version number in place.
        save.SerializationVersion = UserSave.CurrentSerializationVersion;
    }

    private static void UpdateQuests(PlayerCharacterSave character, List<OldQuestSave> questsInProgress)
    {
        foreach (var old in questsInProgress)
        {
            var steps = old.StepProgress.ConvertAll(progress => new QuestStepProgress(progress));
            // Seven old steps become eight: indexes 0 to 3 stay, a step with progress 0 goes in at
            // 4, and the old 4 to 6 move to 5 to 7. Lists of another length are left alone.
            if (old.QuestId == LengthenedQuestId && steps.Count == 7)
                steps.Insert(4, new QuestStepProgress(0));
            // A quest that the character does not have in progress is passed over.
            character.GetQuestInProgress(old.QuestId)?.SetStepsProgress(steps);
        }
    }

    /// <summary>A default skill that the player had bought is paid back.</summary>
    private static void GiveDefaultSkills(PlayerCharacterSave character)
    {
        foreach (var skill in character.DefaultSkills)
        {
            // An unlearnt skill is given at tier 1 for nothing; a learnt one keeps its tier and
            // returns one point, whatever the tier.
            if (character.Skills[skill] < 1)
                character.Skills.UnlockSkill(skill, 1);
            else
                character.Skills.AvailablePoints++;
        }
    }

    private static void RemoveDuplicates(PlayerCharacterSave character, Predicate<ItemSaveData> match)
    {
        // FindAll returns a new list, so items can be removed from the inventory during the loop.
        // The first match is kept: of three, two go.
        foreach (var duplicate in character.InventorySave.usableItems.FindAll(match).Skip(1))
        {
            character.InventorySave.usableItems.Remove(duplicate);
            // An equipment slot that pointed at the removed item is emptied, or it would refer to
            // an item no longer in the inventory.
            foreach (var slot in character.EquipmentSlots.Where(slot => slot.data == duplicate.Pointer))
                slot.data = PlayerSaveController.None;
        }
    }

    private static void GiveColorsToBothModels(PlayerSaveSlot slot)
    {
        // Both colours must be present under the undefined model; otherwise the customization is
        // left untouched.
        if (slot.FindStyle(PlayerModelType.Undefined, StyleCategory.HairColor) is not { } hair
            || slot.FindStyle(PlayerModelType.Undefined, StyleCategory.SkinTone) is not { } skin)
        {
            return;
        }

        // Hair and skin were picked out above, so the list can be emptied. They are then written
        // once per model, giving four entries, and other styles are dropped.
        slot.Customization.Clear();
        foreach (var model in Models)
        {
            slot.SetCustomizationStyleId(model, StyleCategory.HairColor, hair.StyleId);
            slot.SetCustomizationStyleId(model, StyleCategory.SkinTone, skin.StyleId);
        }
    }

    private void MoveCharacterIntoSlot()
    {
        var old = SaveJson.Read<SaveHierarchyVersion1>(rawSaveData);
        (save.UserId, save.KeyPart, save.IVPart) = (old.UserId, old.Key, old.IV);
        (save.SaveIteration, save.AppTime, save.AppRating) = (old.SaveCount, old.GameTime, old.AppRating);

        // The character's fields lie beside the account's in this format, so the same text is read
        // a second time as a character.
        var character = SaveJson.Read<PlayerCharacterSave>(rawSaveData);
        character.SaveType = CharacterSaveType.Story;
        character.RecivedStartingItems = true;
        GiveDefaultSkills(character);
        // The old progress has to go in before the removed steps are cut out below; the reverse
        // order would write those steps back.
        UpdateQuests(character, old.QuestsInProgress);
        if (old.SaveVer <= LastSaveVerWithLongQuests)
        {
            foreach (var (questId, stepIndex) in RemovedSteps)
            {
                if (character.GetQuestInProgress(questId) is { } quest && quest.QuestStepProgress.Count > stepIndex)
                    quest.QuestStepProgress.RemoveAt(stepIndex);
            }
        }

        StartFirstSlot().AddCharacter(character);
        save.StampCreationTime();
    }

    private void MoveLookIntoSlot()
    {
        var old = SaveJson.Read<SaveHierarchyVersion2>(rawSaveData);
        // For versions 0 and 1 MoveCharacterIntoSlot has already filled slot 0, and starting it
        // again would lose that character.
        var slot = version == 2 ? StartFirstSlot() : save.SaveSlots[0]!;
        if (version == 2)
        {
            old.Characters.ForEach(slot.AddCharacter);
            UpdateStoryQuests(slot, SaveJson.Read<SaveHierachyVersion2PlayerSave>(rawSaveData));
        }

        (slot.ModelType, slot.OutfitsDatas, slot.Customization) = (old.ModelType, old.Outfits, old.Customization);
        if (slot.GetCharacterSave(CharacterSaveType.Story) is { } story)
        {
            RemoveDuplicates(story, item => item.Id == OnceDuplicatedItemId);
            RemoveDuplicates(story, item => item is { Id: OnceDuplicatedCommonItemId, Rarity: RarityType.Common });
        }

        // Runs after the old customization has been assigned, since it rewrites that list.
        if (slot.HasExistingCharacter)
            GiveColorsToBothModels(slot);
    }

    private void AskForSideActivityRewards()
    {
        foreach (var character in Characters.Where(character => character.SaveType == CharacterSaveType.Story))
            character.CheckSideActivitiesRewards = true;
    }

    private void ConvertNeeds()
    {
        foreach (var (slot, oldSlot) in PairWithOldSlots(SaveJson.Read<SaveHierarchyVersion4>(rawSaveData).SaveSlots))
        {
            foreach (var character in slot.PlayerCharacters)
            {
                // Null when the old text has no slot list, no such slot or no such character;
                // hunger and thirst then become 1.
                var needs = oldSlot?.NeedsOf(character.SaveType);
                character.PlayerNeeds[PlayerStatType.Hunger] = needs?.HungerSatiation ?? 1;
                character.PlayerNeeds[PlayerStatType.Thirst] = needs?.ThirstSatiation ?? 1;
            }
        }
    }

    private void ConvertQuests()
    {
        foreach (var (slot, oldSlot) in PairWithOldSlots(SaveJson.Read<SaveHierarchyVersion5>(rawSaveData).SaveSlots))
            UpdateStoryQuests(slot, oldSlot);
    }

    private static void UpdateStoryQuests(PlayerSaveSlot slot, SaveHierachyVersion2PlayerSave? oldSlot)
    {
        // Saves older than version 3 have no slot list to pair with, so ConvertQuests stops here
        // for them and keeps the progress set by the earlier steps.
        if (oldSlot?.QuestsOf(CharacterSaveType.Story) is not { } quests)
            return;

        foreach (var character in slot.PlayerCharacters.Where(character => character.SaveType == CharacterSaveType.Story))
            UpdateQuests(character, quests);
    }

    private void GiveVoiceChatItem()
    {
        foreach (var inventory in Characters.Select(character => character.InventorySave))
        {
            // The check keeps a character who already owns the item from getting a second one.
            if (!inventory.usableItems.Exists(item => item.Id == VoiceChatItemId))
                inventory.AddItem(new ItemSaveData(VoiceChatItemId));
        }
    }

    private void AddFacialHairStyles()
    {
        foreach (var slot in save.SlotsInUse)
        {
            // Two models times five styles adds ten entries to each slot. This must come after
            // GiveColorsToBothModels, which clears the list.
            slot.Customization.AddRange(
                from model in Models from style in CleanShaven select new CharacterCustomizationSave(model, style.Category, style.StyleId));
        }
    }

    private PlayerSaveSlot StartFirstSlot() => save.SaveSlots[0] = new PlayerSaveSlot(save.Nickname, false);

    private IEnumerable<(PlayerSaveSlot Slot, T? Old)> PairWithOldSlots<T>(List<T>? oldSlots) where T : class
    {
        // The index is taken before empty slots are skipped, so each slot meets the old one at its
        // own position: with slot 1 empty, slot 2 still pairs with old slot 2. A missing old slot
        // gives null.
        foreach (var (index, slot) in save.SaveSlots.Index())
        {
            if (slot is not null)
                yield return (slot, oldSlots?.ElementAtOrDefault(index));
        }
    }
}
