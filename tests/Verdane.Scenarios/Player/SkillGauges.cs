/*
 * Reads the effect of skills and purchases as numbers, by playing through the situation in which
 * each one matters. Of picks the subclass for the build, which supplies what depends on the body:
 * drawing, attacking, fishing and climbing. Most fights run through Raise, which clears the arena
 * and sets one enemy to the east, and then DamageTo, which attacks until a fitting hit lands. The
 * gauges share one running game, so each arranges its own start, and an enemy from an earlier
 * Raise is gone after the next.
 */
namespace Verdane.Scenarios;

/// <summary>
/// Measures what skills and purchases change, where the game uses them. Chances are measured over enough draws to be certain. What a
/// player does with the body differs between the builds.
/// </summary>
internal abstract class SkillGauges(PlayedGame game)
{
    /// <summary>
    /// Over 3000 independent draws a share of 0.15 has a standard deviation of about 0.0065, well
    /// within the 0.04 that critical hits are allowed.
    /// </summary>
    private const int Draws = 3000;

    protected PlayedGame Game => game;

    protected StaminaController Stamina => game.Player.PlayerStaminaController;

    /// <summary>Steers to the east for somebody who faces that way.</summary>
    public abstract Key East { get; }

    public static SkillGauges Of(PlayedGame game) =>
        game.Setup.Build == BuildKind.Vr ? new SkillGaugesByHand(game) : new SkillGaugesFromAbove(game);

    /// <summary>
    /// Sweeps the chance evenly from 0 to 0.99 instead of drawing it at random, so luck does not
    /// enter the average and two readings can be compared without a tolerance.
    /// </summary>
    public static float WorthOfACatch() =>
        Enumerable.Range(0, 100).Average(draw => (float)FishingSpawnChanceController.Instance.GetFishedItem(draw / 100f)!.Value);

    public Task<float> ArrowsFromOneCraft() => ChangeOf(GameItems.Arrow, byCrafting: GameRecipes.ArrowRecipe);

    /// <summary>
    /// Crafting uses scrap up, so the change is negative and the sign is turned: a change of -3
    /// reads as 3.
    /// </summary>
    public async Task<float> ScrapForPistolRounds() => -await ChangeOf(GameItems.Scrap, byCrafting: GameRecipes.PistolAmmoRecipe);

    public bool CanDismantle() => Stage.Find<DismantlingController>(includeInactive: true)!.GetCanPlayerDismantle(GameItems.ArmorKit);

    public async Task<float> ShareOfArrowsFound()
    {
        const int Arrows = 600;
        var zombie = await Raise(EnemyTemplates.Basic, 5);
        // The first 599 arrows strike with 0 and only the last with 1, so the zombie has taken
        // them all by the time it falls.
        for (var shot = 1; shot <= Arrows; shot++)
            game.Strike(zombie, shot == Arrows ? 1 : 0, DamageType.Arrow);

        var before = game.CountOf(GameItems.Arrow);
        Lying(GameItems.Arrow).ForEach(bundle => bundle.OnItemCollect());
        return (game.CountOf(GameItems.Arrow) - before) / (float)Arrows;
    }

    public async Task<float> SteaksFromARabbit()
    {
        game.Strike(await Raise(EnemyTemplates.Rabbit, 5), 1, DamageType.Arrow);
        // Counts the things lying about, not the quantity in each.
        return Lying(GameItems.RawSteak).Count;
    }

    public async Task<float> ShareOfExtraLoot()
    {
        var dropper = (await Raise(EnemyTemplates.Basic, 5)).Require<LootDropper>();
        // Asks the provider again and again about the same living zombie, and counts the draws
        // that yield anything.
        return Share(() => BonusLootProvider.Instance.GetBonusLoot([GameItems.Scrap.Prefab], dropper, default).Count > 0);
    }

