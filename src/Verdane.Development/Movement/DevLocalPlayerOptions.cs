/*
 * Acts on the local player's model and on the saved choice of hand. Commands for the model do
 * nothing without a player, while the hand is a user setting and can be changed without one.
 */
namespace Verdane.Development;

/// <summary>Shows and hides the local player's body, and changes its better hand.</summary>
public sealed class DevLocalPlayerOptions : Component
{
    private static PlayerModelsController? Models => PlayerIdentity.LocalPlayerInstance?.PlayerModelsController;

    public void ShowIkModel()
    {
        if (Models is not { } models)
            return;

        // Flips the whole model object first, then has the model chosen in the save enabled.
        Flip(models);
        models.EnableModelFromSave();
    }

    public void ChangePlayerHandToModel()
    {
        if (Models is { } models)
            Flip(models);
    }

    public void ChangePlayerDominantHand()
    {
        var settings = UserGameSettings.Settings;
        settings.isRightHandDominant = !settings.isRightHandDominant;
        // Saves at once, so the choice is kept.
        UserGameSettings.Save();
        DevReport.Say($"The {(settings.isRightHandDominant ? "right" : "left")} hand is the better one.");
    }

    private static void Flip(PlayerModelsController models)
    {
        models.Object.SetActive(!models.Object.IsActive);
        DevReport.Say(models.Object.IsActive ? "The body is shown." : "The body is hidden.");
    }
}
