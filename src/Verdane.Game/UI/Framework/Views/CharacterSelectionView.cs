namespace Verdane.Game.UI;

/// <summary>The menu's view for making a character. A player who must gets no bars to leave it by.</summary>
public sealed class CharacterSelectionView : MenuViewBase
{
    internal bool shouldDisableMenuAfterSelection;

    private bool forcedCharacterSelect;

    public override MenuViewType Type => MenuViewType.CharacterSelection;

    public override bool HasTopBar => !IsCreationNeeded;

    public override bool HasBottomBar => !IsCreationNeeded;

    public static bool HasModel =>
        PlayerSaveController.HasPlayerCharacterLoaded && UserSaveManager.CurrentPlayerSaveSlot.HasExistingCharacter;

    /// <summary>The account has no name yet, or its slot no character.</summary>
    public static bool IsCreationNeeded =>
        string.IsNullOrEmpty(CloudDatabase.Current?.UserName) || (PlayerSaveController.HasPlayerCharacterLoaded && !HasModel);

    public override void Setup()
    {
    }

    public override void ShowView(IMenuViewData? data) => forcedCharacterSelect = IsCreationNeeded;

    protected override void OnDisable()
    {
        if (!shouldDisableMenuAfterSelection || !forcedCharacterSelect || !HasModel || MainMenuManager.Current is not { } menu)
            return;

        forcedCharacterSelect = false;
        menu.ShowMenu(false);
        menu.ShowDefaultViews();
    }
}
