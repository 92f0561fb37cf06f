/*
 * Passes a click on to its subscribers along with itself, so that one handler can serve many keys
 * and read Key and Value from the sender.
 */
namespace Verdane.Game.UI;

/// <summary>A key of the on-screen keyboard.</summary>
public sealed class KeyboardButton : Component
{
    [Wired] internal Button button;
    internal Label? label;
    internal FunctionalKey function;

    public event Action<KeyboardButton>? OnClick;

    public string Value => label?.Text ?? "";

    public FunctionalKey Key => function;

    protected override void OnCreate() => button.Clicked.Add(Click);

    private void Click() => OnClick?.Invoke(this);
}
