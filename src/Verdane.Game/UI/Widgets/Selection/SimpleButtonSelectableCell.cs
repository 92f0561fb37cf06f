/*
 * Fills a row with text and a click action, and lets code choose it as a click would.
 */
namespace Verdane.Game.UI;

/// <summary>A list row of one line that can be chosen.</summary>
public sealed class SimpleButtonSelectableCell : Component, IListCell
{
    [Wired] internal SelectableButton button;
    [Wired] internal Label textField;
    [Wired] internal Image Icon;
    internal NotificationNode? notificationNode;

    public int Index { get; set; }

    public SelectableButton Button => button;

    public NotificationNode? NotificationNode => notificationNode;

    public void SetData(string content, Action method)
    {
        // Without this, a row filled again would also run the action of its former content.
        button.Clicked.Clear();
        ResetCell();
        textField.Text = content;
        button.Clicked.Add(method);
    }

    public void ResetCell()
    {
        Deselect();
        ActivateIcon(false);
        // SetData resets the row first, so filling it claims its notifications too.
        notificationNode?.ClaimAll();
    }

    /// <summary>Acts as a click does.</summary>
    public void Select()
    {
        button.ManualSelect();
        // ManualSelect only sets the mark, so the click's action has to be raised here.
        button.Clicked.Raise();
    }

    public void Deselect() => button.ManualSelect(false);

    public void ActivateIcon(bool active) => Icon.Object.SetActive(active);
}
