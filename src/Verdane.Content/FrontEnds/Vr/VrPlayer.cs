/*
 * Puts together the player's networked object: the root takes the network parts, the capsule and
 * the controller, and a child carries the model with its animation. StandIn goes on the root to
 * answer the interfaces for hands, releasing, death and sprinting.
 */
using Verdane.Protocol;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The VR player's networked root, capsule and body.</summary>
internal static class VrPlayer
{
    public static void Add(PlayerDraft player)
    {
        var root = player.Root.OnLayer(LayerType.Player).Tagged(GameTags.Player);
        root.Add(new NetObject { WhenAuthorityLeaves = Succession.Never });
        root.Add(new NetTransform());
        // Half of the 1.8 height lies below the centre at 0.92, which leaves the capsule's foot
        // 0.02 above the root.
        root.Add(new CharacterCapsule
        {
            Height = 1.8f,
            Radius = 0.33f,
            Center = new(0, 0.92f, 0),
            StepHeight = 0.4f,
            SlopeLimit = 50,
        });

        var body = root.Child("Body");
        PlayerModels.Add(body, isMenuModel: false);
        body.Add(new MotionPlayer());
        body.Add(new PlayerAnimatorEvents());
        root.Add(new PlayerController());
        root.Add(new StandIn());
    }

    /// <summary>Does nothing in place of what has no part of its own yet: hands, legs and death.</summary>
    private sealed class StandIn : Component, IItemToHandsSetter, IItemReleaser, IDeathController, ISprintable
    {
        public bool Sprinting => false;

        public ItemBehavior? GetItemInHand(bool isDominantHand) => null;

        public void SetToHands(bool inDominanthand, ItemBehavior itemBehavior) { }

        public void ReleaseItem(bool isDominantHand) { }

        public void Die(DamageInfo damage) { }

        /// <summary>
        /// The one member that acts: it passes the respawn on to the game, where the others ignore
        /// the call or answer with nothing.
        /// </summary>
        public void Respawn() => GameManager.Instance.LocalPlayerRespawn(false);
    }
}
