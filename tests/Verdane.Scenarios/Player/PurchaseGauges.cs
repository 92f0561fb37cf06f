/*
 * Acts on the living player and returns one raw number for each kind of purchase. The same gauge
 * is read without the purchase and again with it, so each one sets up the state that it depends
 * on, and the comparison is left to the caller. Fights against a zombie go through the shared
 * skill gauges, while blows against the player go through TakeBlows, which overwrites health. That
 * is why the health gauges first refresh the maximum from the save.
 */
namespace Verdane.Scenarios;

/// <summary>Measures at the living player what points, trainings, improvements and timed bonuses change.</summary>
internal sealed class PurchaseGauges(PlayedGame game, SkillGauges body)
{
    private const int Blows = 1000;
    /// <summary>
    /// A thousand blows of 100 take 100,000 if nothing softens them, a tenth of this, so nobody
    /// dies in the middle of a series.
    /// </summary>
    private const int Sturdy = 1_000_000;

    private PlayerHealth Health => game.Player.Health;

    public static float RoundsInAPack() => GameItems.Pistol.RoundsPerPurchase;

    public float MaxHealth()
    {
        Health.UpdateFromSaveMaxHp();
        return Health.MaxHp;
    }

    public static float Experience()
    {
        PlayerSaveController.AddExperience(10);
        return PlayerSaveController.ExperienceLastGainValue;
    }

    /// <summary>
    /// The purse is emptied first, so what it holds afterwards is the gain alone: 100, or 150 under
    /// a multiplier of 1.5.
    /// </summary>
    public float Gold()
    {
        game.Character.CurrencyBasic = 0;
        game.Character.GiveCurrency(100, CurrencyType.Basic, isMultiplied: true);
        return game.Character.CurrencyBasic;
    }

    /// <summary>
    /// Draws 20,000 times from one zombie that stays alive. The plain total will do, since the
    /// bonus is judged by the ratio of two such totals.
    /// </summary>
    public async Task<float> Loot()
    {
        var dropper = (await body.Raise(EnemyTemplates.Basic, 6)).Require<LootDropper>();
        return Enumerable.Range(0, 20 * Blows)
            .Sum(_ => dropper.LootContainer.GetLoot(dropper.HitsHistory, dropper.Victim, dealtDamagePercent: 1).Count);
    }

    /// <summary>The metres that two seconds take.</summary>
    public async Task<float> Pace()
    {
        game.Player.Speed.UpdateFromSaveMovementSpeed();
        await game.TeleportToOpenGround();
        await game.Seconds(0.5f);
        var start = game.Position;
        await game.Hold(body.East, seconds: 2);
        // Waits for the player to come to rest, so the metres include any slide after the key is
        // let go.
        await game.Seconds(0.5f);
        return (game.Position - start).Flat.Length();
    }

    /// <summary>The hit points that come back in ten seconds.</summary>
    public async Task<float> Recovery()
    {
        // Nobody recovers who is hungry, thirsty, poisoned or under attack.
        foreach (var need in (PlayerStatType[])[PlayerStatType.Hunger, PlayerStatType.Thirst])
            game.Player.PlayerNeedsController.GetController(need)!.SatiateFully();
        game.Player.PlayerNeedsController.GetController(PlayerStatType.Poisoning)!.Change(-1);
        // Comes before health drops to 1, when a single hit from a remaining enemy would end the
        // measurement.
        await body.Clear();
        Health.UpdateFromSaveMaxHp();
        Health.Hp = 1;
        // Counts ten rises of health and not seconds. At 2 points a rise the result is 20, which
        // is why the promises expect ten times the worth.
        for (var step = 0; step < 10; step++)
        {
            var before = Health.Hp;
            await game.Until(() => Health.Hp > before);
        }

        return Health.Hp - 1;
    }

    public Task<float> DamageOfASwing() => body.DamageOfASwing(health: 1);

    public Task<float> DamageOfAShot() => body.DamageOfAShot();

    /// <summary>The most that a blow of a hundred does.</summary>
    public async Task<float> DamageOfABlow() => (await TakeBlows(from: null)).Max();

    /// <summary>
    /// A blow counts as blocked if it hurt less than the hardest of its series, so armour that
    /// softens them alike does not count. Damage of 100, 40, 100 and 100 would give 0.25.
    /// </summary>
    public async Task<float> ShareOfBlocks()
    {
        var blows = await TakeBlows(from: null);
        return blows.Count(damage => damage < blows.Max()) / (float)Blows;
    }

    public async Task<float> ShareOfBlowsThrownBack()
    {
        var zombie = await body.Raise(EnemyTemplates.Basic, 8);
        zombie.MaxHp = zombie.Hp = Sturdy;
        var thrownBack = 0;
        zombie.OnReceiveDamage += _ => thrownBack++;
        await TakeBlows(from: zombie.Transform);
        return thrownBack / (float)Blows;
    }

    /// <summary>
    /// Returns the health lost to each blow. The list is filled before the method returns, so a
    /// caller that counts events meanwhile has the full count.
    /// </summary>
    private async Task<List<int>> TakeBlows(Transform? from)
    {
        await game.Until(() => !Health.IsImmortal);
        Health.MaxHp = Health.Hp = Sturdy;
        return [.. Enumerable.Range(0, Blows).Select(_ =>
        {
            var before = Health.Hp;
            Health.GiveDamage(new DamageInfo { damage = 100, damageType = DamageType.Slashing, from = from });
            return before - Health.Hp;
        })];
    }
}
