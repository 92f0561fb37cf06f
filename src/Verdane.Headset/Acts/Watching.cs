using System.Collections;

namespace Verdane.Headset;

/// <summary>Holds a wrist up before the eyes, as one does to read a watch.</summary>
internal static class Watching
{
    /// <summary>Of the left hand: the wrist is then in the middle of the view.</summary>
    private static readonly Vector3 Place = new(0.11f, -0.035f, 0.27f);

    // The forearm lies across the view, with the back of the hand towards the eyes and the thumb below.
    private static readonly Quaternion Turn = Quaternion.Look(Vector3.UnitX, -Vector3.UnitY);

    public static IEnumerator Look(SimulatedHand hand, Func<bool> goesOn)
    {
        var (place, turn) = hand.IsLeft ? (Place, Turn) : (Place with { X = -Place.X }, new Quaternion(Turn.X, -Turn.Y, -Turn.Z, Turn.W));
        hand.Go(() => hand.Head.Eyes * new Pose(place, turn), within: 0.35f);
        while (goesOn())
            yield return null;
    }
}
