namespace Verdane.Game.Quests;

/// <summary>The window in which the player pages through a popup tutorial.</summary>
public sealed class TutorialWindowController : PopupWindow<TutorialWindowData>, IUiWindow
{
    [Wired] internal Label titleText;
    [Wired] internal Label descriptionText;
    internal List<ImageWithSubtitleController> imageWithSubtitleControllers = [];
    [Wired] internal Button previousButton;

    /// <summary>Where the button for going back belongs, kept free for it on the first of several pages so that the others never move.</summary>
    [Wired] internal SceneObject previousPlace;

    [Wired] internal Button nextButton;
    [Wired] internal Button confirmButton;

    private IReadOnlyList<TutorialStep> tutorialSteps = [];
    private int currentStepIndex;

    public override PopupType PopupType => PopupType.TutorialMessage;

    public bool IsIndependent => true;

    public void CloseWindow() => HidePopupWindow();

    public void NextButtonPressed() => ShowPage(currentStepIndex + 1);

    public void PreviousButtonPressed() => ShowPage(currentStepIndex - 1);

    public void ConfirmButtonPressed() => HideAndAnswer(PopupResult.Ok);

    protected override void OnCreate()
    {
        previousButton.Clicked.Add(PreviousButtonPressed);
        nextButton.Clicked.Add(NextButtonPressed);
        confirmButton.Clicked.Add(ConfirmButtonPressed);
    }

    /// <summary>However the window goes, also with its scene, the next tutorial may come.</summary>
    protected override void OnDisable() => BaseConditionalTutorial.OnTutorialClosed();

    protected override void Show(TutorialWindowData data)
    {
        titleText.Text = data.TutorialTitle;
        tutorialSteps = data.TutorialSteps;
        previousPlace.SetActive(tutorialSteps.Count > 1);
        ShowPage(0);
    }

    private static void ShowOrHide(Label label, string text)
    {
        label.Text = text;
        label.Object.SetActive(text.Length > 0);
    }

    private void ShowPage(int index)
    {
        currentStepIndex = index;
        var isLast = index == tutorialSteps.Count - 1;
        nextButton.Object.SetActive(!isLast);
        confirmButton.Object.SetActive(isLast);
        previousButton.Object.SetActive(index > 0);

        var page = tutorialSteps[index];
        ShowOrHide(descriptionText, page.RightSideDescription.Text);
        for (var slot = 0; slot < imageWithSubtitleControllers.Count; slot++)
            imageWithSubtitleControllers[slot].Show(page.Showcases.ElementAtOrDefault(slot));
    }

    /// <summary>A place for one picture, with a line above it and a line below.</summary>
    public sealed record ImageWithSubtitleController(
        SceneObject ParentObj, Image ShowcaseImage, Label TopSubtitleText, Label BottomSubtitleText)
    {
        internal void Show(TutorialStep.ShowcaseData? showcase)
        {
            ParentObj.SetActive(showcase is not null);
            if (showcase?.Picture is not { } picture)
                return;

            ShowcaseImage.Sprite = picture;
            ShowOrHide(TopSubtitleText, showcase.ThumbnailCaption.TopText);
            ShowOrHide(BottomSubtitleText, showcase.ThumbnailCaption.BottomText);
        }
    }
}
