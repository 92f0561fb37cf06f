/*
 * Walks through the story quests with real fights and keeps one QuestToll for each quest.
 * BeginQuest closes the toll before, opens the next and shops; Fight then repeats rounds of
 * Skirmish, followed by Loot or Respawn, until IsWon. The flag isFighting, which Fight and
 * StayByFire raise, decides in the handlers of Protect whether a hit hurts. Friends keep in step
 * through topics that carry the step's name and the peer.
 */
using static Verdane.Scenarios.StorySteps;

namespace Verdane.Scenarios;

/// <summary>
/// Plays the story as somebody who can die in its fights, with no more than it has paid for. Between the fights nothing can hurt them.
/// Friends go into each fight together, and stay until all have had enough of it.
/// </summary>
internal sealed class MortalWalk(PlayedGame game, Prowess skill) : CampaignWalk(game)
{
    private const float FightSeconds = 75;
    private const float Breather = 5;
    private const float LootReach = 30;
    private const float Earshot = 15;
    /// <summary>
    /// Rounds count from zero, so a step can be given up after the seventh at the earliest.
    /// </summary>
    private const int Patience = 6;

    private static readonly Item[] Remedies =
        [GameItems.MedicineKit, GameItems.LargeHealthPotion, GameItems.HealthPotion, GameItems.Bandage];

    private static readonly Item[] Ammunition = [GameItems.PistolAmmo, GameItems.ShotgunAmmo, GameItems.RifleAmmo, GameItems.SniperAmmo];

    private readonly Shopper shopper = new(game, skill);

    private bool isFighting;
    /// <summary>
    /// How many remedies were in the backpack when the round began, from which Fight works out how
    /// many were used.
    /// </summary>
    private int remedies;

    public List<QuestToll> Tolls { get; } = [];

    /// <summary>
    /// The toll of the current quest. BeginQuest has to add one before the first hit or shot is
    /// counted.
    /// </summary>
    private QuestToll Toll => Tolls[^1];

    private IEnumerable<int> Friends => Enumerable.Range(0, Game.PlayerCount).Where(peer => peer != Game.Peer);

    /// <summary>Gives and spends what these quests pay, and about as much as their fights do.</summary>
    public void EarnAsIfPlayed(IEnumerable<QuestScript> earlier)
    {
        Game.Backpack.AddItem(GameItems.Pistol, out _, 1, RewardModifiers.IgnoreLimit);
        foreach (var script in earlier)
        {
            Game.Character.Level = Math.Max(Game.Character.Level, script.Level);
            // Shopping comes before this quest's pay, so what the last of these quests pays is
            // still there for the first BeginQuest.
            shopper.Shop();
            // Experience is left out because the level is set from the script above.
            foreach (var reward in script.Quest.RewardGivers.Where(reward => reward.obj is not ExpRewardGiver))
                reward.obj.GiveCustomReward(reward.amount);

            // Only steps that are fought count as kills: an ambush of 8 and a hunting ground of 12
            // pay gold for 20.
            var kills = script.Stagings.Where(entry => entry.Staging is Ambush or HuntingGround).Sum(entry => entry.Step.ProgressToComplete);
            Game.Character.GiveCurrency(QuestRewards.Gold(script.Level, kills).amount, CurrencyType.Basic);
        }
    }

    protected override void Protect()
    {
        var health = Game.Player.Health;
        // Hits outside a fight still arrive, but with no damage.
        health.OnAditionalProcessDamageInfo += (ref hit) => hit.damage = isFighting ? hit.damage : 0;
        health.OnReceiveDamage += hit =>
        {
            Toll.Damage += hit.damage;
            // The cast keeps the fraction: 30 damage to somebody with 120 health is a share of
            // 0.25.
            Toll.Suffer((float)hit.damage / health.MaxHp);
        };
        // Needs are eased during fights too, while health is only refilled between them. The dead
        // are passed over, as Respawn has to bring them back.
        health.CallEvery(0.2f, () =>
        {
            foreach (var need in Game.Player.PlayerNeedsController.PlayerNeeds)
                need.Change(need.StatType == PlayerStatType.Poisoning ? -1 : 1);
            if (!isFighting && health.IsAlive)
                health.Hp = health.MaxHp;
        });
    }

