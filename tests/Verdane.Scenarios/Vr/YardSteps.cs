/*
 * Plays through the practice yard by moving the player, working the hands and feeding in keys and
 * mouse input, then waiting on or asserting what the yard's things did. The steps extend
 * PlayedGame and build on one another: EnterYard ends in FreeHands, and the steps for single
 * things walk up with StandBefore or TakeHold first. A step that picks something up also puts it
 * down or throws it away, except TakeHold, which leaves the right hand full for its caller.
 */
using Verdane.Game.Pellam;

namespace Verdane.Scenarios;

/// <summary>Getting about the practice yard, and working what is in it.</summary>
internal static class YardSteps
{
    /// <summary>The place on the body where a long gun hangs.</summary>
    public const int LeftShoulder = 2;

    private const float ArmsLength = 0.6f;

    public static List<HingeJoint> Figures => Stage.FindAll<HingeJoint>().FindAll(static hinge => hinge.Object.Name == "Figure");

    /// <summary>
    /// The angle has no sign, so a figure counts as down whichever way it fell.
    /// </summary>
    public static bool IsDown(HingeJoint figure) => figure.Require<PLMRotationTracker>().UnsignedAngle > 60;

    extension(PlayedGame game)
    {
        /// <summary>Starts a game with both hands free.</summary>
        public async Task EnterYard()
        {
            await game.PlaySolo();
            await game.FreeHands();
        }

        /// <summary>Has both hands free as soon as they can be.</summary>
        public async Task FreeHands()
        {
            await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
            await game.Seconds(0.5f);
            game.Player.Inventory.UnequipItem(true, false);
        }

        /// <summary>Stands south of something, within reach of it.</summary>
        public async Task StandBefore(Vector3 thing)
        {
            await game.TeleportTo(Island.OnGround(thing + Vector3.Forward * ArmsLength), facing: thing);
            await game.Seconds(1.2f);
        }

        /// <summary>Stands before the lookout as somebody who can climb it.</summary>
        /// <returns>Its rungs, from the lowest up.</returns>
        public async Task<List<PLMClimbable>> StandAtLookout()
        {
            PlayerAbilitiesManager.Instance.SetAbility(PlayerAbilityType.Climbing, true);
            // StandAtLookout relies on this order, as it stands before the first rung. A yard
            // without rungs fails at that index.
            var rungs = Stage.FindAll<PLMClimbable>().Where(hold => hold.Object.Name == "Rung").OrderBy(hold => hold.Transform.Position.Y).ToList();
            await game.StandBefore(rungs[0].Transform.Position);
            return rungs;
        }

        /// <summary>Takes something that stays where it is, from a step away.</summary>
        public async Task TakeHold(PLMGrabbable handle, Vector3 side)
        {
            // The side is a direction of length one, so that the step away comes to 1.6.
            var place = handle.Transform.Position;
            await game.TeleportTo(Island.OnGround(place + side * 1.6f), facing: place);
            await game.Seconds(0.5f);
            await game.RightHand.Take(handle);
        }

        public async Task Twist(int notches)
        {
            // Scrolls one notch at a time with a pause after it. Twist(-3) scrolls by (0, -1)
            // three times over 0.3 seconds, and zero does nothing.
            for (var notch = 0; notch < Math.Abs(notches); notch++)
            {
                Inputs.Mouse.Scroll(Vector2.UnitY * Math.Sign(notches));
                await game.Seconds(0.1f);
            }
        }

        public async Task OpenTheDoor()
        {
            var door = Stage.Find<PLMPhysicsDoor>()!;
            await game.TakeHold(door.HandleGrabbable!, Vector3.Back);
            // Pulls before the handle is turned. The door has to stay within one degree of shut,
            // which shows that it is the twist below, and not the pull alone, that lets it open.
            await game.Hold(Key.S, 0.5f);
            Assert.Equal(0, door.Tracker.Angle, 1f);
            await game.Twist(notches: 5);
            await game.Hold(Key.S, until: () => door.Tracker.UnsignedAngle > 20, timeout: 5);
            game.Screenshot("vr-yard-door");
            await game.Frames(2);
            await game.RightHand.PutDown();
        }

        public async Task HoistTheFlag()
        {
            var crank = Stage.Find<PLMPhysicsLever>()!;
            await game.TakeHold(crank.Require<PLMGrabbable>(), crank.Transform.Forward);
            await game.Twist(notches: 12);
            // More than a full turn is asked for, so the angle has to go on counting past 360.
            // Over twelve notches that takes more than 30 degrees a notch.
            Assert.True(crank.Require<PLMRotationTracker>().UnsignedAngle > 360);
            await game.RightHand.PutDown();
        }

        public async Task ShootTheBow()
        {
            var bow = Stage.Find<PLMArrowLoader>()!;
            await game.StandBefore(bow.Transform.Position);
            await game.LeftHand.Take(bow.Require<PLMGrabbable>());
            var bullseye = Stage.FindAll<PLMDamageHandler>().First(thing => thing.Object.Name == "Carriage").Transform.Position + Vector3.Up * 1.45f;

            // Before the bench, at which a friend may stand.
            await game.TeleportTo(Island.OnGround(bullseye + Vector3.Forward * 2.6f));
            await game.LookAt(() => bullseye);
            // The button is held for 1.5 seconds and then let go to shoot. Any arrow that is stuck
            // in something ends the wait below, so none may be stuck before this step.
            Inputs.Mouse.Left.Write(true);
            await game.Seconds(1.5f);
            Inputs.Mouse.Left.Write(false);
            await game.Until(() => Stage.FindAll<PLMArrow>().Exists(static arrow => arrow.Require<PLMStabber>().IsStabbing), timeout: 3);
            await game.LeftHand.Throw(game.Position + Vector3.Forward * 3);
        }

        public async Task ClearTheDrawer()
        {
            var drawer = Stage.Find<PLMPhysicsDrawer>()!;
            await game.TeleportTo(Island.OnGround(drawer.Transform.Position + Vector3.Forward * 0.85f), facing: drawer.Transform.Position);
            await game.Seconds(0.7f);
            await game.RightHand.Take(drawer.Require<PLMGrabbable>());
            // Read once the handle is held and before the pull, so that the 0.35 measures only how
            // far the drawer slides.
            var shut = drawer.Transform.Position;
            await game.Hold(Key.S, until: () => Vector3.Distance(drawer.Transform.Position, shut) > 0.35f, timeout: 5);
            await game.RightHand.PutDown();
            // Looks only among the drawer's children, so a magazine of the same name elsewhere in
            // the yard is not picked up.
            var spare = drawer.Object.GetAllInChildren<PLMAmmo>().First(ammo => ammo.Object.Name == "Pistol magazine");
            await game.RightHand.Take(spare.Require<PLMGrabbable>());
            await game.RightHand.Throw(drawer.Transform.Position + Vector3.Back * 4);
        }

        public async Task TidyUp()
        {
            // The buttons are told apart by the name of their parent, so every one that is looked
            // at must have a parent.
            var tidy = Stage.FindAll<PLMPhysicsButton>().First(cap => cap.Object.Parent!.Name == "Tidy");
            await game.StandBefore(tidy.Transform.Position);
            await game.LookAt(tidy);
            await game.Press(Inputs.Mouse.Left);
            // Tidying is done when the bow is back in a socket and no arrow is left, which undoes
            // what ShootTheBow leaves behind.
            await game.Until(() => Stage.Find<PLMArrowLoader>()!.Require<PLMGrabbable>().IsSocketed && Stage.Find<PLMArrow>() is null, timeout: 3);
        }
    }
}
