/*
 * Decides whether the player may be asked for a rating, takes the stars and stores the answer in
 * the user's save. A moment either opens the panel at once or raises a static flag, which
 * ShowWindow clears. Each star press recomputes the rating and the submit button. Both ways out go
 * through Close, whose stored value makes CanShowRating refuse from then on.
 */
namespace Verdane.Game.UI;

/// <summary>Asks once for a rating in stars, and sends those who give the most to the store.</summary>
public sealed class ApplicationRatingWindow : SceneSingleton<ApplicationRatingWindow>
{
    private const int NotAsked = 0;
    /// <summary>
    /// Differs from NotAsked, so a refusal also ends the asking, and from the star ratings, which
    /// start at 1.
    /// </summary>
    private const int Refused = -1;

    [Wired] internal SceneObject applicationRatingPanel;
    [Wired] internal Button submitButton;
    internal SceneObject? disabledSubmitButton;
    internal List<Button> starsButtons = [];

    /// <summary>Outlasts the room in which the moment came.</summary>
    public static bool ShowWindowWhenMenuIsOpened { get; set; }

    public int SelectedRating { get; private set; }

    public bool IsMaxRating => SelectedRating == starsButtons.Count;

    /// <summary>
    /// The remote value must equal the name of the enum member, such as "Tutorial", so renaming a
    /// member breaks the match.
    /// </summary>
    public static bool CanShowRating(ApplicationRatingWindowShowCase showCaseInvoked) =>
        showCaseInvoked != ApplicationRatingWindowShowCase.DoNotShow
        && RemoteConfigController.Instance.GetRatingWindowDisplay() == showCaseInvoked.ToString()
        && UserSaveManager.CurrentUserSave.AppRating == NotAsked;

    /// <summary>
    /// The |= keeps an earlier request: a later moment that does not qualify leaves the flag set.
    /// </summary>
    public static void ShowWindowWhenInMenu(ApplicationRatingWindowShowCase showCaseInvoked) =>
        ShowWindowWhenMenuIsOpened |= CanShowRating(showCaseInvoked);

    public void ShowWindowIfNotShowedYet(ApplicationRatingWindowShowCase showCaseInvoked)
    {
        if (CanShowRating(showCaseInvoked))
            ShowWindow();
    }

    public void ShowWindow()
    {
        ShowWindowWhenMenuIsOpened = false;
        applicationRatingPanel.SetActive(true);
    }

    public void OnCancelReviewButton() => Close(Refused);

    public void OnSubmitStarsReviewButton()
    {
        AnalyticsController.ApplicationRating(SelectedRating, IsMaxRating);
        Close(SelectedRating);
        if (IsMaxRating)
            App.OpenLink(GlobalSettings.applicationSettings.StorePage);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (index, star) in starsButtons.Index())
            star.Clicked.Add(() => SetStarsSelectDisplay(index));
        // Index -1 marks no star and gives a rating of 0, so submitting starts out disabled.
        SetStarsSelectDisplay(-1);
        applicationRatingPanel.SetActive(false);
    }

    /// <summary>
    /// Marks the pressed star and those before it. The third star passes index 2, so 0 to 2 are
    /// selected and the rating is 3.
    /// </summary>
    private void SetStarsSelectDisplay(int starIndexPressed)
    {
        foreach (var (index, star) in starsButtons.Index())
            star.Require<ImageSelectionController>().MarkAsSelected(index <= starIndexPressed);
        SelectedRating = starIndexPressed + 1;
        EnableSubmitButton(SelectedRating > 0);
    }

    private void EnableSubmitButton(bool shouldBeEnabled)
    {
        submitButton.Interactable = shouldBeEnabled;
        // Without a separate disabled button, the submit button stays visible and only stops
        // reacting.
        submitButton.Object.SetActive(shouldBeEnabled || disabledSubmitButton is null);
        disabledSubmitButton?.SetActive(!shouldBeEnabled);
    }

    private void Close(int rating)
    {
        UserSaveManager.CurrentUserSave.AppRating = rating;
        applicationRatingPanel.SetActive(false);
    }
}
