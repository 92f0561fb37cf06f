/*
 * Stores the other collider at each new contact; Collided then stays true until other code resets
 * it, which leaves Collider as it was.
 */
namespace Verdane.Game.Pellam;

/// <summary>Remembers what it last touched.</summary>
public class PLMCollisionMonitor : Component
{
    public bool Collided { get; set; }

    public Collider? Collider { get; private set; }

    protected override void OnContactEnter(in Contact contact) => (Collided, Collider) = (true, contact.Other);
}
