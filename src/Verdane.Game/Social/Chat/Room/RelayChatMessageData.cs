namespace Verdane.Game.Social;

/// <summary>One line of the room chat.</summary>
public sealed record RelayChatMessageData(string Sender, string Message, Color SenderColor, Color MessageColor)
{
    /// <summary>The line as rich text, in which only the colour around a message from the mini chat counts as a tag.</summary>
    public string ToLine()
    {
        var (sender, message) = (ChatMessagesManager.Neutralise(Sender), ChatMessagesManager.ToSafeMessage(Message));
        return $"<color=#{SenderColor.HexRgba}>{sender}: </color><color=#{MessageColor.HexRgba}>{message}</color>";
    }
}
