/*
 * Builds a striped ring with a body, a grab point and a glow, and ties it to the left hand's
 * grabber so that it is held from the start. It is bound to the movement stage of the tutorial and
 * to one game mode. Add needs the player's HandsController to exist already.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What a new player was washed ashore with, and wakes up still holding on to.</summary>
internal static class Lifebelt
{
    private const float Radius = 0.19f;
    private const float Thickness = 0.04f;

    private static readonly Model Belt = new("Lifebelt", m =>
    {
        m.Torus(Radius, Thickness, Palette.White, 24, 8);
        // One stripe runs through the rim points at 0, 15, 30 and 45 degrees and is repeated four
        // times around, so red covers half the ring. Its radius of 0.047 lifts it 0.007 above the
        // white.
        m.Tube([.. Enumerable.Range(0, 4).Select(point => (OnRim(point * 15), Thickness + 0.007f))], Palette.Red, 8).Around(4);
        m.Torus(Radius + Thickness, 0.006f, Palette.Rope, 24, 4);
        m.All.Turn(x: 90);
    });

    public static void Add(PlayerDraft player)
    {
        var belt = player.Local.Child(Belt.Name).At(0, 1, 0).OnLayer(LayerType.Item);
        belt.Add(new TutorialPartDestroyer { tutorialState = TutorialProgressionState.Movement });
        belt.Add(new GameModeObjectDisabler { rpgOnlyObjects = [belt] });
        belt.Add(Belt);
        belt.AddBox(Belt);
        // The ring was modelled flat and then turned upright, so this point lies at the top of its
        // rim.
        belt.AddGrabPoints(Belt, holds: Holds.Suitcase(Vector3.Up * Radius));
        belt.Add(new Body
        {
            Mass = 1.5f, AngularDrag = 0.5f, FollowsParent = false, IsInterpolated = true, PassesThrough = CollisionLayers.Creatures,
        });

        // It stays in the hand until the player has squeezed it for the first time.
        var thing = belt.Add(new PLMGrabbable { OverrideGrabTrigger = true, GrabTrigger = PLMGrabTrigger.Toggle });
        thing.HandGrabbed.Wire(() => thing.OverrideGrabTrigger = false);
        HandSigns.AddGlow(thing);
        belt.Add(new PLMHandGrabOnStart { Grabber = player.Find<HandsController>().LeftHandGrabber, Grabbable = thing });
    }

    private static Vector3 OnRim(float angle) => Quaternion.FromYaw(angle) * (Vector3.Forward * Radius);
}
