namespace Verdane.Headset;

/// <summary>Keeps what a hand carries as upright as it was taken, or as nearly so as the wrist allows.</summary>
internal sealed class CarryHold(SimulatedHand hand)
{
    /// <summary>How far a wrist bends, in degrees, before it hurts to carry anything that way.</summary>
    private const float FurthestBend = 55;

    // Fingers down and thumb ahead.
    private static readonly Quaternion ByHandle = Quaternion.Look(Vector3.Down, Vector3.Forward);

    /// <summary>Where the forearm points while the hand is before the chest.</summary>
    private static readonly Vector3 Forearm = new(0, 0.6f, 0.8f);

    // As seen from the trunk.
    private Quaternion turn = Quaternion.Identity;

    /// <summary>In the space of the devices.</summary>
    public Quaternion Turn => hand.Head.Trunk.Rotation * turn;

    /// <summary>
    /// Carries on from how the hand has just taken something. A note is held up to be read, a torch to be lit, and a case hangs from its
    /// handle, however they lay.
    /// </summary>
    public void Take() => turn = Gear.IsNote(hand.Held) || Gear.IsTorch(hand.Held) ? Quaternion.Identity
        : hand.Held is { } held && Gear.Hangs(held, hand.PlaceOnHeld) ? ByHandle
        : Unbent(hand.Head.Trunk.Rotation.Inverted * hand.Pose.Rotation);

    /// <summary>What the game puts into an empty hand is upright in it, or hangs from its handle.</summary>
    public void Receive()
    {
        if (hand.Held is not { } held)
            turn = Quaternion.Identity;
        else if (Gear.Hangs(held, hand.PlaceOnHeld))
            turn = ByHandle;
    }

    private static Quaternion Unbent(Quaternion taken)
    {
        var fingers = taken * Vector3.Forward;
        var excess = Vector3.Angle(fingers, Forearm) - FurthestBend;
        return excess <= 0 ? taken
            : Quaternion.Approach(Quaternion.Identity, Quaternion.Between(fingers, Forearm), excess) * taken;
    }
}
