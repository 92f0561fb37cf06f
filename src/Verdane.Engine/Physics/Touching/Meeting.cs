namespace Verdane.Engine.Physics;

/// <summary>What is known of the contact between two colliders, gathered over one physics step.</summary>
internal struct Meeting(Collider first, Collider second, int departures)
{
    private bool hasEntered;
    private bool hasPoints;
    private float strongest;
    private Vector3 approach;

    public readonly int Departures => departures;

    public Contact Contact = new() { Own = first, Other = second };

    /// <summary>Whether the solver held the pair during this step, awake or asleep.</summary>
    public bool IsHeld { get; private set; }

    public void Hold(Vector3 relativeVelocity)
    {
        if (!IsHeld)
            approach = relativeVelocity;
        IsHeld = true;
    }

    public void BeginStep()
    {
        IsHeld = hasPoints = false;
        Contact.Impulse = Vector3.Zero;
    }

    public void Add(Vector3 point, Vector3 normal, float impulse)
    {
        if (!hasPoints)
        {
            Contact = new Contact { Own = first, Other = second, Point = point, RelativeVelocity = approach };
            (hasPoints, strongest) = (true, -1);
        }

        if (impulse > strongest)
            (Contact.Normal, strongest) = (normal, impulse);
        Contact.Impulse += normal * impulse;
    }

    /// <summary>The hook that the step has earned, if any.</summary>
    public Hooks Advance()
    {
        if (hasEntered)
            return !IsHeld ? Hooks.ContactExit : hasPoints ? Hooks.ContactStay : Hooks.None;

        hasEntered = hasPoints && strongest > 0;
        return hasEntered ? Hooks.ContactEnter : Hooks.None;
    }
}