    public async Task<float> HerbsFromAPlant()
    {
        const int Picks = 400;
        ItemGatherer? Herb() =>
            Stage.FindAll<ItemGatherer>().Find(plant => plant.IsSpawnedFromSpawner && plant.behavior.ItemData == GameItems.GreenHerb);

        await game.TeleportTo(Places.Camp.Arrival.Position);
        // Waits for the spawner to put out a plant near the camp, as there may be none on arrival.
        await game.Until(() => Herb() is not null);
        var (herb, before) = (Herb()!, game.CountOf(GameItems.GreenHerb));
        // Picks the same plant 400 times, so the result is the average per pick: 600 herbs would
        // read as 1.5.
        for (var pick = 0; pick < Picks; pick++)
            herb.OnItemCollect();
        return (game.CountOf(GameItems.GreenHerb) - before) / (float)Picks;
    }

    /// <summary>The places from which the player can take a thing in hand at once.</summary>
    public abstract float PlacesForGear();

    public abstract Task<float> SecondsToABite();

    public abstract Task<float> StaminaForAClimb();

    /// <summary>1 if the player gets up a wall that is too much for whoever has not learnt to climb.</summary>
    public abstract Task<float> ClimbsAWall();

    public async Task<float> ShareOfCriticalHits()
    {
        var pistol = await DrawPistol();
        // Only the damage is created; no shot has to be fired or to hit.
        return Share(() => pistol.CreateDamage(Vector3.Zero).isCritical);
    }

    public async Task<float> DamageOfAHeadshot()
    {
        await DrawPistol();
        return await DamageTo(await Raise(EnemyTemplates.Basic, 8), headshots: true);
    }

    public async Task<float> DamageOfAShot()
    {
        await DrawPistol();
        return await DamageTo(await Raise(EnemyTemplates.Basic, 8), headshots: false);
    }

    public async Task<float> DamageOfASwing(float health)
    {
        await game.TakeInHand(GameItems.Knife);
        var zombie = await Raise(EnemyTemplates.Basic, 1.4f);
        // Set once the zombie stands there, to leave little time for health to recover before the
        // swing. The argument is a share of the maximum: 0.3 of 200 is 60.
        game.Player.Health.Hp = (int)(health * game.Player.Health.MaxHp);
        return await DamageTo(zombie, headshots: false);
    }

    public async Task<float> BarsOverAWoundedZombie()
    {
        game.Strike(await Raise(EnemyTemplates.Basic, 4), 0.3f);
        // Waits for a panel with and without the skill; what differs is whether it should display
        // health.
        await game.Until(() => Stage.Find<EnemyHealthUI>() is not null);
        await game.Frames(2);
        return Stage.FindAll<EnemyHealthUI>().Count(panel => panel.ShouldDisplayHealth);
    }

    public float RoundsAtWhichTheShopRefuses()
    {
        var counter = Stage.Find<WeaponShopDescription>(includeInactive: true)!;
        var offer = new WeaponOffer(GameItems.Carbine, RarityType.Common, null);
        game.Character.CurrencyBasic = 10_000;
        game.Give((GameItems.Carbine, 1));
        // Rounds are handed over directly, five at a time, so the gold is not spent here and the
        // count can pass the limit by up to four. The cap of 1000 ends the loop if the shop never
        // refuses. Rounds from an earlier reading remain, so the lower limit has to be measured
        // first.
        for (var bought = 0; bought < 1000 && counter.CanBuyAmmo(offer); bought++)
            GameItems.Carbine.GiveRounds(RarityType.Common, 5);

        return GameItems.Carbine.OwnedRounds(RarityType.Common);
    }

    public async Task<float> StaminaForASprint(Item holding)
    {
        await Clear();
        await game.TakeInHand(holding);
        Stamina.FullyRestore();
        var end = Time.Now + 1.5f;
        await game.Hold([East, Key.LeftShift], until: () => Time.Now > end);
        // The share of stamina spent, and 0 if the player could not sprint with that in hand.
        return 1 - Stamina.Value;
    }

