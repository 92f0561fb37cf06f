namespace Verdane.Game.UI;

/// <summary>A key that types its caption.</summary>
public sealed class TypeButton : OnScreenKey
{
    [Wired] internal Label label;

    public override string Value => label.Text;
}
