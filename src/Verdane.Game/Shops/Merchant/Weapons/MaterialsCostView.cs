namespace Verdane.Game.Shops;

/// <summary>An amount of a material, beside a price.</summary>
public sealed class MaterialsCostView : Component
{
    [Wired] internal Label amountText;
    [Wired] internal Image icon;

    public void Show(Sprite? materialIcon, int amount)
    {
        Object.SetActive(true);
        icon.Sprite = materialIcon;
        amountText.Text = $"{amount}";
    }
}
