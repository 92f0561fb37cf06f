/*
 * Takes a numeric password by click or keyboard and joins or creates the room with it. Show stores
 * the room and the purpose, and enabling the page then clears what was left from the last visit.
 * Confirming checks the entry locally, puts the password into the current room settings and starts
 * the join. A failed join comes back through OnJoinFailed, which explains the refusal and marks a
 * wrong code so that the next digit starts afresh.
 */
using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>The keypad on which a private room's password is chosen or given.</summary>
public sealed class LobbyRoomPasswordView : Component
{
    public const string BackKey = "BACK";
    public const string RoomIsFullLocKey = "RoomPassword_RoomIsFull";

    private const string ShortPasswordLocKey = "RoomPassword_Short";
    private const string RoomDoesNotExistLocKey = "RoomPassword_RoomDoesNotExist";

    /// <summary>
    /// The upper bound stops further typing in OnKeyClick, while the lower one is checked only on
    /// confirming.
    /// </summary>
    internal MinMax<int> charactersCountRange = (4, 6);
    [Wired] internal Label passwordText;
    [Wired] internal Label passwordIssueText;

    /// <summary>Says whose code it is, until the first digit.</summary>
    [Wired] internal Label promptText;
    [Wired] internal SceneObject loadingOverlay;
    [Wired] internal SceneObject createRoomView;
    [Wired] internal SceneObject roomListView;

    private string sessionName = "";
    private bool isCreatingRoom;
    private bool isWrong;

    public string Password => passwordText.Text;

    public void Show(string sessionName, bool isCreatingRoom)
    {
        this.sessionName = sessionName;
        this.isCreatingRoom = isCreatingRoom;
        // Must come last: activating the object runs OnEnable, which reads isCreatingRoom to
        // choose the prompt.
        Object.SetActive(true);
    }

    public void OnKeyClick(string value)
    {
        // What follows a wrong code is another one, not more of the same.
        if (isWrong && value != BackKey)
            SetPassword("");
        // Cleared by the back key too, so after a wrong code the player can remove the last digit
        // and correct the rest.
        isWrong = false;
        passwordIssueText.Text = "";
        // "1234" becomes "123". On an empty password the length would be -1, so it is held at 0.
        if (value == BackKey)
            SetPassword(Password[..Math.Max(0, Password.Length - 1)]);
        else if (Password.Length < charactersCountRange.Max)
            SetPassword(Password + value);
    }

    public void OnConfirmButtonClick()
    {
        if (FindIssue() is { } issue)
        {
            passwordIssueText.Text = LocalizationController.Text(issue);
            return;
        }

        // Has to precede JoinSession. The page that opened this one has already set up the current
        // room settings.
        RoomSettingsController.Instance.CurrentRoomSettings.Password = Password;
        loadingOverlay.SetActive(LobbyManager.Instance.JoinSession(sessionName, !isCreatingRoom));
    }

    public void OnBackButtonClick() => Object.SwitchTo(isCreatingRoom ? createRoomView : roomListView);

    protected override void OnEnable()
    {
        SetPassword("");
        isWrong = false;
        passwordIssueText.Text = "";
        promptText.Text = LocalizationController.Text(isCreatingRoom ? "RoomPassword_Choose" : "RoomPassword_Ask");
        LobbyManager.Instance.OnJoinFailed += OnJoinFailed;
    }

    protected override void OnDisable() => LobbyManager.Current?.OnJoinFailed -= OnJoinFailed;

    protected override void OnFrame()
    {
        // While a join is under way, typed keys must neither alter the code nor confirm it a
        // second time.
        if (loadingOverlay.IsActive)
            return;

        foreach (var stroke in Inputs.Keyboard.Strokes)
        {
            // The digit is the distance from Digit0, so Digit7 yields "7".
            if (stroke.Key is >= Key.Digit0 and <= Key.Digit9)
                OnKeyClick($"{stroke.Key - Key.Digit0}");
            else if (stroke.Key == Key.Backspace)
                OnKeyClick(BackKey);

            // With the focus shown, the key presses whatever has it.
            else if (stroke.Key == Key.Enter && !Focus.IsShown)
                OnConfirmButtonClick();
        }
    }

    private void SetPassword(string password)
    {
        passwordText.Text = password;
        promptText.Object.SetActive(password.Length == 0);
    }

    private string? FindIssue()
    {
        if (Password.Length < charactersCountRange.Min)
            return ShortPasswordLocKey;
        // A room being created is not in the session list yet, so only the length of its password
        // can be checked.
        if (isCreatingRoom)
            return null;
        if (LobbyManager.Instance.SessionsList.Find(sessionName) is not { } room)
            return RoomDoesNotExistLocKey;
        return room.PlayerCount >= room.MaxPlayers ? RoomIsFullLocKey : null;
    }

    private void OnJoinFailed(CloseReason? reason)
    {
        loadingOverlay.SetActive(false);
        // The refused code stays on display; this flag makes the next digit replace it.
        isWrong = reason == CloseReason.WrongPassword;

        // A server that does not answer has a message of its own.
        passwordIssueText.Text = reason is { MeansSilence: false } refusal ? LocalizationController.Text(refusal.RefusalKey) : "";
    }
}
