namespace Verdane.Game.UI;

/// <summary>The creation screen: a body, its look and a nickname.</summary>
public sealed class CharacterSelectionWindow : Component
{
    public const int MaxNickNameLength = 12;

    [Wired] internal CharacterEditController characterEditController;
    [Wired] internal ChooseNameWindowController chooseNameWindowController;
    [Wired] internal CharacterCustomizationWindow characterCustomizationWindow;
    [Wired] internal SceneObject genderSelection;
    [Wired] internal SceneObject loadingOverlay;
    [Wired] internal TextField nicknameText;

    /// <summary>The way back for whoever only edits a survivor, or would make one more.</summary>
    [Wired] internal SceneObject leaveButton;

    internal List<SelectableCharacterButton> selectableCharactersButtons = [];

    private bool wasNicknameChanged;
    private bool isTryingToSaveSettings;
    private Action? abandon;

    public event Action? OnCustomizationFinished;

    public SelectableCharacter? SelectedCharacter { get; set; }

    public CharacterCustomizationWindow CharacterCustomizationWindow => characterCustomizationWindow;

    private static string? CloudUserName => CloudDatabase.Current?.UserName;

    public static void TryLoadSave(int slotIndex) => UserSaveManager.LoadCharacterSave(
        SaveSlots.Find(slotIndex)?.GetCharacterSave(CharacterSaveType.Story)
        ?? UserSaveManager.CreatePlayerCharacterSave(CharacterSaveType.Story));

    public void Setup(int slotIndex)
    {
        TryLoadSave(slotIndex);
        SetupNickNameInputField();
        StartCustomizationUI();
        OnGenderSelectionWindowOpened();
        characterEditController.SetAllCharactersIdle();
    }

    public void ShowFistCharacterSetup() => Object.SetActive(true);

    public void SelectCharacterUI() =>
        selectableCharactersButtons.ForEach(entry => entry.SelectableButton.ManualSelect(entry.ModelType == SelectedCharacter?.ModelType));

    public void OnGenderSelectionWindowOpened()
    {
        if (SelectedCharacter is { } character)
            characterEditController.SelectModel(character.ModelType);
    }

    public void StartCustomizationUI()
    {
        genderSelection.SetActive(true);
        characterCustomizationWindow.Object.SetActive(false);
    }

    public void SetupNickNameInputField() => nicknameText.Text = string.IsNullOrEmpty(CloudUserName) ? GenerateNickname() : CloudUserName;

    public void OnNicknameInputEditEnded() => wasNicknameChanged = true;

    public async void OnCustomizationFinishedButton()
    {
        if (isTryingToSaveSettings || SelectedCharacter is not { } character)
            return;

        SetBusy(true);
        try
        {
            // If the name is refused, the window stays open for another, with the name in view. The body is kept all the same, except for a
            // new survivor: whoever quits now is to be asked again.
            var isNamed = await SaveNickname();
            if (isNamed || CharacterSelectionView.HasModel)
                UserSaveManager.CurrentPlayerSaveSlot.ModelType = character.ModelType;
            if (isNamed)
                Finish();
            else
                AskForAnotherName();
            UserSaveManager.Save();
        }
        finally
        {
            SetBusy(false);
        }
    }

    /// <param name="abandon">Undoes what was done so far for one more survivor, and goes back to where that began.</param>
    public void OfferWayBack(Action abandon)
    {
        this.abandon = abandon;
        leaveButton.SetActive(true);
    }

    /// <summary>Goes back to the last body and name that were confirmed. Every change of the look has been kept already.</summary>
    public void Leave()
    {
        if (abandon is not null)
        {
            abandon();
            return;
        }

        characterEditController.SelectExistingModelType();
        Finish();
    }

    protected override void OnCreate() => SetupCharacterButtons();

    protected override void OnEnable()
    {
        abandon = null;
        leaveButton.SetActive(!CharacterSelectionView.IsCreationNeeded);
        Setup(SaveSlots.Current);
    }

    private static string GenerateNickname()
    {
        var generator = new NameGenerator(MaxNickNameLength);
        generator.GenerateNewNickName();
        return generator.NickName;
    }

    private void SetupCharacterButtons()
    {
        foreach (var (modelType, button) in selectableCharactersButtons)
            button.Clicked.Add(() => characterEditController.SelectModel(modelType));
    }

    /// <summary>False if the name was refused, which leaves the reason up.</summary>
    private async Task<bool> SaveNickname()
    {
        var nickname = nicknameText.Text;
        if (nickname.Length > 0 && nickname == CloudUserName)
            return true;

        while (!wasNicknameChanged && await CloudDatabase.Instance.UserExists(nickname))
            nickname = GenerateNickname();
        return await chooseNameWindowController.SaveNameClicked(nickname);
    }

    private void AskForAnotherName()
    {
        StartCustomizationUI();
        nicknameText.Get<TypingAtOnce>()?.AskAgain();
    }

    private void Finish()
    {
        PlayerSaveController.RaiseModelTypeChanged();
        OnCustomizationFinished?.Invoke();
    }

    private void SetBusy(bool isBusy)
    {
        isTryingToSaveSettings = isBusy;
        loadingOverlay.SetActive(isBusy);
    }

    public sealed record SelectableCharacterButton(PlayerModelType ModelType, SelectableButton SelectableButton);
}
