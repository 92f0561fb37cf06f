/*
 * Shows one category page at a time and has the value changers save when the view is left. Setup
 * fills the category list and listens to it; a choice there reaches ChangeAvailableOptions, which
 * swaps the pages and the title. Leaving by the back button or by being disabled leads to
 * SaveChanges, and the saved flag keeps the two from saving twice.
 */
namespace Verdane.Game.UI;

/// <summary>The settings, a category at a time. They are saved when the view is left.</summary>
public sealed class SettingsView : MenuViewBase
{
    public readonly WiredEvent onBack = new();

    [Wired] internal CategoryListController categoryListController;
    internal List<SettingsCategory> categories = [];
    [Wired] internal Label categoryText;
    internal List<ISettingsValueChanger> settingChangers = [];

    private SettingsCategory? currentCategory;
    /// <summary>
    /// OnBackButton sets this through SaveChanges, so the OnDisable that follows skips the second
    /// save and resets it for the next visit.
    /// </summary>
    private bool saved;

    public enum SettingsType
    {
        Gameplay = 0,
        Audio = 1,
        Video = 2,
        General = 3,
        Interface = 4,
        Guides = 5,
        Controls = 6,
    }

    public override MenuViewType Type => MenuViewType.Settings;

    /// <summary>The categories that have something to show in this build.</summary>
    public List<SettingsCategory> AvailableCategories =>
        field ??= categories.FindAll(category => category.Page.Children.ToArray().Any(child => child.IsActive));

    public static string SetLocalizedText(string textToBeLocalized) => LocalizationController.Text(textToBeLocalized);

    public override void Setup()
    {
        categoryListController.SetupCategories(AvailableCategories);
        categoryListController.OnCategoryChanged += ChangeAvailableOptions;
        categoryListController.SelectCategory(AvailableCategories[0]);
    }

    public override void ShowView(IMenuViewData? data)
    {
        saved = false;
        // Returns to the category that was open last, or to the first one on the first visit.
        ChangeAvailableOptions(currentCategory ?? AvailableCategories[0]);
    }

    public void ChangeAvailableOptions(CategoryData data)
    {
        // The old page is hidden before the new one is shown. For the same category this turns its
        // page off and on, so its controls are enabled afresh.
        currentCategory?.Page.SetActive(false);
        currentCategory = (SettingsCategory)data;
        currentCategory.Page.SetActive(true);
        ShowTitle();
    }

    public void OnBackButton()
    {
        SaveChanges();
        onBack.Raise();
        MainMenuManager.Instance.ShowPreviusView();
    }

    public void SaveChanges()
    {
        if (saved)
            return;

        saved = true;

        // Asked before any of them saves, which clears what is pending.
        if (settingChangers.Exists(changer => changer.RequireLoading))
            CoverReload();
        settingChangers.ForEach(changer => changer.SaveSettingValues());
    }

    protected override void OnStart() => LocalizationController.Instance.onLanguageChange += ShowTitle;

    protected override void OnDisable()
    {
        SaveChanges();
        saved = false;
    }

    protected override void OnDestroy() => LocalizationController.Instance.onLanguageChange -= ShowTitle;

    /// <summary>
    /// Runs only to its first await before SaveChanges goes on, so the changers save in the same
    /// frame. The popup opens a frame later and closes after two more, and then saving is allowed
    /// again.
    /// </summary>
    private async void CoverReload()
    {
        await Wait.Frame;
        PopupWindowsManager.Current?.ShowPopup(new LoadingWindowData(clearCameraTarget: false));
        await Wait.Frame;
        await Wait.Frame;
        PopupWindowsManager.Current?.HidePopup(PopupType.Loading);
        saved = false;
    }

    /// <summary>
    /// Also runs when the language changes, possibly before a category is chosen, hence the null
    /// check.
    /// </summary>
    private void ShowTitle() => categoryText.ShowKey(currentCategory?.CategoryName);

    public sealed class SettingsCategory(string categoryName, SettingsType type, SceneObject categoryGameObject)
        : CategoryData(categoryName)
    {
        public SettingsType Type => type;

        /// <summary>Holds the controls, and is active only while this is the current category.</summary>
        public SceneObject Page => categoryGameObject;
    }
}
