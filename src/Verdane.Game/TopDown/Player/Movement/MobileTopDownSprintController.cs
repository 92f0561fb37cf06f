namespace Verdane.Game.TopDown;

/// <summary>A touch screen has no sprint key: pushing the stick all the way sprints.</summary>
public sealed class MobileTopDownSprintController : TopDownSprintController
{
    internal float sprintActivationTreshold;

    protected override void OnSpawned() => playerController.onMoveInput += OnMoveInput;

    protected override void OnDespawned() => playerController.onMoveInput -= OnMoveInput;

    private void OnMoveInput(Vector2 direction) => SetSprintingInput(direction.Length() > sprintActivationTreshold);
}
