/*
 * Keeps a chapter's quests with its title key and coming-soon flag, and can be enumerated directly
 * as a sequence of quests.
 */
using System.Collections;

namespace Verdane.Game.Quests;

/// <summary>The quests of one chapter, in order.</summary>
public sealed class QuestLocationList : DataAsset, IEnumerable<StoryQuest>
{
    internal string locationNameLocalizationKey = "";
    internal List<StoryQuest> quest = [];
    internal bool isComingSoon;

    public string LocationNameLocalizationKey => locationNameLocalizationKey;
    /// <summary>
    /// Hands out the list itself, so a caller's changes alter the chapter.
    /// </summary>
    public List<StoryQuest> Quest => quest;
    public bool IsComingSoon => isComingSoon;

    /// <summary>
    /// Searches this chapter alone; null when the id is not in it.
    /// </summary>
    public StoryQuest? GetQuestById(int id) => quest.Find(entry => entry.Id == id);

    public IEnumerator<StoryQuest> GetEnumerator() => quest.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
