namespace Verdane.Game.UI;

/// <summary>Tells the player that progress could not be stored.</summary>
public sealed class SaveFailureNotice : Component
{
    protected override void OnCreate() => UserSaveManager.OnSaveFailed += Show;

    protected override void OnDestroy() => UserSaveManager.OnSaveFailed -= Show;

    private static void Show() =>
        PopupWindowsManager.Current?.ShowPopupAsync(new MessageWindowData("Save Error", "Save_WriteFailed", PopupResult.Ok));
}
