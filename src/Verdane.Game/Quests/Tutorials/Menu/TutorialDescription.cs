namespace Verdane.Game.Quests;

/// <summary>A tutorial's title and guide, with a button that opens it again.</summary>
public sealed class TutorialDescription : Component, IListSource
{
    [Wired] internal Label tutorialName;
    [Wired] internal RecyclingList infoList;
    [Wired] internal Button playButton;
    internal ButtonSoundController.ButtonType playButtonSound = ButtonSoundController.ButtonType.Normal;

    private BaseTutorialData? selectedTutorial;

    public void ShowTutorialInfo(BaseTutorialData tutorial)
    {
        // Also the one that is shown already, since the language may have changed while the menu was closed.
        selectedTutorial = tutorial;
        tutorialName.Text = tutorial.TutorialWindowData?.TutorialTitle ?? "";
        infoList.Reload(this);
    }

    public int GetItemCount() => selectedTutorial?.Guide.ShortDescriptionList.Count ?? 0;

    public void SetCell(IListCell cell, int index)
    {
        var text = selectedTutorial!.Guide.ShortDescriptionList[index];
        var isKey = LocalizationController.Instance.IsKeyInDictionary(text);
        ((CheckboxWithExpandableTextCell)cell).SetText(isKey ? LocalizationController.Text(text) : text);
    }

    protected override void OnCreate() => playButton.Clicked.Add(Play);

    private void Play()
    {
        if (selectedTutorial?.TutorialWindowData is not { } pages)
            return;

        PopupWindowsManager.Instance.ShowPopup(pages);
        ButtonSoundController.Instance.PlayClickSound(playButtonSound);
    }
}
