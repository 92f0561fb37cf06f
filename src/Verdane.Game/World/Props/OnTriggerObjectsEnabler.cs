namespace Verdane.Game.World;

/// <summary>Shows some objects a moment after the local player comes near, and hides them a moment after they leave.</summary>
public sealed class OnTriggerObjectsEnabler : Component
{
    [Wired] internal LocalPlayerTriggerEvents enterTriggerEvents;
    [Wired] internal LocalPlayerTriggerEvents exitTriggerEvents;
    internal int timeBeforeActivateObject = 1;
    internal List<SceneObject> objectsList = [];

    protected override void OnStart() => Schedule(isActive: false);

    protected override void OnCreate()
    {
        enterTriggerEvents.onTriggerEnter += Show;
        exitTriggerEvents.onTriggerExit += Hide;
    }

    private void Show(Collider player) => Schedule(isActive: true);

    private void Hide(Collider player) => Schedule(isActive: false);

    private void Schedule(bool isActive)
    {
        CancelCalls();
        CallAfter(timeBeforeActivateObject, () => objectsList.ForEach(switched => switched.SetActive(isActive)));
    }
}
