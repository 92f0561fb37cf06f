/*
 * Gathers the models by reflecting over the public fields of each shelf class, so one added there
 * as a public static field is listed without being registered.
 */
using System.Reflection;

namespace Verdane.Content.Models;

/// <summary>The index of everything that can be carried.</summary>
public static class ItemModels
{
    private static readonly Type[] Shelves =
    [
        typeof(WeaponModels), typeof(AmmoModels), typeof(UpgradeModels), typeof(MaterialModels), typeof(FoodModels),
        typeof(RemedyModels), typeof(ToolModels), typeof(TreasureModels), typeof(QuestItemModels),
    ];

    /// <summary>
    /// Nothing is cached: each enumeration runs the reflection again.
    /// </summary>
    public static IEnumerable<Model> All => Shelves.SelectMany(shelf => shelf.GetFields()).SelectMany(ModelsIn);

    private static Model[] ModelsIn(FieldInfo field) => field.GetValue(null) switch
    {
        Model model => [model],
        WeaponModel weapon => [weapon.Whole],
        CookedModels food => [food.Raw, food.Baked, food.Burned],
        _ => [],
    };
}
