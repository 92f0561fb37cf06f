/*
 * Compares the lesson's saved state with disableCondition once at start, and on a match switches
 * off the listed components, colliders, objects and buttons. TryEnableObjects, called from
 * OnEnable or from outside, brings them back when the lesson is complete.
 */
namespace Verdane.Game.Quests;

/// <summary>Switches things off before or after a lesson, and on again when it is enabled with the lesson finished.</summary>
public sealed class TutorialPartDisabler : Component
{
    internal DisableCondition disableCondition;
    internal TutorialProgressionState tutorialState;
    internal List<Component> componentsToDisable = [];
    internal List<Collider> collidersToDisable = [];
    internal List<SceneObject> objectsToDisable = [];
    internal List<Button> buttonsToDisable = [];

    /// <summary>
    /// Set once this component has switched its parts off, so that TryEnableObjects leaves parts
    /// alone that it did not touch.
    /// </summary>
    private bool disabled;

    public enum DisableCondition
    {
        finished = 0,
        unfinished = 1,
    }

    public void TryEnableObjects()
    {
        if (disabled && TutorialProgress.IsCompleted(tutorialState))
            SetObjectsActive(true);
    }

    protected override void OnEnable() => TryEnableObjects();

    protected override void OnStart() => DisableParts();

    private void DisableParts()
    {
        // Goes on only when both sides agree: a finished lesson with finished, or an unfinished
        // one with unfinished.
        if (TutorialProgress.IsCompleted(tutorialState) != (disableCondition == DisableCondition.finished))
            return;

        disabled = true;
        SetObjectsActive(false);
    }

    private void SetObjectsActive(bool active)
    {
        foreach (var component in componentsToDisable.Concat(collidersToDisable))
            component.Enabled = active;
        foreach (var part in objectsToDisable)
            part.SetActive(active);
        foreach (var button in buttonsToDisable)
            button.Interactable = active;
    }
}
