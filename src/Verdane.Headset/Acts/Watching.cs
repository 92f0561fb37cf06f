using System.Collections;

namespace Verdane.Headset;

/// <summary>Holds a wrist before the chest and looks down at it, as one does to read a watch.</summary>
internal static class Watching
{
    private const float Nod = 45;

    /// <summary>Where the watch is to the eyes, and to the left hand.</summary>
    private static readonly Vector3 BeforeEyes = new(0.01f, -0.01f, 0.26f);
    private static readonly Vector3 OnHand = new(-0.072f, 0.002f, -0.074f);

    /// <summary>Where the fingers point: across the view, as far as the wrist bends.</summary>
    private static readonly Vector3 AlongArm = new(0.9f, 0.3f, 0.25f);

    // The back of the hand is towards the eyes, and the thumb below.
    private static readonly Quaternion Turn = Quaternion.Look(AlongArm, Vector3.Cross(AlongArm, Vector3.UnitZ));
    private static readonly Pose LeftHand = new(BeforeEyes - Turn * OnHand, Turn);

    public static IEnumerator Look(SimulatedHand hand, Func<bool> goesOn)
    {
        // Behind anything large the watch would not be seen.
        if (hand is { CanLetGo: true, Held: { } held } && Gear.IsLong(held))
            yield return Taking.LetGo(hand);

        var pose = hand.IsLeft ? LeftHand : LeftHand.Mirrored;
        hand.Go(() => hand.Head.Eyes * pose, within: 0.35f);
        hand.Head.Nod = Nod;
        try
        {
            while (goesOn())
                yield return null;
        }
        finally
        {
            hand.Head.Nod = null;
        }
    }
}
