using Verdane.Scenarios.Player;
using static Verdane.Scenarios.Quests.StorySteps;

namespace Verdane.Scenarios.Quests;

/// <summary>
/// Plays the story as somebody who can die in its fights, with no more than it has paid for. Between the fights nothing can hurt them.
/// </summary>
internal sealed class MortalWalk(PlayedGame game, Prowess skill) : CampaignWalk(game)
{
    private const float FightSeconds = 75;
    private const float Breather = 5;
    private const float LootReach = 30;
    private const int Patience = 6;
    private const int GrenadePrice = 60;
    private const int MagazinesToCarry = 12;
    private const int KitPrice = 50;

    private static readonly Item[] Remedies =
        [GameItems.MedicineKit, GameItems.LargeHealthPotion, GameItems.HealthPotion, GameItems.Bandage];

    private static readonly Item[] Ammunition = [GameItems.PistolAmmo, GameItems.ShotgunAmmo, GameItems.RifleAmmo, GameItems.SniperAmmo];

    private static readonly List<Item> Guns =
        GameItems.Weapons.Items.Where(weapon => weapon.WeaponData.hasAmmo && weapon.AdditionalType is WeaponTypes.Pistol or WeaponTypes.Shotgun or WeaponTypes.Rifle).ToList();

    private bool isFighting;
    private int remedies;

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
        Game.Tell(MortalCampaign.TollsTopic, string.Join('\n', Tolls));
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
            Gun = BestGun() ?? GameItems.Pistol;
            BuyRounds();
            remedies = Remedies.Sum(Game.CountOf);
            isFighting = true;
            for (var end = Time.Now + FightSeconds; !IsDone && Game.Player.IsAlive && Time.Now < end;)
                await Skirmish(ground);
            isFighting = false;
            Toll.Remedies = (Toll.Remedies.Used + remedies - Remedies.Sum(Game.CountOf), Toll.Remedies.Found);
            if (Game.Player.IsAlive)
                await Loot();
            else
                await Respawn();

            // The walk has to go on, however hopeless the fight.
            if (round >= Patience && !IsDone)
            {
                Toll.IsGivenUp = true;
                Story.UpdateStepProgress(Story.GetFirstActiveStep(), 100);
            }
        }

        Toll.Seconds += Time.Now - started;
    }

    /// <summary>The dead rise only out of sight, and an ambush when somebody comes near.</summary>
    private static Vector3 Outskirts(Vector3 ground) =>
        Island.ClearSpots(ground, radius: 24, count: 60).Where(spot => Vector3.Distance(spot, ground) > 16)
            .DefaultIfEmpty(ground).MinBy(spot => Vector3.Distance(spot, Places.Camp.Center));

    private void CountShot(ItemBehavior gun) => Toll.Rounds = (Toll.Rounds.Used + 1, Toll.Rounds.Found);

    private async Task Skirmish(Vector3 ground)
    {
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

        var held = await Game.TakeInHand(Gun, amount: 0);
        if (!Game.Player.IsAlive)
            return;

        held.OnUseEvent += CountShot;
        await new Skirmisher(Game, skill).Fight(ground, () => IsDone, Breather);
        held.OnUseEvent -= CountShot;
    }

    private async Task Respawn()
    {
        Toll.Deaths++;
        await Game.Click("DeathPanel/Respawn", timeout: 30);
        await Game.Until(() => Game.Player.IsAlive);
        await Game.Until(() => Game.TopDown.CanMove, timeout: 60);
    }

    private async Task Loot()
    {
        var (rounds, kits) = (Ammunition.Sum(Game.CountOf), Remedies.Sum(Game.CountOf));
        foreach (var drop in Stage.FindAll<CollectableBehavior>().Where(drop => !drop.IsEquipped && Game.DistanceTo(drop) < LootReach))
        {
            if (Ammunition.Contains(drop.ItemData) || Remedies.Contains(drop.ItemData))
                drop.Collect();
        }

        await Game.Seconds(0.5f);
        Toll.Rounds = (Toll.Rounds.Used, Toll.Rounds.Found + Ammunition.Sum(Game.CountOf) - rounds);
        Toll.Remedies = (Toll.Remedies.Used, Toll.Remedies.Found + Remedies.Sum(Game.CountOf) - kits);
    }

    /// <summary>The best gun that there is gold for, a few magazines, and kits.</summary>
    private void GoShopping()
    {
        var character = Game.Character;
        var best = BestGun();
        var wish = Guns.Where(gun => Game.CountOf(gun) == 0 && gun.levelRequirementPerRarity[0] <= character.Level)
            .Where(gun => gun.Value * 1.4f < character.CurrencyBasic).MaxBy(Power);
        if (wish is not null && (best is null || Power(wish) > 1.2f * Power(best)) && character.TryPayCurrencyBasic(wish.Value))
        {
            Game.Give((wish, 1));
            Toll.Bought = wish.AssetName;
            best = wish;
        }

        Gun = best ?? GameItems.Pistol;
        BuyRounds();
        Upgrade(PlayerSaveController.GetFirstItemSaveDataById(Gun.Id)!);
        while (Game.CountOf(GameItems.MedicineKit) < skill.Kits && character.CurrencyBasic > 4 * KitPrice
            && character.TryPayCurrencyBasic(KitPrice))
            Game.Give((GameItems.MedicineKit, 1));
        while (Game.CountOf(GameItems.Grenade) < skill.Grenades && character.CurrencyBasic > 4 * GrenadePrice
            && character.TryPayCurrencyBasic(GrenadePrice))
            Game.Give((GameItems.Grenade, 1));
    }

    private void BuyRounds()
    {
        var pack = Math.Max(5, (int)(Gun.Value * GameBalance.AmmoPriceShare / 10));
        while (Gun.OwnedRounds(Gun.defaultRarity) < MagazinesToCarry * Gun.WeaponData.BulletsPerMag
            && Game.Character.TryPayCurrencyBasic(pack))
            Gun.GiveRounds(Gun.defaultRarity, Gun.RoundsPerPack);
    }

    /// <summary>Level by level, for as long as that leaves gold for the next gun. Ranks take drawings, which few have.</summary>
    private void Upgrade(ItemSaveData weapon)
    {
        var pattern = Gun.PatternFor(weapon.Rarity);
        for (; weapon.Lvl < pattern.MaxLevelByRank(weapon.Rank); weapon.Lvl++)
        {
            var cost = pattern.UpgradeCost(weapon, Gun);
            if (Game.Character.CurrencyBasic < 2 * cost + Gun.Value / 2 || !Game.Character.TryPayCurrencyBasic(cost))
                return;
        }
    }

    private Item? BestGun() => Guns.Where(gun => Game.CountOf(gun) > 0).MaxBy(Power);

    /// <summary>Reloading included; pellets that spread do not all hit.</summary>
    private static float Power(Item gun)
    {
        var (stats, isShotgun) = (gun.WeaponData, gun.AdditionalType == WeaponTypes.Shotgun);
        var emptying = stats.BulletsPerMag * (isShotgun ? 0.8f : 1 / stats.DamageToDpsMultiplier);
        return stats.BaseDps * emptying / (emptying + stats.ReloadTime) * (isShotgun ? 0.6f : 1);
    }
}
