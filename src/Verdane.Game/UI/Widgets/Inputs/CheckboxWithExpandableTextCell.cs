namespace Verdane.Game.UI;

/// <summary>A list row with a tick and a description.</summary>
public sealed class CheckboxWithExpandableTextCell : Component, IListCell
{
    [Wired] internal Toggle toggle;
    [Wired] internal Label descriptionText;

    public int Index { get; set; }

    public void SetText(string text) => descriptionText.Text = text;

    public void Check(bool check) => toggle.IsOn = check;
}
