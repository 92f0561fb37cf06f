/*
 * Joins the chapters into one line of quests and presents it to the game as a list of locations.
 * Reading each chapter's Chapter field runs that class's initializers, which register its quests
 * in the order they are written. Chain then links the scripts and adds their experience, so a
 * quest has neither until this class is initialized.
 */
namespace Verdane.Content.Data;

/// <summary>The story, from the shore to the lighthouse. Each quest opens when the one before it is done.</summary>
public static class Campaign
{
    private static readonly QuestChapter[] Chapters =
        [HavenChapter.Chapter, SouthChapter.Chapter, VoiceChapter.Chapter, NorthChapter.Chapter];

    public static readonly IReadOnlyList<QuestScript> Scripts = Chain([.. Chapters.SelectMany(chapter => chapter.Scripts)]);

    public static readonly QuestListContainer All = new()
    {
        AssetName = nameof(Campaign),
        initialQuest = Scripts[0].Quest,
        questLocationList =
        [
            .. Chapters.Select(chapter => new QuestLocationList
            {
                AssetName = chapter.Name,
                locationNameLocalizationKey = $"Chapter_{chapter.Name}",
                quest = [.. chapter.Scripts.Select(script => script.Quest)],
            }),
            new() { AssetName = "Mainland", locationNameLocalizationKey = "Chapter_Mainland", isComingSoon = true },
        ],
    };

    /// <summary>
    /// Changes the scripts in place and must run once for each list, because every PaysTheWayTo
    /// call inserts another experience reward.
    /// </summary>
    private static List<QuestScript> Chain(List<QuestScript> scripts)
    {
        foreach (var (earlier, later) in scripts.Zip(scripts.Skip(1)))
        {
            later.Quest.previousQuests = [earlier.Quest];
            // Levels 1 and 2 pay for the one level between them, while two quests of equal level
            // pay a flat share instead.
            earlier.PaysTheWayTo(later.Level);
        }

        // The last quest has no successor, so it is paid as if the next were one level higher.
        scripts[^1].PaysTheWayTo(scripts[^1].Level + 1);
        return scripts;
    }
}
