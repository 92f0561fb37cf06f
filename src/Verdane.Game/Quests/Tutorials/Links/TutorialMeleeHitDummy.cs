/*
 * Picks between two lessons one frame after InitWithDelay, by whether the local player holds the
 * melee weapon. With it in hand, the hitting lesson begins if the dummy is near enough; without
 * it, equipping is taught again.
 */
namespace Verdane.Game.Quests;

/// <summary>At the dummy, starts the lesson in hitting it, or goes back to equipping if the weapon has been put away.</summary>
public sealed class TutorialMeleeHitDummy : Component
{
    [Wired] internal Item meleeWeapon;
    [Wired] internal TutorialController hitDummyTutorialController;
    [Wired] internal TutorialController equipMeleeTutorialController;
    internal float distanceToRunTutorial;
    [Wired] internal Transform tutorialTarget;
    internal TutorialProgressionState requiredState;

    public void InitWithDelay() => StartRoutine(ChooseLesson());

    private IEnumerator<Wait> ChooseLesson()
    {
        yield return Wait.Frame;
        if (PlayerIdentity.LocalPlayerInstance is not { } player)
            yield break;

        if (TutorialProgress.IsHolding(meleeWeapon))
        {
            // The limit itself counts as near. Farther away nothing starts, and InitWithDelay has
            // to be called again.
            if (Vector3.Distance(player.MovementTransformRoot.Position, tutorialTarget.Position) <= distanceToRunTutorial)
                hitDummyTutorialController.Init();
        }
        else if (TutorialProgress.IsCompleted(requiredState))
        {
            // Clears just these flags: 0b0110 without 0b0100 leaves 0b0010. It comes before Init,
            // which turns away a lesson whose own flags are complete.
            PlayerSaveController.CurrentPlayerSave.TutorialProgress &= ~requiredState;
            equipMeleeTutorialController.Init();
        }
    }
}
