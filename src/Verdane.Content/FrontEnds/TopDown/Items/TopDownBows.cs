/*
 * Adds the parts that accompany a bow's shot to its root. One TopDownBowController is made first
 * from the bow, and the string, the arrow in hand, the bending animation and the sounds all take
 * it as their common source of state.
 */
using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>What follows the archer's animation: the arrow in hand, the string, the bending limbs and their sounds.</summary>
internal static class TopDownBows
{
    public static void Add(BowParts bow)
    {
        var root = bow.Root;
        var controller = root.Add(new TopDownBowController { bowBehaviour = bow.Bow });
        root.Add(new TopDownBowString
        {
            bowController = controller,
            straight = bow.String.Require<MeshVisual>(),
            drawn = root.Add(new LineVisual { Width = 0.014f, Color = Palette.Cream }),
        });
        var arrow = root.Child("Arrow in hand");
        arrow.Add(AmmoModels.Arrow);
        // The offset comes from the model's own bounds, so an arrow of another length is still
        // placed by its end and needs no new number here.
        root.Add(new TopDownFakeArrowController
        {
            arrow = arrow,
            bowController = controller,
            arrowOffset = Vector3.Back * AmmoModels.Arrow.Bounds.Min.Z,
        });
        root.Add(new TopDownBowAnimatorController { bowController = controller, animator = bow.AddBend() });
        root.Add(new TopDownBowSoundsController
        {
            bowController = controller,
            audioSource = root.AddSpeaker(),
            shootAudio = BowSounds.Release,
            stretchSound = BowSounds.Creak,
            stretchSoundFrequency = 0.3f,
            pitchRange = (0.9f, 1.3f),
        });
    }
}
