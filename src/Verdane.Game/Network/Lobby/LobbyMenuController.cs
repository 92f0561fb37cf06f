/*
 * Steers the menu between the main view, character setup and the patch notes. OnStart wires the
 * buttons and events, shows the main view if nothing is outstanding, and opens character setup if
 * the current save slot has no character. Finishing the setup comes back through UpdateMainView,
 * while finishing the settings goes through OnVoiceSettingsFinish, which puts news ahead of the
 * main view.
 */
namespace Verdane.Game.Network;

/// <summary>Decides whether the menu opens on the main view or on character creation, and chains the first-time windows.</summary>
public sealed class LobbyMenuController : Component, ICharacterCustomization
{
    /// <summary>
    /// Being static, it outlives this component. It holds the main view back until
    /// OnQuickSettingsFinish clears it.
    /// </summary>
    public static bool shouldEnableQuickSettings;

    [Wired] internal CharacterSelectionWindow characterSelectionWindow;
    [Wired] internal PatchNotesView patchNotesView;
    [Wired] internal ComponentLifecycleEvents lobbyMainView;
    internal Button? firstSettingsDoneButtons;
    internal Button? quickSettingsDoneButtons;

    public static event Action? OnQuickSettingsDone;

    public event Action? OnCustomizationFinished;
    public event Action? OnWindowVisibilityChanged;

    public bool IsOneTimeSetupFinished => UserSaveManager.CurrentPlayerSaveSlot.HasExistingCharacter;

    public bool CanCustomizeCharacter => lobbyMainView.Object.IsActiveInHierarchy;

    public void CustomizeCharacter()
    {
        // Hiding the main view also turns CanCustomizeCharacter false and raises
        // OnWindowVisibilityChanged through the disable event.
        lobbyMainView.Object.SetActive(false);
        PopupWindowsManager.Current?.HidePopup(PopupType.Message);
        if (IsOneTimeSetupFinished)
            characterSelectionWindow.ShowFistCharacterSetup();
        characterSelectionWindow.Object.SetActive(true);
    }

    public void OnVoiceSettingsFinish()
    {
        var hasNews = patchNotesView.HasNewPatchNotes();
        // The main view and the patch notes exclude each other: with news, the main view stays
        // hidden and the notes open instead.
        lobbyMainView.Object.SetActive(!hasNews);
        if (hasNews)
            patchNotesView.EnableWindow();
    }

    protected override void OnStart()
    {
        GameManager.ClearGameReadyListeners();
        firstSettingsDoneButtons?.Clicked.Wire(OnFirstSettingsFinish);
        quickSettingsDoneButtons?.Clicked.Wire(OnQuickSettingsFinish);
        characterSelectionWindow.OnCustomizationFinished += CustomizationFinished;
        lobbyMainView.OnEnableEvent += RaiseVisibilityChanged;
        lobbyMainView.OnDisableEvent += OnMainViewDisabled;

        // Comes after the subscriptions, so that a change of visibility made here is already
        // reported.
        UpdateMainView();
        if (!IsOneTimeSetupFinished)
            CustomizeCharacter();
    }

    private void OnMainViewDisabled(ComponentLifecycleEvents view) => RaiseVisibilityChanged();

    private void RaiseVisibilityChanged() => OnWindowVisibilityChanged?.Invoke();

    private void UpdateMainView() => lobbyMainView.Object.SetActive(IsOneTimeSetupFinished && !shouldEnableQuickSettings);

    private void OnFirstSettingsFinish() => characterSelectionWindow.Object.SetActive(true);

    private void CustomizationFinished()
    {
        characterSelectionWindow.Object.SetActive(false);
        UpdateMainView();
        OnCustomizationFinished?.Invoke();
    }

    private void OnQuickSettingsFinish()
    {
        // With voice chat the main view is not opened here, and OnVoiceSettingsFinish has to be
        // called separately. That method does not read shouldEnableQuickSettings, so the flag can
        // be cleared after it.
        if (!GlobalSettings.applicationSettings.HasVoiceChat)
            OnVoiceSettingsFinish();
        shouldEnableQuickSettings = false;
        OnQuickSettingsDone?.Invoke();
    }
}
