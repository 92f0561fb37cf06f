/*
 * Fills the label before the box appears, with errorMessage standing in for a null or empty text.
 */
namespace Verdane.Game.UI;

/// <summary>A box for an error text.</summary>
public sealed class MessageBoxPanel : Component
{
    internal string errorMessage = "Error";
    [Wired] internal Label errorMessageHolder;

    public void ShowErrorMessage(string? message)
    {
        errorMessageHolder.Text = string.IsNullOrEmpty(message) ? errorMessage : message;
        Object.SetActive(true);
    }
}
