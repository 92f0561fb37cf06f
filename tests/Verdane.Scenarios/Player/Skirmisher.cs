namespace Verdane.Scenarios;

/// <summary>Fights as a player does: it notices late, backs off from what comes close, and takes a kit when badly hurt.</summary>
internal sealed class Skirmisher(PlayedGame game, Prowess? skill = null)
{
    private const float InSight = 10;

    private readonly Prowess skill = skill ?? Prowess.Middling;

    private bool holdsFire;

    public float LowestHealth { get; private set; } = 1;

    /// <summary>Ends when the fight is won or the player is dead.</summary>
    public async Task Fight(Vector3 ground, Func<bool> isWon, float patience)
    {
        var (health, deadline) = (game.Player.Health, Time.Now + patience);
        while (!isWon() && health.IsAlive && Time.Now < deadline)
        {
            var foe = ZombieManager.Instance.Enemies.Where(enemy => enemy is { IsAlive: true, isAggressive: true }).MinBy(game.DistanceTo);
            Act(foe, ground);
            if (health.HpRatio < skill.HealsAt)
                await game.Press(Key.E);
            await game.Seconds(skill.ReactionSeconds);
            LowestHealth = MathF.Min(LowestHealth, health.HpRatio);
        }

        Inputs.Keyboard.Release(Key.K);
        game.Pad.LeftStick.Write(default);
    }

    private void Act(EnemyStats? foe, Vector3 ground)
    {
        var held = game.Player.Inventory.DominantHandItem!;
        var (near, far) = held is FirearmBehavior gun ? (skill.TooClose, MathF.Min(InSight, 0.6f * gun.BulletsRange)) : (0, 1.7f);
        var distance = foe is null ? float.MaxValue : game.DistanceTo(foe);

        // Nobody stays on ground that is marked for a blow.
        if (foe?.Object.Find("Warning") is { IsActive: true })
            near = MathF.Max(near, foe.AttackRange + 1);

        // A weapon that is not automatic wants the trigger let go between shots.
        holdsFire = !holdsFire && !held.continuousUse;
        if (distance < far + 1 && !holdsFire)
            Inputs.Keyboard.Press(Key.K);
        else
            Inputs.Keyboard.Release(Key.K);

        if (distance < near)
            game.Head(WayOut(foe!.Transform.Position, ground));
        else if (distance > far)
            game.Head(foe?.Transform.Position ?? ground);
        else
            game.Pad.LeftStick.Write(default);
    }

    /// <summary>Away and to the side, so as to circle the ground and not run into the next pack.</summary>
    private Vector3 WayOut(Vector3 threat, Vector3 ground) =>
        Enumerable.Range(0, 8).Select(step => game.Position + Quaternion.FromYaw(step * 45) * Vector3.Forward * 4)
            .MaxBy(spot => (Island.IsClear(Island.OnGround(spot)), Vector3.Distance(spot, threat) - 0.4f * Vector3.Distance(spot, ground)));
}
