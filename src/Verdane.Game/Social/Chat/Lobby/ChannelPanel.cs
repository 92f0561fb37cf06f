namespace Verdane.Game.Social;

/// <summary>The button of one public channel.</summary>
public sealed class ChannelPanel : Component
{
    [Wired] internal Label channelName;

    public event Action<string>? OnButtonPressed;

    public void SetChannelName(string name) => channelName.Text = name;

    public void OnButtonPress() => OnButtonPressed?.Invoke(channelName.Text);
}
