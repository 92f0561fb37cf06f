namespace Verdane.Game.UI;

/// <summary>One of the choices of a <see cref="RadioButtonsController"/>.</summary>
public sealed class RadioButton : Component
{
    [Wired] internal Button button;
    [Wired] internal Image selectionImage;

    public Button Button => button;
}
