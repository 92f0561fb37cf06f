namespace Verdane.Game.Enemies;

/// <summary>Routes lead through doorways whether or not the door is shut, so an enemy that comes to one pushes it open.</summary>
public sealed class EnemyDoorway : Component
{
    [Wired] internal TopDownDoorController door;

    protected override void OnTriggerStay(Collider other)
    {
        if (door is { IsClosed: true, IsInteractable: true, IsDuringInteraction: false } && other.Get<Enemy>() is { HasAuthority: true })
            door.OnInteract(true);
    }
}
