/*
 * Checks the open quests of the current story character when enabled and on each change of
 * character. Each record is matched to its quest by type and id, then either restarted, if the
 * step counts differ, or given the step ids it lacks. The save is written once at the end, if
 * anything changed.
 */
namespace Verdane.Game.Quests;

/// <summary>Brings a loaded character's quest records in line with the quests as they are now.</summary>
public sealed class ActiveQuestsStepsConverter : Component
{
    /// <summary>
    /// Marks a progress counter that has no step id yet.
    /// </summary>
    private const int MissingStepId = -1;

    [Wired] internal MainMenuReferencesContainer referencesContainer;

    /// <summary>Restarts a quest whose number of steps has changed. True when the record was changed.</summary>
    public static bool VerifyQuestSteps(QuestSave record, StoryQuest quest)
    {
        // Equal counts keep the progress and only fill in ids. The record must belong to the
        // current character, because that is whose picked-up items are cleared below.
        if (quest.QuestSteps.Count == record.QuestStepProgress.Count)
            return SetStepsId(record, quest);

        // Or what was found the first time would be missing from the world the second time.
        foreach (var entry in quest.QuestSteps)
            PlayerSaveController.CurrentPlayerSave.GetPickedUpQuestItems(entry.Step.Id)?.Clear();
        record.SetupQuestProgress(quest);
        return true;
    }

    protected override void OnEnable()
    {
        // Checked at once as well, since the event reports only later changes.
        VerifyCurrentQuests();
        PlayerSaveController.PlayerCharacterChanged += VerifyCurrentQuests;
    }

    protected override void OnDisable() => PlayerSaveController.PlayerCharacterChanged -= VerifyCurrentQuests;

    private static bool SetStepsId(QuestSave record, StoryQuest quest)
    {
        var isChanged = false;
        // Indexed before filtering, so the index is the position among all steps: for ids 7, -1, 9
        // the one match has index 1 and takes the second step's id. The caller has made sure that
        // both lists are equally long.
        foreach (var (index, counter) in record.QuestStepProgress.Index().Where(entry => entry.Item.QuestStepId == MissingStepId))
        {
            counter.QuestStepId = quest.QuestSteps[index].Step.Id;
            counter.SameStepOrder = quest.GetSameStepOrder(index);
            isChanged = true;
        }

        return isChanged;
    }

    private void VerifyCurrentQuests()
    {
        // Characters of other save types are left untouched.
        if (!PlayerSaveController.HasPlayerCharacterLoaded || PlayerSaveController.CurrentPlayerSave.SaveType != CharacterSaveType.Story)
            return;

        var isChanged = false;
        foreach (var record in PlayerSaveController.CurrentPlayerSave.QuestInProgress)
        {
            // The |= operator evaluates its right side even when the flag is already true, so one
            // changed record does not keep the rest from being checked.
            if (GetQuestData(record) is { } quest)
                isChanged |= VerifyQuestSteps(record, quest);
            else
                Log.Error($"Cannot verify quest with ID {record.QuestId}");
        }

        if (isChanged)
            UserSaveManager.Save();
    }

    /// <summary>
    /// Errands and story quests are looked up in separate lists. Another type, or an id not found,
    /// gives null, which the caller logs before going on.
    /// </summary>
    private StoryQuest? GetQuestData(QuestSave record) => record.QuestType switch
    {
        QuestSaveType.Errand => referencesContainer.GenericQuestList.GetQuestById(record.QuestId),
        QuestSaveType.StoryQuest => referencesContainer.QuestsList.GetQuestById(record.QuestId),
        _ => null,
    };
}