    protected override async Task BeginQuest(StoryQuest? next)
    {
        // The gold of the quest before is noted only now, when its rewards are in and nothing has
        // been spent on the next.
        if (Tolls.Count > 0)
            Toll.Gold = Game.Character.CurrencyBasic;
        Game.Tell(MortalCampaign.TollsTopic(Game.Peer), string.Join('\n', Tolls));
        if (next is null)
            return;

        Tolls.Add(new QuestToll(next, Game.Character.Level));
        // Spent is the difference that shopping makes: 500 before and 320 after are 180.
        var gold = Game.Character.CurrencyBasic;
        shopper.Shop();
        (Toll.Spent, Toll.Gun) = (gold - Game.Character.CurrencyBasic, shopper.Describe());
        await Game.Frames();
    }

    protected override async Task Fight(List<Vector3> grounds)
    {
        // Nobody starts before every friend has reached this step. Somebody alone has no friends
        // to wait for.
        Game.Tell(Topic("ready", Game.Peer));
        foreach (var friend in Friends)
            await Game.Hear(Topic("ready", friend));

        var started = Time.Now;
        for (var round = 0; !IsWon(); round++)
        {
            // Rounds go through the grounds in turn: with three of them, round 4 is fought at
            // index 1.
            var ground = grounds[round % grounds.Count];
            await Game.TeleportTo(Outskirts(ground), facing: ground);
            shopper.BuyRounds();
            remedies = Remedies.Sum(Game.CountOf);
            isFighting = true;
            // A round ends with victory, death or the end of its time, and a skirmish that has
            // begun is finished first.
            for (var end = Time.Now + FightSeconds; !IsWon() && Game.Player.IsAlive && Time.Now < end;)
                await Skirmish(ground);
            isFighting = false;
            // Counted before Loot, which keeps its own count of what is found: 5 at the start and
            // 3 now add 2 to those used.
            Toll.Remedies = (Toll.Remedies.Used + remedies - Remedies.Sum(Game.CountOf), Toll.Remedies.Found);
            if (Game.Player.IsAlive)
                await Loot();
            else
                await Respawn();

            // The walk has to go on, however hopeless the fight.
            if (round >= Patience && !IsDone)
            {
                // This only completes the step. The loop still goes on until IsWon agrees, which
                // also asks for the friends and for quiet nearby.
                Toll.IsGivenUp = true;
                Story.UpdateStepProgress(Story.GetFirstActiveStep(), 100);
            }
        }

        // Includes looting and respawning, but not the wait for friends.
        Toll.Seconds += Time.Now - started;
    }

    /// <summary>It goes out if they die.</summary>
    protected override async Task StayByFire(EnemyNestController nest)
    {
        // There is one attempt without a time limit. It ends when the step is done or the player
        // dies, and a death leads to a respawn, not to another round.
        isFighting = true;
        while (!IsDone && Game.Player.IsAlive)
            await Skirmish(nest.Transform.Position);
        isFighting = false;
        if (!Game.Player.IsAlive)
            await Respawn();
    }

    private string Topic(string what, int peer) => $"{what}-{Step.AssetName}-{peer}";

    /// <summary>Those who are left of the last wave want to be dealt with too.</summary>
    private bool IsWon()
    {
        // Asking has a side effect: the first time that the step is done here, the friends are
        // told, since their own IsWon waits for it.
        if (IsDone && !Game.HasHeard(Topic("won", Game.Peer)))
            Game.Tell(Topic("won", Game.Peer));
        return IsDone && Friends.All(friend => Game.HasHeard(Topic("won", friend)))
            && !ZombieManager.Instance.Enemies.Any(enemy => enemy is { IsAlive: true, isAggressive: true } && Game.DistanceTo(enemy) < Earshot);
    }

