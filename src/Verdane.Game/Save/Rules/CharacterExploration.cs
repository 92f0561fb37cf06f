/*
 * Keeps lists of ids for what a character has found, and answers questions about them. Hints,
 * tutorials, locations and location notifications are added through TryAdd, which refuses
 * duplicates and reports whether the id was new. That answer decides whether an event follows.
 * Milestones are kept as records of their own, since they also carry a type and a claimed flag.
 */
namespace Verdane.Game.Save;

/// <summary>What a character has found and seen: side activities, treasure hints, tutorials and locations.</summary>
public static class CharacterExploration
{
    extension(PlayerCharacterSave save)
    {
        public void AddCompletedSideActivitySpot(SideActivitySpotData spot) => save.CompletedSideActivitySpots.Add(spot.Id);

        public bool HasCompletedSideActivitySpot(int spotId) => save.CompletedSideActivitySpots.Contains(spotId);

        public void AddCompletedSideActivityMilestone(SideActivityQuest sideActivity) =>
            save.SideActivityMilestones.Add(new SideActivityQuestSave(sideActivity.Id, sideActivity.sideActivityType));

        public bool IsMilestoneCompleted(SideActivityQuest milestone) =>
            save.SideActivityMilestones.Exists(reached => reached.Id == milestone.Id);

        // Hands out the save's own list, so a change to it changes the save.
        public List<SideActivityQuestSave> GetAllCompletedSideActivityMilestones() => save.SideActivityMilestones;

        // The list is a new one, but its records are those of the save.
        public List<SideActivityQuestSave> GetCompletedMilestonesOfType(SideActivityType type) =>
            save.SideActivityMilestones.FindAll(reached => reached.Type == type);

        public void AddTreasureHuntHint(int hintId)
        {
            // A hint that is already active is not announced again.
            if (TryAdd(save.ActiveTreasureHuntHints, hintId))
                save.RaiseTreasureHintAdd(hintId);
        }

        public bool HasTreasureHuntHint(int hintId) => save.ActiveTreasureHuntHints.Contains(hintId);

        // While the hint's item is in the backpack, this turns IsTreasureHuntCompleted from false
        // to true. Without the item it stays false.
        public void RemoveTreasureHuntHint(int hintId) => save.ActiveTreasureHuntHints.Remove(hintId);

        /// <summary>The hint stays in the backpack after its treasure has been dug up.</summary>
        public bool IsTreasureHuntCompleted(int hintId) =>
            save.InventorySave.usableItems.Exists(item => item.Id == hintId) && !save.HasTreasureHuntHint(hintId);

        // True the first time an id is given, false on each repeat.
        public bool TryAddTutorialAsSeen(int tutorialId) => TryAdd(save.SeenTutorials, tutorialId);

        public IReadOnlyList<int> GetSeenTutorials() => save.SeenTutorials;

        /// <summary>Only a new location is announced.</summary>
        public bool TryUnlockLocation(int locationId, bool isNewLocation = true)
        {
            // A known location ends here, before any event.
            if (!TryAdd(save.UnlockedLocations, locationId))
                return false;

            // With isNewLocation false the location is still added and the result is still true.
            if (isNewLocation)
                PlayerSaveController.RaiseLocationUnlocked(locationId);
            return true;
        }

        public bool IsUnlockedLocation(int locationId) => save.UnlockedLocations.Contains(locationId);

        public bool HasClaimedLocationNotification(int locationId) => save.ClaimedLocationNotifications.Contains(locationId);

        // The result is dropped, since claiming twice changes nothing.
        public void ClaimLocationNotification(int locationId) => TryAdd(save.ClaimedLocationNotifications, locationId);
    }

    /// <summary>
    /// Ids keep the order in which they were added, and the check runs through the list.
    /// </summary>
    private static bool TryAdd(List<int> ids, int id)
    {
        if (ids.Contains(id))
            return false;

        ids.Add(id);
        return true;
    }
}