    public async Task<float> ZombiesThatNotice()
    {
        await Clear();
        // Stands at nine tenths of the zombie's usual sight, where it should notice an unskilled
        // player: 18 metres for a sight of 20.
        var zombie = EnemySteps.Summon(
            EnemyTemplates.Basic, game.Position + Vector3.Right * 0.9f * EnemyTemplates.KindOf(EnemyTemplates.Basic).Sight);
        // Keeps it from patrolling, which would change the distance being tested.
        zombie.Require<AgentController>().patrolDistance = 0;
        var noticed = 0;
        zombie.Require<AggroController>().OnAggroTargetChanged += _ => noticed = 1;
        await game.Seconds(5);
        return noticed;
    }

    public async Task<float> StepOf(PlayerStatType type)
    {
        var need = game.Player.PlayerNeedsController.GetController(type)!;
        // A need at 0 might have no way left to fall, so it is lifted first.
        if (need.Value == 0)
            need.Change(0.5f);

        var before = need.Value;
        await game.Until(() => need.Value != before, timeout: 40);
        // A fall reads as positive and a rise as negative. The sign cancels when two readings are
        // divided.
        return before - need.Value;
    }

    public async Task<EnemyStats> Raise(Template enemy, float distance)
    {
        await Clear();
        var raised = await game.Raise(enemy, game.Position + Vector3.Right * distance);
        await game.Frames(2);
        return raised;
    }

    /// <summary>Stands the player alone on open ground, facing east.</summary>
    public virtual async Task Clear()
    {
        // Goes through a copy, because despawning may change the list of enemies during the loop.
        foreach (var enemy in ZombieManager.Instance.Enemies.ToList())
            enemy.Runner.Despawn(enemy.NetObject);
        await game.TeleportTo(EnemySteps.Arena, facing: EnemySteps.Arena + Vector3.Right);
    }

    protected abstract Task<FirearmBehavior> DrawPistol();

    /// <summary>Shoots or swings again and again.</summary>
    protected abstract Task Attack(EnemyStats enemy, bool atHead, Func<bool> until);

    private static float Share(Func<bool> draw) => Enumerable.Range(0, Draws).Count(_ => draw()) / (float)Draws;

    private static List<ItemGatherer> Lying(Item item) => Stage.FindAll<ItemGatherer>().FindAll(found => found.behavior.ItemData == item);

    private async Task<float> ChangeOf(Item item, CraftingRecipe byCrafting)
    {
        // The ingredients are given before the count is taken, so what the recipe uses up shows as
        // a loss.
        game.Give([.. byCrafting.GetIngredients(RecipeType.Normal).Select(part => (part.Item, part.Quantity))]);
        var before = game.CountOf(item);
        await game.OpenMenuPage(MenuViewType.Crafting);
        await game.Click(LocalizationController.Text("Crafting_Ammo"));
        var crafting = Stage.Find<CraftingView>()!;
        await game.Pick(crafting.recipeList, byCrafting.ItemToCraft.GetIcon());
        // If the button cannot be pressed nothing is crafted and the change is 0, which ends as a
        // broken promise and not as a click that fails.
        if (crafting.craftingIngredients.craftButton is { IsLive: true, Interactable: true } craft)
            await game.Click(craft);

        await game.Click("CloseMenu");
        return game.CountOf(item) - before;
    }

    private async Task<float> DamageTo(EnemyStats zombie, bool headshots)
    {
        // Enough health to outlast the hit that is being measured.
        zombie.Hp = zombie.MaxHp = 10_000;
        var damage = 0;
        zombie.OnReceiveDamage += Note;
        await Attack(zombie, atHead: headshots, until: () => damage > 0);
        zombie.OnReceiveDamage -= Note;
        return damage;

        // Keeps hits of the wanted kind only. When a headshot is wanted, a body hit of 20 leaves
        // the damage at 0 and the attack goes on; a headshot of 30 ends it.
        void Note(DamageInfo hit) => damage = hit.headshot == headshots ? hit.damage : damage;
    }
}
