using Verdane.Scenarios.Player;

namespace Verdane.Scenarios.Quests;

/// <summary>
/// Plays the story as somebody who can die in its fights, with no more than it has paid for. Between the fights nothing can hurt them.
/// </summary>
internal sealed class MortalWalk(PlayedGame game, Prowess skill) : CampaignWalk(game)
{
    private const float FightSeconds = 75;
    private const int Patience = 8;
    private const int RoundsToCarry = 8;
    private const int KitPrice = 50;

    private bool isFighting;
    private int kits;

    public List<QuestToll> Tolls { get; } = [];

    private QuestToll Toll => Tolls[^1];

    private Item Gun { get; set; } = GameItems.Pistol;

    protected override void Protect()
    {
        var health = Game.Player.Health;
        health.OnAditionalProcessDamageInfo += (ref hit) => hit.damage = isFighting ? hit.damage : 0;
        health.OnReceiveDamage += hit =>
        {
            Toll.Damage += hit.damage;
            Toll.Lives += (float)hit.damage / health.MaxHp;
        };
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
        if (Tolls.Count > 0)
            Toll.Gold = Game.Character.CurrencyBasic;
        if (next is null)
            return;

        Tolls.Add(new QuestToll(next, Game.Character.Level));
        GoShopping();
        await Game.Frames();
    }

    protected override async Task Fight(List<Vector3> grounds)
    {
        var started = Time.Now;
        for (var round = 0; !IsDone; round++)
        {
            var ground = grounds[round % grounds.Count];
            await Game.TeleportTo(Outskirts(ground), facing: ground);
            var held = await Game.TakeInHand(Gun, amount: 0);
            held.OnUseEvent += CountShot;
            isFighting = true;
            await new Skirmisher(Game, skill).Fight(ground, () => IsDone, FightSeconds);
            isFighting = false;
            held.OnUseEvent -= CountShot;
            Toll.Kits = (Toll.Kits.Used + kits - Game.CountOf(GameItems.MedicineKit), Toll.Kits.Found);
            kits = Game.CountOf(GameItems.MedicineKit);
            if (!Game.Player.IsAlive)
            {
                Toll.Deaths++;
                await Game.Click("DeathPanel/Respawn", timeout: 30);
                await Game.Until(() => Game.Player.IsAlive);
                await Game.Until(() => Game.TopDown.CanMove, timeout: 60);
            }
            else
            {
                await Loot();
            }

            if (round >= Patience)
                StrikeDownTargets();
        }

        Toll.Seconds += Time.Now - started;
    }

    /// <summary>The dead rise only out of sight, and an ambush when somebody comes near.</summary>
    private static Vector3 Outskirts(Vector3 ground) =>
        Island.ClearSpots(ground, radius: 24, count: 60).Where(spot => Vector3.Distance(spot, ground) > 16)
            .DefaultIfEmpty(ground).MinBy(spot => Vector3.Distance(spot, Places.Camp.Center));

    private void CountShot(ItemBehavior gun) => Toll.Rounds = (Toll.Rounds.Used + 1, Toll.Rounds.Found);

    private async Task Loot()
    {
        var before = Rounds();
        foreach (var drop in Stage.FindAll<NetworkItemPickup>().Where(drop => Vector3.Distance(drop.Transform.Position, Game.Position) < 30))
            drop.Request();
        await Game.Seconds(0.5f);
        Toll.Rounds = (Toll.Rounds.Used, Toll.Rounds.Found + Rounds() - before);
        Toll.Kits = (Toll.Kits.Used, Toll.Kits.Found + Game.CountOf(GameItems.MedicineKit) - kits);
        kits = Game.CountOf(GameItems.MedicineKit);

        int Rounds() => Gun.OwnedRounds(Gun.defaultRarity);
    }

    /// <summary>The best gun that there is gold for, a few magazines, and kits.</summary>
    private void GoShopping()
    {
        var character = Game.Character;
        var guns = GameItems.Weapons.Items.Where(weapon => weapon.WeaponData.hasAmmo && weapon.AdditionalType != WeaponTypes.Bow).ToList();
        var owned = guns.Where(gun => Game.CountOf(gun) > 0).ToList();
        var best = owned.MaxBy(Power);
        var wish = guns.Except(owned).Where(gun => gun.levelRequirementPerRarity[0] <= character.Level && gun.Value * 1.4f < character.CurrencyBasic)
            .MaxBy(Power);
        if (wish is not null && (best is null || Power(wish) > 1.2f * Power(best)) && character.TryPayCurrencyBasic(wish.Value))
        {
            Game.Give((wish, 1));
            Toll.Bought = wish.AssetName;
            best = wish;
        }

        Gun = best ?? GameItems.Pistol;
        var pack = Math.Max(5, (int)(Gun.Value * GameBalance.AmmoPriceShare / 10));
        while (Gun.OwnedRounds(Gun.defaultRarity) < RoundsToCarry * Gun.WeaponData.BulletsPerMag && character.TryPayCurrencyBasic(pack))
            Gun.GiveRounds(Gun.defaultRarity, Gun.RoundsPerPack);
        while (Game.CountOf(GameItems.MedicineKit) < skill.Kits && character.CurrencyBasic > 4 * KitPrice
            && character.TryPayCurrencyBasic(KitPrice))
            Game.Give((GameItems.MedicineKit, 1));
        kits = Game.CountOf(GameItems.MedicineKit);

        // Reloading included; pellets that spread do not all hit.
        static float Power(Item gun)
        {
            var (stats, isShotgun) = (gun.WeaponData, gun.AdditionalType == WeaponTypes.Shotgun);
            var emptying = stats.BulletsPerMag * (isShotgun ? 0.8f : 1 / stats.DamageToDpsMultiplier);
            return stats.BaseDps * emptying / (emptying + stats.ReloadTime) * (isShotgun ? 0.6f : 1);
        }
    }

    /// <summary>The walk has to go on, however hopeless the fight.</summary>
    private void StrikeDownTargets()
    {
        foreach (var enemy in ZombieManager.Instance.Enemies.Where(IsTarget).ToList())
            Game.Strike(enemy, 1);
    }
}
