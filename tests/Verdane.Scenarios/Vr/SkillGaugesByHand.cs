/*
 * Takes the measurements of SkillGauges for a headset player, whose hands have to do the work.
 * Each one first removes what would blur it, such as chance, a full hand or spent stamina, then
 * acts and returns a plain number. DrawPistol and Attack supply the gun and the blows, and Rungs
 * finds the holds for both climbing gauges.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Scenarios;

internal sealed class SkillGaugesByHand(PlayedGame game) : SkillGauges(game)
{
    public override Key East => Key.W;

    public override float PlacesForGear() =>
        Game.Player.Object.GetAllInChildren<PlayerItemHolder>().Count(place => place.IsLive);

    public override async Task<float> SecondsToABite()
    {
        var bank = Places.Lake.Anchors(AnchorKind.Fishing)[0].Pose;
        await Game.TeleportTo(bank.Position, facing: bank.Position + bank.Forward);
        // Equal distances and no random offset take the luck and the length of the throw out of
        // the wait.
        var rod = (await Game.TakeInHand(GameItems.FishingRod)).Require<VRFishingRodController>();
        (rod.timeToCatchRandomOffset, rod.timeToCatchMinDistance, rod.timeToCatchMaxDistance) = (0, 10, 10);
        rod.fakeBiteChancePercentage = 1;
        await Game.LookAt(() => bank.Position + bank.Forward * 10);
        await Game.Seconds(1);
        await Game.Press(Inputs.Mouse.Left);
        // The clock starts when the hook lands, so its flight is not counted: landed at 42 and
        // hooked at 50 gives 8.
        var landedAt = 0f;
        rod.fishingHook.OnHookLand += () => landedAt = Time.Now;
        await Game.Until(() => rod.IsFishHooked);
        var waited = Time.Now - landedAt;
        Game.Player.Inventory.UnequipItem(true, false);
        return waited;
    }

    /// <summary>What hanging by one hand takes, for somebody whom the story has taught to.</summary>
    public override async Task<float> StaminaForAClimb()
    {
        PlayerAbilitiesManager.Instance.SetAbility(PlayerAbilityType.Climbing, true);
        Game.Player.Inventory.UnequipItem(true, false);
        var rungs = Rungs();
        await Game.WalkUpTo(rungs[0].Transform, 0.5f);
        await Game.RightHand.Take(rungs[1]);
        // Restored only after the hand has taken hold, so that the way there costs nothing.
        Stamina.FullyRestore();
        await Game.Seconds(3);
        // A full bar is 1, so 0.7 left after three seconds means 0.3 spent.
        var spent = 1 - Stamina.Value;
        await Game.RightHand.PutDown();
        return spent;
    }

    public override Task<float> ClimbsAWall() => Task.FromResult(Rungs()[1].CanBeGrabbed ? 1f : 0);

    public override async Task Clear()
    {
        // The gaze may still follow an enemy, so it is let go before the base class clears up.
        Game.Headset.Head.LookAt(null);
        await base.Clear();
        await Game.Seconds(0.5f);
    }

    protected override async Task<FirearmBehavior> DrawPistol()
    {
        Game.Give((GameItems.PistolAmmo, 120));
        var pistol = (FirearmBehavior)await Game.TakeInHand(GameItems.Pistol);
        var gun = pistol.Require<PLMGunBase>();
        if (!gun.IsBulletChambered)
            await Game.Hold(Key.R, until: () => gun.IsBulletChambered && !Game.Headset.Left.IsBusy, timeout: 8);
        return pistol;
    }

    protected override async Task Attack(EnemyStats enemy, bool atHead, Func<bool> until)
    {
        // The speed of no two blows is the same, and counts otherwise.
        if (Game.Player.Inventory.DominantHandItem is MeleeBehaviorVR blade)
            blade.damagePercentageAtMinimalVelocity = 1;
        var skull = enemy.Object.GetInChildren<SkullHeadshotRule>()!.skull;
        await Game.LookAt(() => skull.Transform.ToWorldPoint(skull.Center) + (atHead ? default : Vector3.Down * 0.4f));
        // Gives up quietly after twenty blows, so returning does not prove that the condition was
        // met.
        for (var attempt = 0; attempt < 20 && !until(); attempt++)
        {
            await Game.Seconds(0.5f);
            await Game.Press(Inputs.Mouse.Left);
        }
    }

    /// <summary>
    /// Lowest first, so 0 is the foot of the climb and 1 the hold above it.
    /// </summary>
    private static List<PLMGrabbable> Rungs() =>
        [.. Nearby.Nearest<ClimbingHoldsController>(Places.Quarry.Center).holds.OrderBy(rung => rung.Transform.Position.Y)];
}
