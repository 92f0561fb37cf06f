/*
 * Sets the height and the two labels of a bar, with figures that DevGraphDisplay has worked out.
 */
namespace Verdane.Development;

/// <summary>One bar of the spending graph.</summary>
public sealed class DevGraphBar : Component
{
    [Wired] internal UiRect barRectTransform;
    [Wired] internal Label description;
    [Wired] internal Label percentageText;

    public void DisplayBar(float barHeight, float percentage, string descriptionToSet)
    {
        barRectTransform.Sizing = barRectTransform.Sizing with { Height = barHeight };
        // Takes a fraction of 1 and cuts off decimals: a third shows as 33%, so the bars' figures
        // may add up to less than 100.
        percentageText.Text = $"{(int)(percentage * 100)}%";
        description.Text = descriptionToSet;
    }
}
