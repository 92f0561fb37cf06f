namespace Verdane.Game.Quests;

/// <summary>Lets a lesson hold the player still. A state of true locks the movement.</summary>
public sealed class TutorialPlayerMovementComponent : Component
{
    internal float movementDelay;

    public void SetMovementState(bool state) => PlayerIdentity.LocalPlayerInstance?.IsMovementLock = state;

    public void SetMovementStateWithDelay(bool state) => StartRoutine(SetLater(state));

    private IEnumerator<Wait> SetLater(bool state)
    {
        yield return Wait.Seconds(movementDelay);
        SetMovementState(state);
    }
}
