/*
 * Builds the part of the top-down player that its other components refer to. Add puts the network
 * components and the capsule on the draft's root, then the animated models on a Body child, and
 * hands capsule and models to the player controller. The item setter and the item releaser go on
 * without their references; PlayerParts finds both on the same draft and fills them in, so Add has
 * to come first.
 */
using Verdane.Game.TopDown;
using Verdane.Protocol;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The top-down player's networked root, capsule and animated body: what every other area builds on.</summary>
internal static class PlayerFrame
{
    public static void Add(PlayerDraft player, TopDownSprintController sprint)
    {
        var root = player.Root.OnLayer(LayerType.Player).Tagged(GameTags.Player);
        root.Add(new NetObject { WhenAuthorityLeaves = Succession.Never, Quota = Quotas.Players });
        root.Add(new NetTransform());
        // With a height of 1.8 and its centre at 0.92, the capsule reaches from 0.02 to 1.82 above
        // the root's origin.
        var capsule = root.Add(new CharacterCapsule
        {
            Height = 1.8f,
            Radius = 0.33f,
            Center = new(0, 0.92f, 0),
            StepHeight = 0.4f,
            SlopeLimit = 50,
        });

        var body = root.Child("Body");
        var models = PlayerModels.Add(body, isMenuModel: false).Controller;
        body.Add(new MotionPlayer(PlayerGraphs.Standard));
        body.Add(new PlayerAnimatorEvents());

        var controller = root.Add(new TopDownPlayerController
        {
            characterController = capsule,
            movementTransformRoot = root.Transform,
            playerModelsController = models,
        });
        root.Add(new TopDownPlayerDeath());
        root.Add(new TopDownItemToHandsSetter());
        root.Add(new TopDownItemReleaser());
        root.Add(new TopDownAnimatorSpeedModifiersController
        {
            playerController = controller,
            sprintController = sprint,
            itemTypeBasedMovementModifiers = { [ItemType.Weapon] = -0.04f },
            animationUseTypeBasedMovementModifiers =
                { [AnimationUseType.BoltActionRifle] = -0.06f, [AnimationUseType.MetalDetector] = -0.25f },
        });
    }
}
