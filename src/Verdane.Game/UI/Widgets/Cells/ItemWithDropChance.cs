/*
 * Shows a drop chance in whole percent, alone or with an amount. The overloads all end in the one
 * that takes just a probability, which writes the chance and switches the tile on.
 */
namespace Verdane.Game.UI;

/// <summary>A tile that tells how likely an item is to drop.</summary>
public sealed class ItemWithDropChance : Component
{
    [Wired] internal Label probabilityText;
    [Wired] internal Label amountText;
    [Wired] internal Image icon;

    /// <summary>
    /// Leaves the amount label alone, so a reused tile keeps its earlier amount unless Hide came
    /// between.
    /// </summary>
    public void Display(float probability)
    {
        probabilityText.Text = $"{TrimProbability(probability)} %";
        Object.SetActive(true);
    }

    public void Display(float probability, MinMax<float>? amountMinMax)
    {
        amountText.Object.SetActive(amountMinMax.HasValue);
        amountText.Text = $"{amountMinMax?.Min} - {amountMinMax?.Max}";
        Display(probability);
    }

    public void Display(float probability, float amount)
    {
        amountText.Object.SetActive(true);
        amountText.Text = $"{amount} %";
        Display(probability);
    }

    public void Display(ItemProbabilityData probability)
    {
        Display(probability.Probability, probability.Amount);
        icon.Sprite = probability.ItemIcon;
    }

    public void Hide()
    {
        amountText.Object.SetActive(false);
        Object.SetActive(false);
    }

    /// <summary>
    /// 0.256 becomes 26, while 0.004 becomes 0 and so reads as "0 %".
    /// </summary>
    private static int TrimProbability(float probability) => Scalar.Round(probability * 100);
}
