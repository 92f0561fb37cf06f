/*
 * Forwards the contact callbacks this component receives to public events of the same kind, so
 * that other objects can react to enter, stay and exit without subclassing; a contact with no
 * subscriber is dropped.
 */
namespace Verdane.Game.Foundation;

/// <summary>Turns a body's contacts into events.</summary>
public sealed class CollisionEvents : Component
{
    public event Action<Contact>? OnCollisionEnterEvent;

    public event Action<Contact>? OnCollisionStayEvent;

    public event Action<Contact>? OnCollisionExitEvent;

    protected override void OnContactEnter(in Contact contact) => OnCollisionEnterEvent?.Invoke(contact);

    protected override void OnContactStay(in Contact contact) => OnCollisionStayEvent?.Invoke(contact);

    protected override void OnContactExit(in Contact contact) => OnCollisionExitEvent?.Invoke(contact);
}
