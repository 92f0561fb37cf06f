namespace Verdane.Game.Social;

/// <summary>
/// Sends ready-made messages as keys, so that everybody reads them in their own language. Three in a row start a cooldown.
/// </summary>
public sealed partial class PredefinedChatController : NetComponent
{
    private const float CooldownTime = 3;
    private const int NumberOfMaxMessagesToEnableCooldown = 3;

    [Wired] internal ChatInGameOutput chatInGameOutput;

    /// <summary>
    /// Its direct children are the buttons. It comes and goes with the chat menu, while messages must arrive at any time.
    /// </summary>
    [Wired] internal SceneObject buttons;

    private readonly HashSet<string> knownKeys = [];
    private int counter;
    private float timeToNextClickAvailable;
    private bool wasSpamMessageShown;

    public event Action? OnChatSpam;

    public void SendPredefinedMessage(string messageLocalizationKey)
    {
        HandleCooldown();
        if (counter < NumberOfMaxMessagesToEnableCooldown)
        {
            RPC_SendMessageLocalizationKey(messageLocalizationKey);
            counter++;
            timeToNextClickAvailable = Time.Now + CooldownTime;
        }
        else if (!wasSpamMessageShown)
        {
            OnChatSpam?.Invoke();
            wasSpamMessageShown = true;
        }
    }

    protected override void OnCreate()
    {
        foreach (var child in buttons.Children)
        {
            if (!child.TryGet<PredefinedChatButton>(out var button))
                continue;
            button.sendMessage += SendPredefinedMessage;
            knownKeys.Add(button.ChatText.MessageLocalizationKey);
        }
    }

    protected override void OnDisable() => counter = 0;

    /// <summary>
    /// The name comes from the sender's own record and the key must be a button's, so nobody can speak for another or say more.
    /// </summary>
    [RemoteCall(CallFrom.Anyone, CallTo.All)]
    private void RPC_SendMessageLocalizationKey(string messageLocalizationKey)
    {
        var text = knownKeys.Contains(messageLocalizationKey) ? LocalizationController.Text(messageLocalizationKey) : "";
        if (text.Length == 0)
            Log.Error("There's no localized value for this predefined message.");
        else if (PlayerCustomPropertiesController.GetProperties(CallSender) is { } sender)
            chatInGameOutput.SendPredefinedMessage(ChatMessagesManager.Coloured(text, Color.White), sender.Nickname);
    }

    private void HandleCooldown()
    {
        if (counter == NumberOfMaxMessagesToEnableCooldown && Time.Now > timeToNextClickAvailable)
            (counter, wasSpamMessageShown) = (0, false);
    }
}
