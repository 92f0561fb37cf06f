/*
 * Opens the keyboard with an empty text and, if the player accepts, saves a valid name both in the
 * local save and in the cloud database. A name that fails validation changes neither and brings up
 * a message instead.
 */
namespace Verdane.Game.UI;

/// <summary>Renames the player through the on-screen keyboard.</summary>
public sealed class NicknameChanger : Component
{
    [Wired] internal NicknameValidator validator;

    private VRKeyboardWindowData keyboardData = new();

    public void OpenKeyboardPopup()
    {
        // Kept in a field because the result callback carries only the answer; the typed text is
        // read from this request.
        keyboardData = new VRKeyboardWindowData("", validator.MaxNickLength);
        PopupWindowsManager.Instance.ShowPopup(keyboardData, ProcessNicknameResult);
    }

    public void ProcessNicknameResult(PopupResult result)
    {
        if (result != PopupResult.Accept)
            return;

        if (validator.ValidateNick(keyboardData.Text))
        {
            UserSaveManager.CurrentUserSave.Nickname = keyboardData.Text;
            CloudDatabase.Instance.SetUsername(keyboardData.Text);
        }
        else
        {
            PopupWindowsManager.Instance.ShowPopup(new InfoLabelData(ChooseNameWindowController.NicknameLengthMessageLocKey));
        }
    }
}
