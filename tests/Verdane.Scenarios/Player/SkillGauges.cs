using Verdane.Game.TopDown;

namespace Verdane.Scenarios;

/// <summary>Measures what skills change, where the game uses them. Chances are measured over enough draws to be certain.</summary>
internal sealed class SkillGauges(PlayedGame game)
{
    private const int Draws = 3000;

    private StaminaController Stamina => game.Player.PlayerStaminaController;

    public static float WorthOfACatch() =>
        Enumerable.Range(0, 100).Average(draw => (float)FishingSpawnChanceController.Instance.GetFishedItem(draw / 100f)!.Value);

    public Task<float> ArrowsFromOneCraft() => ChangeOf(GameItems.Arrow, byCrafting: GameRecipes.ArrowRecipe);

    public async Task<float> ScrapForPistolRounds() => -await ChangeOf(GameItems.Scrap, byCrafting: GameRecipes.PistolAmmoRecipe);

    public bool CanDismantle() => Stage.Find<DismantlingController>(includeInactive: true)!.GetCanPlayerDismantle(GameItems.ArmorKit);

    public async Task<float> ShareOfArrowsFound()
    {
        const int Arrows = 600;
        var zombie = await Raise(EnemyTemplates.Basic, 5);
        for (var shot = 1; shot <= Arrows; shot++)
            game.Strike(zombie, shot == Arrows ? 1 : 0, DamageType.Arrow);

        var before = game.CountOf(GameItems.Arrow);
        Lying(GameItems.Arrow).ForEach(bundle => bundle.OnItemCollect());
        return (game.CountOf(GameItems.Arrow) - before) / (float)Arrows;
    }

    public async Task<float> SteaksFromARabbit()
    {
        game.Strike(await Raise(EnemyTemplates.Rabbit, 5), 1, DamageType.Arrow);
        return Lying(GameItems.RawSteak).Count;
    }

    public async Task<float> ShareOfExtraLoot()
    {
        var dropper = (await Raise(EnemyTemplates.Basic, 5)).Require<LootDropper>();
        return Share(() => BonusLootProvider.Instance.GetBonusLoot([GameItems.Scrap.Prefab], dropper, default).Count > 0);
    }

    public async Task<float> HerbsFromAPlant()
    {
        const int Picks = 400;
        ItemGatherer? Herb() =>
            Stage.FindAll<ItemGatherer>().Find(plant => plant.IsSpawnedFromSpawner && plant.behavior.ItemData == GameItems.GreenHerb);

        await game.TeleportTo(Places.Camp.Arrival.Position);
        await game.Until(() => Herb() is not null);
        var (herb, before) = (Herb()!, game.CountOf(GameItems.GreenHerb));
        for (var pick = 0; pick < Picks; pick++)
            herb.OnItemCollect();
        return (game.CountOf(GameItems.GreenHerb) - before) / (float)Picks;
    }

    public async Task<float> SecondsToABite()
    {
        var bank = Places.Lake.Anchors(AnchorKind.Fishing)[0].Pose;
        await game.TeleportTo(bank.Position, facing: bank.Position + bank.Forward);
        var rod = (await game.TakeInHand(GameItems.FishingRod)).Require<TopDownFishingRodController>();
        (rod.timeToCatchRandomOffset, rod.timeToCatchMinDistance, rod.timeToCatchMaxDistance) = (0, 10, 10);
        await game.Press(Key.K);
        await game.Until(() => rod.fishingRodCast.IsFishing);
        var castAt = Time.Now;
        await game.Until(() => rod.CanPullOutFish);
        var waited = Time.Now - castAt;
        await game.WalkTo(game.Position - bank.Forward * 5);
        return waited;
    }

    public async Task<float> ShareOfCriticalHits()
    {
        var pistol = await game.DrawPistol();
        return Share(() => pistol.CreateDamage(Vector3.Zero).isCritical);
    }

    public async Task<float> DamageOfAHeadshot()
    {
        await game.DrawPistol();
        return await DamageTo(await Raise(EnemyTemplates.Basic, 8), hit => hit.headshot);
    }

