/*
 * Fills the labels, icon and effect lines for one item, or blanks them when given null. ShowItem
 * drives the whole refresh, while SetNewAmount and SetIcon let callers change a single part. The
 * effect lines are a fixed set that is shown or hidden as needed, not created.
 */
namespace Verdane.Game.Items;

/// <summary>Describes an item: name, icon, text, amount and effects.</summary>
public sealed class ItemDescriptionView : Component
{
    [Wired] internal Label itemName;
    [Wired] internal Label description;
    [Wired] internal Image icon;

    /// <summary>What surrounds the icon, and goes with it.</summary>
    internal SceneObject? frame;

    internal Label? amount;
    internal List<EffectDescription> effectTexts = [];
    internal SceneObject? effectsLabelObject;
    [Wired] internal GlobalLocalizationConverter globalLocalizationManager;

    /// <summary>Shown while nothing is selected.</summary>
    internal SceneObject? emptyItemText;

    public void ShowItem(IListItemDisplayable? item, int itemAmount = -1)
    {
        itemName.Text = item?.GetName() ?? "";
        description.Text = item?.GetDescription() ?? "";
        // An amount below 1, such as the default -1, leaves the label blank, whereas SetNewAmount
        // does write 0.
        amount?.Text = item is null || itemAmount < 1 ? "" : $"{itemAmount}";
        SetIcon(item?.GetIcon());
        SetEffectDescription((item as Item)?.ItemEffects ?? []);
        emptyItemText?.SetActive(item is null);
        // Only ever switches the object on; a null item blanks the texts but does not hide it.
        if (item is not null)
            Object.SetActive(true);
    }

    public void SetNewAmount(int newAmount) => amount?.Text = $"{Math.Max(0, newAmount)}";

    public void SetIcon(Sprite? picture)
    {
        (frame ?? icon.Object).SetActive(picture is not null);
        icon.Sprite = picture;
    }

    private void SetEffectDescription(List<ItemEffectsData> effects)
    {
        effectsLabelObject?.SetActive(effects.Count > 0);
        // Lines beyond the number of effects are hidden, so none keeps text from an earlier item.
        foreach (var (index, line) in effectTexts.Index())
            line.Object.SetActive(index < effects.Count);

        // Zip stops at the shorter list: with two lines and three effects, the third is not shown.
        // A valueToRestore of 0.25 reads "25%".
        foreach (var (line, effect) in effectTexts.Zip(effects))
            line.SetText(string.Create(LocalizationController.Numbers, $"{effect.valueToRestore * 100:0.##}%"),
                LocalizationController.Text(globalLocalizationManager.GetBuffTypeKey(effect.type)));
    }
}
