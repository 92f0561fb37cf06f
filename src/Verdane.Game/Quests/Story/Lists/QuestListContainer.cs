/*
 * Holds the chapters in order and offers their quests as one flat sequence, on which the id lookup
 * and both log listings are built. Enumerating the container itself yields chapters, not quests.
 */
using System.Collections;

namespace Verdane.Game.Quests;

/// <summary>The campaign.</summary>
public sealed class QuestListContainer : DataAsset, IEnumerable<QuestLocationList>
{
    internal List<QuestLocationList> questLocationList = [];
    [Wired] internal StoryQuest initialQuest;

    public StoryQuest InitialQuest => initialQuest;
    /// <summary>
    /// Evaluated anew on each enumeration, so it follows changes to the chapters.
    /// </summary>
    public IEnumerable<StoryQuest> Quests => questLocationList.SelectMany(location => location.Quest);

    /// <summary>
    /// Chapters are searched in order: the first match wins, and an unknown id gives null.
    /// </summary>
    public StoryQuest? GetQuestById(int id) => Quests.FirstOrDefault(quest => quest.Id == id);

    public void LogAllQuestsNamesById()
    {
        foreach (var quest in Quests.OrderBy(quest => quest.Id))
            Log.Error($"[{quest.Id}]: {quest.AssetName}");
    }

    public void AllQuestAsCSV()
    {
        // Fields are separated by vertical bars, not commas, and the whole table is logged as one
        // message.
        var rows = Quests
            .OrderBy(quest => quest.AssetName)
            .ThenBy(quest => quest.RequiredLevel)
            .Select(quest => $"[{quest.Id}]|{quest.AssetName}|{quest.RequiredLevel}|{quest.Difficulty}\n");
        Log.Info("ID|NAME|LEVEL|DIFFICULTY\n" + string.Concat(rows));
    }

    public IEnumerator<QuestLocationList> GetEnumerator() => questLocationList.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