    public async Task<float> DamageOfASwing(float health)
    {
        await game.TakeInHand(GameItems.Knife);
        var zombie = await Raise(EnemyTemplates.Basic, 1.4f);
        game.Player.Health.Hp = (int)(health * game.Player.Health.MaxHp);
        return await DamageTo(zombie, hit => !hit.headshot);
    }

    public async Task<float> BarsOverAWoundedZombie()
    {
        game.Strike(await Raise(EnemyTemplates.Basic, 4), 0.3f);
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
        await game.Hold([Key.D, Key.LeftShift], until: () => Time.Now > end);
        return 1 - Stamina.Value;
    }

    public async Task<float> StaminaForAClimb(float from = 1)
    {
        var wall = Stage.Find<ClimbingRoute>()!;
        await game.TeleportBeside(wall.holds.Transform.Position);
        Stamina.Change(from - Stamina.Value);
        await game.Interact(wall.holds);
        return from - Stamina.Value;
    }

    public async Task<float> ClimbsOutOfBreath()
    {
        await StaminaForAClimb(from: 0);
        return Vector3.Distance(game.Position, Stage.Find<ClimbingRoute>()!.top.Position) < 1 ? 1 : 0;
    }

    public async Task<float> ZombiesThatNotice()
    {
        await Clear();
        var zombie = EnemySteps.Summon(
            EnemyTemplates.Basic, game.Position + Vector3.Right * 0.9f * EnemyTemplates.KindOf(EnemyTemplates.Basic).Sight);
        zombie.Require<AgentController>().patrolDistance = 0;
        var noticed = 0;
        zombie.Require<AggroController>().OnAggroTargetChanged += _ => noticed = 1;
        await game.Seconds(5);
        return noticed;
    }

    public async Task<float> StepOf(PlayerStatType type)
    {
        var need = game.Player.PlayerNeedsController.GetController(type)!;
        if (need.Value == 0)
            need.Change(0.5f);

        var before = need.Value;
        await game.Until(() => need.Value != before, timeout: 40);
        return before - need.Value;
    }

    private static float Share(Func<bool> draw) => Enumerable.Range(0, Draws).Count(_ => draw()) / (float)Draws;

    private static List<ItemGatherer> Lying(Item item) => Stage.FindAll<ItemGatherer>().FindAll(found => found.behavior.ItemData == item);

    private async Task<float> ChangeOf(Item item, CraftingRecipe byCrafting)
    {
        game.Give([.. byCrafting.GetIngredients(RecipeType.Normal).Select(part => (part.Item, part.Quantity))]);
        var before = game.CountOf(item);
        await game.OpenMenuPage(MenuViewType.Crafting);
        await game.Click(LocalizationController.Text("Crafting_Ammo"));
        var crafting = Stage.Find<CraftingView>()!;
        await game.Pick(crafting.recipeList, byCrafting.ItemToCraft.GetIcon());
        if (crafting.craftingIngredients.craftButton is { IsLive: true, Interactable: true } craft)
            await game.Click(craft);

        await game.Click("CloseMenu");
        return game.CountOf(item) - before;
    }

    private async Task<float> DamageTo(EnemyStats zombie, Func<DamageInfo, bool> counts)
    {
        zombie.Hp = zombie.MaxHp = 10_000;
        var damage = 0;
        zombie.OnReceiveDamage += Note;
        await game.Hold(Key.K, until: () => damage > 0);
        zombie.OnReceiveDamage -= Note;
        return damage;

        void Note(DamageInfo hit) => damage = counts(hit) ? hit.damage : damage;
    }

    private async Task Clear()
    {
        foreach (var enemy in ZombieManager.Instance.Enemies.ToList())
            enemy.Runner.Despawn(enemy.NetObject);
        await game.TeleportTo(EnemySteps.Arena, facing: EnemySteps.Arena + Vector3.Right);
    }

    private async Task<EnemyStats> Raise(Template enemy, float distance)
    {
        await Clear();
        var raised = await game.Raise(enemy, game.Position + Vector3.Right * distance);
        await game.Frames(2);
        return raised;
    }
}
