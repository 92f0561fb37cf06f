/*
 * Turns a tab's type into the object that fills its list, handing each kind the tab's own
 * notification node.
 */
namespace Verdane.Game.Hud;

/// <summary>One tab of the quest log, with its own list.</summary>
public sealed class QuestsCategory(string categoryName) : CategoryData(categoryName)
{
    internal QuestCategoryType type;
    [Wired] internal RecyclingList contentScrollRect;

    /// <summary>
    /// Made on first use and kept, so type must be set before the first read; changing it later has
    /// no effect.
    /// </summary>
    public QuestsCategoryBase Category => field ??= type switch
    {
        QuestCategoryType.StoryQuests => new StoryQuestsCategory(NotificationNode),
        QuestCategoryType.SideActivities => new SideActivitiesCategory(NotificationNode),
        QuestCategoryType.Completed => new CompletedQuestsCategory(NotificationNode),
        QuestCategoryType.Errands => new ErrandsCategory(NotificationNode),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}
