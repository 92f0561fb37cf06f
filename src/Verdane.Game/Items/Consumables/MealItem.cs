namespace Verdane.Game.Items;

/// <summary>
/// Food or drink taken from the second use button: it does what eating the item from the hand does, but is not wasted on somebody who has
/// had enough.
/// </summary>
public sealed class MealItem : ConsumableItem
{
    [Wired] internal Item meal;

    public override ConsumableType ItemConsumableType => ConsumableType.Meal;

    public override bool Use(SceneObject target, ItemEffectsData? effects)
    {
        // What is sipped from, or has to be cooked first, cannot be swallowed whole.
        if (meal.HasUseQuantity || meal.ItemEffects.Count == 0)
            return false;
        if (!PlayerStatRestorer.IsOfUse(meal, target))
        {
            PlayerStatRestorer.ShowNeeds(meal, target);
            return false;
        }

        PlayerStatRestorer.Apply(meal, target);
        QuestsManager.Current?.UpdateStepProgress(QuestStepType.ConsumeItem, meal.Id, 1);
        return true;
    }
}
