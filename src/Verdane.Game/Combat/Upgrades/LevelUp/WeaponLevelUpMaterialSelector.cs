/*
 * Walks a list that must be sorted by falling price, passing over the leading items that cost more
 * than the target.
 */
namespace Verdane.Game.Combat;

/// <summary>Picks materials that are worth an amount of weapon experience.</summary>
public static class WeaponLevelUpMaterialSelector
{
    public static List<Item> ChooseMaterialsForLevelUp(List<Item> items, int exp)
    {
        var chosen = new List<Item>();
        var sum = 0;
        foreach (var item in items.SkipWhile(item => item.Price.value > exp))
        {
            if (sum >= exp)
                break;

            chosen.Add(item);
            sum += item.Price.value;
        }

        // For prices 50, 20, 10 and exp 40, the walk reaches only 30, so the 50 goes alone.
        return sum < exp && items.FindLast(item => item.Price.value >= exp) is { } single ? [single] : chosen;
    }
}
