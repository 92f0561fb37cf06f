namespace Verdane.Game.TopDown;

/// <summary>Takes the roof off while the local player is inside.</summary>
public sealed class TopDownRoofController : Component
{
    [Wired] internal SceneObject roof;
    [Wired] internal LocalPlayerTriggerEvents triggerEvents;

    protected override void OnCreate()
    {
        triggerEvents.onTriggerEnter += Hide;
        triggerEvents.onTriggerExit += Show;
    }

    private void Hide(Collider player) => roof.SetActive(false);

    private void Show(Collider player) => roof.SetActive(true);
}
