namespace Verdane.Game.Items;

/// <summary>Food, drink or medicine. The second use button does not waste it on somebody who has had enough.</summary>
public sealed class MealItem : ConsumableItem
{
    [Wired] internal Item meal;

    public override ConsumableType ItemConsumableType => ConsumableType.Meal;

    public override bool IsOfUse(SceneObject consumer) => PlayerStatRestorer.IsOfUse(meal, consumer);

    public override bool IsTakenInARow(SceneObject consumer) => IsOfUse(consumer);

    public override void Apply(SceneObject consumer) => PlayerStatRestorer.Apply(meal, consumer);

    public override bool Use(SceneObject target, ItemEffectsData? effects)
    {
        // What is sipped from cannot be swallowed whole.
        if (meal.HasUseQuantity)
            return false;
        if (!base.Use(target, effects))
        {
            PlayerStatRestorer.ShowNeeds(meal, target);
            return false;
        }

        QuestsManager.Current?.UpdateStepProgress(QuestStepType.ConsumeItem, meal.Id, 1);
        return true;
    }
}
