namespace Verdane.Game.Social;

/// <summary>The button of one public channel, captioned in the player's language.</summary>
public sealed class ChannelPanel : Component
{
    [Wired] internal Label channelName;

    private string channel = "";

    public event Action<string>? OnButtonPressed;

    public void SetChannelName(string name)
    {
        channel = name;
        channelName.ShowWords(() => LocalizationController.Text($"Chat_Channel_{channel}"));
    }

    public void OnButtonPress() => OnButtonPressed?.Invoke(channel);
}
