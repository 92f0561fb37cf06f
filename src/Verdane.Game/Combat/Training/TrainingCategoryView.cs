/*
 * Reads the saved level on enabling only, so a level gained while it stays enabled appears after
 * the next enabling; TrainingLevels is indexed by category.
 */
namespace Verdane.Game.Combat;

/// <summary>Shows the level of one trained stat.</summary>
public sealed class TrainingCategoryView : Component
{
    internal TrainingCategory category;
    [Wired] internal Label levelText;

    protected override void OnEnable()
    {
        if (PlayerSaveController.HasPlayerCharacterLoaded)
            levelText.Text = $"{PlayerSaveController.CurrentPlayerSave.TrainingLevels[(int)category]}";
        else
            Log.Error("Player save have no instance!");
    }
}
