namespace Verdane.Game.Social;

/// <summary>Sizes a label to its text, so that it stays centred together with the icon beside it.</summary>
public sealed class CenterTextWithIcon : Component
{
    [Wired] internal Label textField;

    public void AdjustTextBoxWidth()
    {
        textField.AdjustWidth();
        textField.AdjustHeight();
    }

    protected override void OnEnable() => AdjustTextBoxWidth();
}
