/*
 * Lists the odds of one loot box under the icon of its rarity, and answers with whichever result
 * the pressed button passes. Row views are created when needed and then kept, so a shorter list
 * hides the surplus instead of destroying it. Hiding switches off all the icons, because Show only
 * switches one on.
 */
namespace Verdane.Game.UI;

/// <summary>Shows the odds of a loot box before it is opened.</summary>
public sealed class LootboxDropChanceInfoController : PopupWindow<LootboxDropChanceInfoData>
{
    [Wired] internal Template itemViewTemplate;
    [Wired] internal SceneObject viewsContainer;

    /// <summary>In the order of the rarities.</summary>
    internal List<SceneObject> lootboxIcons = [];

    private readonly List<ItemWithDropChance> itemProbabielityViews = [];

    public override PopupType PopupType => PopupType.LootboxDropChances;

    public void OnButtonClick(PopupResult result) => HideAndAnswer(result);

    public override void HidePopupWindow()
    {
        lootboxIcons.ForEach(icon => icon.SetActive(false));
        base.HidePopupWindow();
    }

    protected override void Show(LootboxDropChanceInfoData data)
    {
        var odds = data.ItemsProbabilities;
        // Views are only ever added: after a list of 8, a list of 5 creates none and hides three.
        while (itemProbabielityViews.Count < odds.Count)
            itemProbabielityViews.Add(itemViewTemplate.Instantiate(viewsContainer).Require<ItemWithDropChance>());

        foreach (var (index, view) in itemProbabielityViews.Index())
        {
            if (index < odds.Count)
                view.Display(odds[index]);
            else
                view.Hide();
        }

        // The rarity's number is the index, so the list needs an icon at that position or this
        // throws.
        lootboxIcons[(int)data.LootboxType].SetActive(true);
    }
}
