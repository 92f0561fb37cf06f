/*
 * Writes down the trigger and contact messages its object receives, so that tests can compare
 * their order in Heard and count the repeated ones in Stays.
 */
namespace Verdane.Engine.Tests.Physics;

internal sealed class TouchRecorder : Component
{
    public List<string> Heard { get; } = [];

    public int Stays { get; private set; }

    public Contact FirstContact { get; private set; }

    public Action<Collider>? Entered { get; set; }

    protected override void OnTriggerEnter(Collider other)
    {
        Heard.Add("enter");
        Entered?.Invoke(other);
    }

    protected override void OnTriggerStay(Collider other) => Stays++;

    protected override void OnTriggerExit(Collider other) => Heard.Add("exit");

    protected override void OnContactEnter(in Contact contact)
    {
        // Kept only while Heard is empty, so an earlier trigger message also prevents it, and
        // clearing Heard allows a new one.
        if (Heard.Count == 0)
            FirstContact = contact;
        Heard.Add("touch");
    }

    protected override void OnContactStay(in Contact contact) => Stays++;

    protected override void OnContactExit(in Contact contact) => Heard.Add("part");
}
