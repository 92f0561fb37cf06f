/*
 * Shows one category's tree at a time and keeps a badge in step with the character's save. Setup
 * connects the category controller and the character subscription, so it comes before ShowView.
 * Category changes arrive in SetItemsFromCategory, which swaps the trees and then rebuilds the
 * layout and connecting lines.
 */
namespace Verdane.Game.UI;

/// <summary>The skill trees, one at a time. Its badge counts the skill points that the player has not seen yet.</summary>
public sealed class SkillsView : MenuViewBase
{
    [Wired] internal CategoryListController categoriesController;
    [Wired] internal SkillDescriptionView skillDescription;

    internal List<SkillsCategory> categories = [];
    internal PlayerSkillTreeType defaultTreeType;
    [Wired] internal NotificationNode notificationNode;

    private SkillsCategory? selectedCategory;
    private CharacterSubscription? character;

    public override MenuViewType Type => MenuViewType.Skills;

    /// <summary>
    /// One category must have defaultTreeType, because callers use the result without a null check.
    /// </summary>
    private SkillsCategory DefaultCategory => categories.Find(category => category.Type == defaultTreeType)!;

    public override void Setup()
    {
        categoriesController.SetupCategories(categories);
        categoriesController.OnCategoryChanged += SetItemsFromCategory;
        // Follow adds the handler that this lambda removes, so both must name the same event and
        // method.
        character = new CharacterSubscription(Follow, save => save.Skills.OnSkillPointsGain -= AddNotification);
    }

    public override void ShowView(IMenuViewData? data)
    {
        skillDescription.ShowSkillDescription(null);
        categoriesController.SelectCategory(selectedCategory ?? DefaultCategory);
    }

    public void SetItemsFromCategory(CategoryData? data)
    {
        // Null, or data of another type, selects the default category.
        selectedCategory = data as SkillsCategory ?? DefaultCategory;
        categories.ForEach(category => category.Tree.SetActive(false));
        selectedCategory.Tree.SetActive(true);
        SetParentReference();
    }

    public void AddNotification(int amount) => notificationNode.SetNotification(amount);

    public void SetParentReference()
    {
        // The layout is settled before the lines are initialised, so that they start from final
        // positions.
        UiRect.Of(Object).LayOutNow();
        Object.GetAllInChildren<LineRendererCreator>().ForEach(line => line.InitializeLines());
    }

    /// <summary>Not only when the view is chosen: the menu opens again on the one that it was closed on.</summary>
    protected override void OnEnable()
    {
        notificationNode.ClaimAll();
        // The saved count is cleared along with the badge; otherwise Follow would bring the old
        // number back.
        PlayerSaveController.CurrentPlayerSave.Skills.SkillPointsToNotify = 0;
    }

    protected override void OnDiscard() => character?.Dispose();

    private void Follow(PlayerCharacterSave save)
    {
        // Clears what the badge held before this save's own count is set.
        notificationNode.ClaimAll();
        AddNotification(save.Skills.SkillPointsToNotify);
        save.Skills.OnSkillPointsGain += AddNotification;
    }

    public sealed class SkillsCategory(string categoryName, PlayerSkillTreeType type, SceneObject tree) : CategoryData(categoryName)
    {
        public PlayerSkillTreeType Type => type;

        public SceneObject Tree => tree;
    }
}
