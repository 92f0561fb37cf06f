/*
 * Checks what a player is offered for interaction, either by pointing a hand at things or by
 * standing in zones. After each move the tests let a few steps pass, so that triggers and aim
 * catch up, and then read PossibleInteractionCount or call Interact on the interacter. Where
 * several things compete, each adds its name to a list when used, and the order of names shows
 * which one was chosen.
 */
namespace Verdane.Game.Tests.Player;

public sealed class DistanceInteractionTests : EngineTest
{
    [Fact]
    public void PointingOffersTheOneThingThatIsPointedAtAndNothingBehindAWall()
    {
        UserGameSettings.Settings = new UserGameSettingsData();
        var slot = new SceneObject("Player").Add(new LocalInteracter());
        var hand = new SceneObject("Hand");
        hand.Add(new SphereCollider { Radius = 4, IsTrigger = true });
        hand.Add(new DistanceInteractController
        {
            isRightHand = true,
            playerHealth = new PlayerHealth(),
            playerInteracter = slot,
            maxDistanceAllowed = 4,
            maxHeightAllowed = 2,
            viewBlockerLayers = LayersConverter.GetLayerMask(LayerType.WorldCollision),
            solidLayers = LayerMask.All,
        });
        var eyes = hand.Child("Eyes");
        eyes.Tag = Camera.MainTag;
        eyes.Add(new Camera());
        var used = new List<string>();
        // Both things are 2 away, within the reach of 4, so only the direction of the hand decides
        // between them.
        foreach (var (name, x, z) in new[] { ("Ahead", 0, 2), ("Beside", 2, 0) })
        {
            var thing = new SceneObject(name).At(x, 0, z);
            thing.Add(new SphereCollider { IsTrigger = true });
            thing.Add(new DistanceInteractable()).OnInteract += () => used.Add(name);
        }

        foreach (var yaw in new[] { 0, 90, 0 })
        {
            hand.Turned(yaw);
            Step(4);
            slot.Interact(null!);
            Assert.Equal(1, slot.PossibleInteractionCount);
        }

        // Its middle is further from where the hand points than its neighbour is.
        var counter = new SceneObject("Counter").At(1.2f, 0, 1.5f);
        // The counter spans x from -0.3 to 2.7 with its front at z = 1.3, so it lies across the
        // line to Ahead at z = 2. It must win although its middle is 1.2 to the side.
        counter.Add(new BoxCollider { Size = new(3, 1, 0.4f) });
        counter.Add(new DistanceInteractable()).OnInteract += () => used.Add("Counter");
        Step(4);
        slot.Interact(null!);
        counter.Destroy();

        // Unlike the counter, the wall is on the layer that blocks the view and offers nothing
        // itself, so the count falls to 0.
        var wall = new SceneObject("Wall").OnLayer(LayerType.WorldCollision).At(0, 0, 1);
        wall.Add(new BoxCollider { Size = new(2, 4, 0.2f) });
        Step(4);
        Assert.Equal(0, slot.PossibleInteractionCount);
        wall.Destroy();

        hand.At(0, 0, -20);
        Step(4);
        slot.Interact(null!);
        Assert.Equal(0, slot.PossibleInteractionCount);
        Assert.Equal(["Ahead", "Beside", "Ahead", "Counter"], used);
    }

    [Fact]
    public void AnOfferEndsForABodyThatIsSwitchedOffWhileItTeleportsAndCanBeMadeAgain()
    {
        var player = new SceneObject("Player");
        var (body, slot) = (player.Add(new CharacterCapsule()), player.Add(new LocalInteracter()));
        var zone = new SceneObject("Zone");
        zone.Add(new SphereCollider { Radius = 2, IsTrigger = true });
        zone.Add(new InteractController { localTriggerEvents = zone.Add(new TriggerEvents()) }).OnInteract += () => { };
        foreach (var (x, offers) in new[] { (0, 1), (50, 0), (0, 1) })
        {
            // The body is off while it moves, so it never crosses the zone's edge. The offer must
            // still end at 50 and come back at 0.
            body.Enabled = false;
            Step(2);
            player.At(x, 0, 0);
            body.Enabled = true;
            Step(4);
            Assert.Equal(offers, slot.PossibleInteractionCount);
        }
    }

    [Fact]
    public void WhoeverLeavesOneZoneIsStillOfferedWhatTheOtherDoes()
    {
        var player = new SceneObject("Player");
        player.Add(new CharacterCapsule());
        var slot = player.Add(new LocalInteracter());
        var used = new List<string>();
        foreach (var (name, x) in new[] { ("Doctor", -1), ("Smith", 2) })
        {
            var zone = new SceneObject(name).At(x, 0, 0);
            zone.Add(new SphereCollider { Radius = 2, IsTrigger = true });
            zone.Add(new InteractController { localTriggerEvents = zone.Add(new TriggerEvents()) }).OnInteract += () => used.Add(name);
        }

        // Doctor covers x from -3 to 1 and Smith from 0 to 4. At 1 the capsule is at the rim of
        // Doctor's zone and well inside Smith's, whose offer has to be the one used. Back at -2,
        // leaving Smith must not take Doctor's offer away.
        foreach (var x in new[] { -2, 1, -2 })
        {
            player.At(x, 0, 0);
            Step(4);
            slot.Interact(null!);
        }

        Assert.Equal(["Doctor", "Smith", "Doctor"], used);
    }

    private sealed class LocalInteracter : PlayerInteracter
    {
        public LocalInteracter() => playerController = new PlayerController { playerHealth = new PlayerHealth() };

        /// <summary>
        /// With permission always given, only aim and place decide what is offered.
        /// </summary>
        public override bool IsAbleToInteract() => true;
    }
}
