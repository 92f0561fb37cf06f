using System.Collections;

namespace Verdane.Headset;

/// <summary>Aims the teleport arc at what the player looks at for as long as it is wanted, and then goes there.</summary>
internal static class Teleporting
{
    private static readonly Vector3 Place = new(0.16f, -0.2f, 0.38f);

    public static IEnumerator Aim(SimulatedHand hand, Func<bool> goesOn)
    {
        var place = hand.IsLeft ? Place with { X = -Place.X } : Place;
        hand.Go(() => PointFrom(hand.Head.Eyes * place, hand.Sight.Point), within: 0.2f);
        try
        {
            hand.StickWish = -Vector2.UnitY;
            while (goesOn())
                yield return null;
        }
        finally
        {
            hand.StickWish = Vector2.Zero;
        }
    }

    private static Pose PointFrom(Vector3 place, Vector3 target) => new(place, Quaternion.Look(PlaySpace.FromWorld(target) - place));
}