    /// <summary>The dead rise only out of sight, and an ambush when somebody comes near.</summary>
    private static Vector3 Outskirts(Vector3 ground) =>
        Island.ClearSpots(ground, radius: 24, count: 60).Where(spot => Vector3.Distance(spot, ground) > 16)
            .DefaultIfEmpty(ground).MinBy(spot => Vector3.Distance(spot, Places.Camp.Center));

    /// <summary>
    /// A method and not a lambda, so that Skirmish can take the same handler off again.
    /// </summary>
    private void CountShot(ItemBehavior gun) => Toll.Rounds = (Toll.Rounds.Used + 1, Toll.Rounds.Found);

    private async Task Skirmish(Vector3 ground)
    {
        // What has been found may open a lesson, which has to be put away.
        await Game.HearOut();
        // The remedies are listed in order of preference, so a bandage is only chosen when nothing
        // else is left.
        if (Remedies.FirstOrDefault(remedy => Game.CountOf(remedy) > 0) is { } remedy)
            ConsumableItemController.Instance.SetNewConsumableItem(remedy.Id);

        // Plate stops bullets, so it calls for something else.
        var plated = ZombieManager.Instance.Enemies.Where(enemy => enemy.IsAlive && enemy.Get<ArmoredZombieAnimatorSwitcher>() is not null)
            .FirstOrDefault(enemy => Game.DistanceTo(enemy) is > 4 and < 11);
        if (plated is not null && Game.CountOf(GameItems.Grenade) > 0)
        {
            await Game.TakeInHand(GameItems.Grenade, amount: 0);
            Game.Player.RotateTo(Quaternion.FromYaw((plated.Transform.Position - Game.Position).Yaw));
            await Game.Hold(Key.K, seconds: 0.6f);
        }

        var (gun, record) = shopper.Best;
        Game.SwitchTo(record);
        await Game.Seconds(0.5f);
        var held = Game.Player.Inventory.GetEquippedItem(gun.Id)!;
        // The player may have died during the waits above. Leaving here, before the handler is
        // added, keeps it from staying on the gun.
        if (!Game.Player.IsAlive)
            return;

        held.OnUseEvent += CountShot;
        await new Skirmisher(Game, skill).Fight(ground, IsWon, Breather);
        held.OnUseEvent -= CountShot;
    }

    private async Task Respawn()
    {
        Toll.Deaths++;
        await Game.HearOut();
        await Game.Click("DeathPanel/Respawn", timeout: 30);
        await Game.Until(() => Game.Player.IsAlive);
        // Being alive again is not enough, as the next round needs a player who can move.
        await Game.Until(() => Game.TopDown.CanMove, timeout: 60);
    }

    private async Task Loot()
    {
        // Counted before anything is collected, so that the difference is what was found: 20
        // rounds before and 32 after add 12.
        var (rounds, kits) = (Ammunition.Sum(Game.CountOf), Remedies.Sum(Game.CountOf));
        foreach (var drop in Stage.FindAll<CollectableBehavior>().Where(drop => !drop.IsEquipped && Game.DistanceTo(drop) < LootReach))
        {
            if (Ammunition.Contains(drop.ItemData) || Remedies.Contains(drop.ItemData))
                drop.Collect();
        }

        // Gives the collected items time to arrive before they are counted again.
        await Game.Seconds(0.5f);
        Toll.Rounds = (Toll.Rounds.Used, Toll.Rounds.Found + Ammunition.Sum(Game.CountOf) - rounds);
        Toll.Remedies = (Toll.Remedies.Used, Toll.Remedies.Found + Remedies.Sum(Game.CountOf) - kits);
    }
}
