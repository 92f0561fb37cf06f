using System.Collections;

namespace Verdane.Headset;

/// <summary>Holds a wrist up before the eyes, as one does to read a watch.</summary>
internal static class Watching
{
    private static readonly Vector3 Place = new(-0.02f, -0.09f, 0.34f);

    // The forearm lies across the view, with the back of the hand towards the eyes.
    private static readonly Quaternion Turn = Quaternion.FromEuler(0, 80, 90);

    public static IEnumerator Look(SimulatedHand hand, Func<bool> goesOn)
    {
        var (place, turn) = hand.IsLeft ? (Place, Turn) : (Place with { X = -Place.X }, new Quaternion(Turn.X, -Turn.Y, -Turn.Z, Turn.W));
        hand.Go(() => hand.Head.Eyes * new Pose(place, turn), within: 0.35f);
        while (goesOn())
            yield return null;
    }
}
