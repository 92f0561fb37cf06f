/*
 * Plays the body-dependent gauges with keys, for the build seen from above. Fishing is timed with
 * the rod's randomness removed, and both climbing gauges go through Climb, which differs only in
 * the stamina that the player starts with. The base class calls DrawPistol and Attack from its own
 * fights.
 */
using Verdane.Game.TopDown;

namespace Verdane.Scenarios;

internal sealed class SkillGaugesFromAbove(PlayedGame game) : SkillGauges(game)
{
    public override Key East => Key.D;

    public override float PlacesForGear() => PlayerSaveController.EquipmentSlotCount();

    public override async Task<float> SecondsToABite()
    {
        var bank = Places.Lake.Anchors(AnchorKind.Fishing)[0].Pose;
        await Game.TeleportTo(bank.Position, facing: bank.Position + bank.Forward);
        // With no random offset and equal distances the wait is fixed, so only the skill can
        // change it.
        var rod = (await Game.TakeInHand(GameItems.FishingRod)).Require<TopDownFishingRodController>();
        (rod.timeToCatchRandomOffset, rod.timeToCatchMinDistance, rod.timeToCatchMaxDistance) = (0, 10, 10);
        await Game.Press(Key.K);
        await Game.Until(() => rod.fishingRodCast.IsFishing);
        // The clock starts once the line is out, not at the key press.
        var castAt = Time.Now;
        await Game.Until(() => rod.CanPullOutFish);
        var waited = Time.Now - castAt;
        await Game.WalkTo(Game.Position - bank.Forward * 5);
        return waited;
    }

    public override Task<float> StaminaForAClimb() => Climb(from: 1);

    public override async Task<float> ClimbsAWall()
    {
        // Starts with no stamina, so that the wall is too much without the skill.
        await Climb(from: 0);
        return Vector3.Distance(Game.Position, Stage.Find<ClimbingRoute>()!.top.Position) < 1 ? 1 : 0;
    }

    protected override Task<FirearmBehavior> DrawPistol() => Game.DrawPistol();

    /// <summary>The aim assist sees to what is hit.</summary>
    protected override Task Attack(EnemyStats enemy, bool atHead, Func<bool> until) => Game.Hold(Key.K, until);

    private async Task<float> Climb(float from)
    {
        var wall = Stage.Find<ClimbingRoute>()!;
        await Game.TeleportBeside(wall.holds.Transform.Position);
        // Change takes a difference: from 0.3 to 1 it adds 0.7.
        Stamina.Change(from - Stamina.Value);
        await Game.Interact(wall.holds);
        return from - Stamina.Value;
    }
}
