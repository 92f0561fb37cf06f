/*
 * Strike draws from 0 to 99 to choose between a journey, a visit, a fight, a weapon or a gift, and
 * does nothing while the player cannot act. Journeys and visits go through CarryTo. Gifts and
 * thefts go through Meddle, which raises Meddling on both sides of the change, so that a listener
 * can tell them from what the game does by itself. The player may die during any wait, so later
 * steps ask CanAct again.
 */
namespace Verdane.Scenarios;

/// <summary>Carries a random player about and hands them things: on their own they would never get far from the beach.</summary>
internal sealed class Luck(PlayedGame game, Random random)
{
    private const int FullBackpack = 25;
    private const RewardModifiers Quietly = RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification;

    /// <summary>Before and after the player is given something, or robbed of it.</summary>
    public event Action? Meddling;

    public bool CanAct =>
        game.IsOnIsland && LobbyManager.Instance.IsConnectedToGame
        && PlayerIdentity.LocalPlayerInstance.OrNull() is { Health.IsAlive: true, characterController.IsLive: true };

    /// <summary>A newcomer gets no gifts and no long journeys: the lessons must work with what the game hands out.</summary>
    public Task Strike() => !CanAct ? Task.CompletedTask : game.Setup.HasTutorial ? VisitNearby() : random.Next(100) switch
    {
        < 8 => CarryTo(random.Pick(Places.All).Center + Rng.InCircle().OnGround() * 12),
        < 20 => Visit(Stage.FindAll<MapAgent>()),
        < 45 => Visit(Stage.FindAll<PointerTarget>()),
        < 55 => VisitNearby(),
        < 65 => Visit(NetworkPool.Instance.PlayerControllers),
        < 77 => Fight(),
        < 87 => Arm(random.Pick(GameItems.Catalogue.items)),
        _ => Enrich(),
    };

    /// <summary>
    /// Without walkable ground within 8 of the position the player stays put, but the wait is the
    /// same, so callers go on either way.
    /// </summary>
    public Task CarryTo(Vector3 position)
    {
        if (CanAct && WalkWorld.TryNearest(position, radius: 8, out var ground))
            game.Player.MoveToPosition(ground + Vector3.Up * 0.05f);
        return game.Seconds(0.3f);
    }

    private Task VisitNearby() =>
        Visit(Stage.FindAll<PointerTarget>().FindAll(target => Vector3.Distance(target.Transform.Position, game.Position) < 25));

    /// <summary>Each kind of thing is as likely as any other, however many there are of it.</summary>
    private async Task Visit(IReadOnlyList<Component> things)
    {
        // Fight passes an empty list if the player can no longer act.
        if (things.Count == 0)
            return;

        // Among forty crates of one name and a single door, the door is picked half of the time.
        var kind = random.Pick([.. things.GroupBy(thing => (thing.GetType(), thing.Object.Name))]);
        await CarryTo(random.Pick([.. kind]).Transform.Position + Vector3.Back);
        // One time in four the key is held for two seconds, otherwise just tapped.
        await game.Hold(Key.F, seconds: random.Next(4) == 0 ? 2 : 0.05f);
    }

    private async Task Fight()
    {
        if (ZombieManager.Instance.Enemies.Count == 0)
        {
            // With no enemy about, the player goes where enemies are anchored and gives them two
            // seconds to appear. If none does, the visit below ends at once and the blows hit
            // nothing.
            await CarryTo(random.Pick([.. Island.Anchors(AnchorKind.Enemies)]).Position);
            await game.Seconds(2);
        }

        await Arm(random.Pick(GameItems.Catalogue.items.FindAll(item => item.Prefab?.Prototype.Get<WeaponBehavior>() is not null)));
        await Visit(CanAct ? ZombieManager.Instance.Enemies : []);
        // From 0 to 15 blows.
        for (var blows = random.Next(16); blows > 0; blows--)
            await game.UseHeld(seconds: 0.4f);
    }

    private async Task Arm(Item item)
    {
        if (!CanAct || !UiWindow.IsUIClosed() || item.Prefab?.Prototype.Get<ItemBehavior>() is null)
            return;

        Meddle(() =>
        {
            // An item already owned is not given again, while the ammunition below is added every
            // time.
            if (!PlayerSaveController.HasUsableItem(item.Id))
                BackpackController.Instance.AddItem(item, 1, Quietly);
            foreach (var ammunition in GameItems.Catalogue.items.Where(other => other.Type == ItemType.Ammo))
                BackpackController.Instance.AddItem(ammunition, 5, RewardModifiers.NoNotification);
        });
        // Asks again instead of taking it for granted that the item has arrived.
        if (PlayerSaveController.HasUsableItem(item.Id))
            game.SwitchTo(item);
        await game.Seconds(0.5f);
    }

    /// <summary>Brings, or uses up, what an errand asks for or what has a place in a slot.</summary>
    public void Trade() => Meddle(() =>
    {
        var record = game.Character;
        // The closing 0 leaves something to pick when there are neither errands nor earlier items.
        // If the catalogue has no item for the number, nothing changes.
        var item = GameItems.Catalogue.GetItem(random.Pick(
            [.. record.GenericQuestSaves.Select(errand => errand.TargetId), .. record.PreviousItemsInSlots.Select(slot => slot.data), 0]));
        // What is owned goes as a whole stack; otherwise 1 to 9 are added.
        if (item is not null && PlayerSaveController.GetFirstItemSaveDataById(item.Id) is { } owned)
            BackpackController.Instance.RemoveItem(owned, owned.Amount);
        else if (item is not null)
            BackpackController.Instance.AddItem(item, random.Next(1, 10), Quietly);
    });

    public async Task Enrich()
    {
        Meddle(() =>
        {
            var item = random.Pick(GameItems.Catalogue.items);
            // With 25 or more items in hand, only stackable ones are still added, 1 to 29 at a
            // time.
            if (PlayerSaveController.GetAllUsableItems().Count < FullBackpack || item.Stackable)
                BackpackController.Instance.AddItem(item, item.Stackable ? random.Next(1, 30) : 1, RewardModifiers.NoNotification);
            game.Character.GiveCurrency(random.Next(500), CurrencyType.Basic);
            game.Character.GiveCurrency(random.Next(20), CurrencyType.Premium);
        });
        // Experience comes in a later frame than the gems. The ledger expects more gems with a new
        // level, and gems given in the same step would hide that a level brought none.
        await game.Frames();
        Meddle(() => PlayerSaveController.AddFlatExperience(random.Next(200)));
    }

    /// <summary>
    /// The change must be done when it returns: with an async one, the second notice would come at
    /// its first wait. If it throws, there is no second notice.
    /// </summary>
    private void Meddle(Action change)
    {
        Meddling?.Invoke();
        change();
        Meddling?.Invoke();
    }
}
