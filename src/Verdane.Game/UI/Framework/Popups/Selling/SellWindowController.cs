/*
 * Fills the question from its data and reports the player's choice, leaving the sale itself to the
 * callback. Both buttons answer before the window hides, so a callback that asks for this same
 * popup at once would see it hidden again.
 */
namespace Verdane.Game.UI;

/// <summary>Asks whether to sell an item.</summary>
public sealed class SellWindowController : PopupWindow<SellWindowData>
{
    [Wired] internal LocalizedLabelFormatted titleText;
    [Wired] internal LocalizedLabelFormatted confirmationText;
    [Wired] internal SceneObject cancelButton;

    public override PopupType PopupType => PopupType.Sell;

    public void OnSellButton() => AnswerAndHide(PopupResult.Accept);

    public void OnCloseButton() => AnswerAndHide(PopupResult.Cancel);

    protected override void Show(SellWindowData data)
    {
        cancelButton.SetActive(!data.DisableCancel);
        confirmationText.SetInTextValues(data.ItemName, data.CurrencyToReceive);
        titleText.SetInTextValues(data.CategoryName);
    }
}
