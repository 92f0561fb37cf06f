namespace Verdane.Engine.Input;

/// <summary>The clipboard of a game without a window.</summary>
internal sealed class PrivateClipboard : IClipboard
{
    public string Text { get; set; } = "";
}
