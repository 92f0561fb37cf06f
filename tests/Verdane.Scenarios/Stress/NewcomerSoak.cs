/*
 * Alternates stretches of random play with single steps of the guided quests, to find out whether
 * the play can leave a step impossible. Play gets past the start-up, then Learn lets a
 * RandomPlayer loose, has it regain control and calls TryStep, which stores the first active step
 * in a shared field and runs DoStep. DoStep chooses an action by who talks about the step, by its
 * type and by its staging. Whatever blocks a step comes back as text, which Learn adds to the
 * notes once the retries are used up.
 */
using Xunit.Sdk;
using static Verdane.Scenarios.StorySteps;

namespace Verdane.Scenarios;

/// <summary>
/// Random play from the very first screen. After each <see cref="GameSetup.PlaySeconds"/> of it the player comes to their senses and
/// does one step of the guided quests, which must still be possible whatever they have done meanwhile.
/// </summary>
public sealed class NewcomerSoak(PlayedGame game)
{
    private const int MostStretches = 60;
    private const int Tries = 4;

    /// <summary>
    /// TryStep sets this before it calls DoStep. IsDone and the actions read it, so none of them
    /// may run earlier.
    /// </summary>
    private StoryQuestStep step = null!;

    /// <summary>
    /// Either sign is enough: the story no longer runs the step, or its progress has reached the
    /// amount required, as with 3 of 3.
    /// </summary>
    private bool IsDone => !Story.IsQuestStepInProgress(step) || Story.GetActiveStepProgress(step) >= step.ProgressToComplete;

    /// <summary>
    /// NoteEnd follows however Learn returned, so a run that got stuck is closed like one that
    /// finished.
    /// </summary>
    public static async Task Play(PlayedGame game)
    {
        await game.Until(Launch.PassStartUp, timeout: 120);
        var watch = new SoakWatch(game);
        var player = new RandomPlayer(game, watch.Notes, new Random(game.Setup.Seed));
        await new NewcomerSoak(game).Learn(player, watch.Notes);
        watch.NoteEnd();
    }

    /// <summary>
    /// Returns when control cannot be regained, when the last quest is completed, when a step has
    /// failed in all its tries, or when the stretches are used up, which adds no finding.
    /// </summary>
    private async Task Learn(RandomPlayer player, SoakNotes notes)
    {
        for (var stretch = 0; stretch < MostStretches; stretch++)
        {
            await player.Play(game.Setup.PlaySeconds);
            string? obstacle = null;
            // The first attempt runs in any case, since obstacle starts out null. Up to three more
            // follow, but only while the last one returned an obstacle.
            for (var attempt = 0; attempt < Tries && (attempt == 0 || obstacle is not null); attempt++)
            {
                // RegainControl has already noted the stuck screen when it returns false, so
                // nothing is added here.
                if (!await player.RegainControl())
                    return;

                // Asked before each attempt, because random play may have completed the quest by
                // itself.
                if (HavenChapter.FirstPistol.Quest.IsCompleted)
                {
                    await Graduate(notes);
                    return;
                }

                obstacle = await TryStep();
            }

            if (obstacle is not null)
            {
                notes.Add(Finding.StuckScreen, $"{step.AssetName} cannot be done (seed {game.Setup.Seed}). {obstacle}");
                return;
            }
        }
    }

    /// <summary>
    /// The last lesson gets ten seconds to close. After that, a tutorial not marked as completed or
    /// an overlay still on the stage is a finding.
    /// </summary>
    private async Task Graduate(SoakNotes notes)
    {
        notes.Tally("tutorials_finished");
        await game.Seconds(10);
        if (!PlayerSaveController.IsTutorialCompleted || Stage.Find<TutorialOverlay>() is not null)
            notes.Add(Finding.StuckScreen, $"A lesson outlasts its quest (seed {game.Setup.Seed}): {ScreenSearch.AllWords()}");
    }

    /// <summary>Returns what stood in the way, or null.</summary>
    private async Task<string?> TryStep()
    {
        // A stick that was left locked would run the player away from every task.
        Stage.Find<TouchJoystick>()?.OnManualDisable();
        // Timeouts and failed assertions become the text of an obstacle, so that Learn can try
        // again. Other exceptions, such as the one DoStep throws for a step it does not know, pass
        // through and end the run.
        try
        {
            await game.HearOut();
            // Having nothing left to do counts as success, so Learn goes on and asks about the
            // quest itself.
            if (Story.GetFirstActiveStep() is not { } first || HavenChapter.FirstPistol.Quest.IsCompleted)
                return null;

            step = first;
            await DoStep();
            // Some actions end without knowing whether they worked, as Use does after its last
            // try, so the step itself is asked here.
            await game.Until(() => IsDone, timeout: 3);
            await game.HearOut();
            return null;
        }
        catch (Exception failure) when (failure is TimeoutException or XunitException)
        {
            var owned = PlayerSaveController.GetAllUsableItems().Select(record => $"{record.Amount} of item {record.Id}");
            return $"{failure.Message} The player has {game.Character.CurrencyBasic} gold and {string.Join(", ", owned)}. "
                + $"The screen shows: {ScreenSearch.AllWords()}";
        }
    }

    private Task DoStep()
    {
        // A step that belongs to a conversation is settled by talking, whatever its type or
        // staging.
        if (Islanders.All.FirstOrDefault(person => person.TalkStep == step) is { } speaker)
            return game.Address(speaker);

        var staging = HavenChapter.Chapter.Scripts.SelectMany(script => script.Stagings).FirstOrDefault(entry => entry.Step == step).Staging;
        // The first arm that fits wins, so the order matters. A ConsumeItem step with GearAtHand
        // must meet Drink before the general arm, which would use a tomato, and the arms for a
        // type come before those that look only at the staging.
        return (step.StepType, staging) switch
        {
            (QuestStepType.ConsumeItem, GearAtHand) => Drink(),
            (QuestStepType.ConsumeItem, _) => Use(GameItems.Tomato),
            (QuestStepType.BuyItem, _) => BuyPistol(),
            (QuestStepType.BuyAmmo, _) => BuyAmmo(),
            (_, OpenedMap) => game.Press(Key.M),
            (_, Supply supply) => Gather(supply.Item),
            (_, DrawnWeapon) => Draw(step == HavenChapter.WashedUp["Knife"] ? GameItems.Knife : GameItems.Pistol),
            (_, Sparring) => Spar(),
            (_, HuntingGround) => Hunt(),
            (_, Destination place) => game.TeleportTo(place.Place.Position),
            (_, WaterRun) => FillCanteen(),
            (_, FiringRange) => Shoot(),
            var unknown => throw new NotSupportedException($"{step.AssetName}: {unknown}"),
        };
    }

    private async Task Gather(Item item)
    {
        // One pick-up may bring less than the step requires, so it is repeated until the progress
        // is reached.
        while (!IsDone)
            await game.PickUpFrom(SupplyOf(item));
    }

    /// <summary>A pistol can be bought again. All else the story has to replace.</summary>
    private Task Fetch(Item item) =>
        PlayerSaveController.HasUsableItem(item.Id) ? Task.CompletedTask
        : item == GameItems.Pistol ? BuyPistol()
        : item == GameItems.Tomato ? game.PickUpFrom(SupplyOf(item))
        : game.Until(() => PlayerSaveController.HasUsableItem(item.Id), timeout: 3, $"{item.AssetName} is replaced");

    private async Task Draw(Item item)
    {
        await Fetch(item);
        await game.TakeInHand(item, amount: 0);
    }

    /// <summary>
    /// Holds K for at most seven seconds at a time and eight times over, about 56 seconds in all,
    /// and lets go as soon as the step is done. Running out of tries raises nothing here.
    /// </summary>
    private async Task Use(Item item)
    {
        await Draw(item);
        for (var tries = 0; tries < 8 && !IsDone; tries++)
        {
            var end = Time.Now + 7;
            await game.Hold(Key.K, until: () => IsDone || Time.Now > end);
        }
    }

    private async Task Spar()
    {
        await Fetch(GameItems.Knife);
        await game.TeleportBeside(Places.Shore.Anchor(AnchorKind.Dummy).Position, 1.1f);
        await Use(GameItems.Knife);
    }

    private async Task Hunt()
    {
        // The knife is in hand before the player arrives among the enemies.
        await Draw(GameItems.Knife);
        await game.TeleportTo(Places.Shore.Anchor(AnchorKind.Enemies).Position);
        await game.Slay(step);
    }

    private async Task FillCanteen()
    {
        await Fetch(GameItems.Canteen);
        await game.TeleportBeside(Places.Camp.Anchor(AnchorKind.WaterBarrel).Position, 1.2f);
        await game.Hold(Key.F, seconds: 7);
    }

    private async Task Drink()
    {
        await FillCanteen();
        await Use(GameItems.Canteen);
    }

    private async Task Shoot()
    {
        // Fetching may mean buying from Jack, so it comes before the player is put on the firing
        // line.
        await Fetch(GameItems.Pistol);
        var line = Places.Camp.Anchor(AnchorKind.FiringLine).Position;
        await game.TeleportTo(line, facing: Stage.Find<ShootingRangeQuestController>()!.Transform.Position);
        await Use(GameItems.Pistol);
    }

    private async Task BuyPistol()
    {
        await ChoosePistol();
        await game.Click(((WeaponShopDescription)Stage.Find<WeaponShopBuyView>()!.itemsDescription).buyButton);
        await game.Seconds(1);
        await game.Press(Key.Escape);
    }

    private async Task BuyAmmo()
    {
        // Random play may have cost the player the pistol, and its ammunition is bought from the
        // pistol's own entry in the shop.
        await Fetch(GameItems.Pistol);
        await ChoosePistol();
        await game.Click("Shop_BuyAmmo");
    }

    /// <summary>Gold that was squandered could be earned again, so it is simply made good.</summary>
    private async Task ChoosePistol()
    {
        // Tops up to the price and takes nothing away: at a price of 200, 50 gold become 200 and
        // 900 stay 900.
        game.Character.CurrencyBasic = Math.Max(game.Character.CurrencyBasic, GameItems.Pistol.Price.value);
        await game.Address(Islanders.Jack);
        await game.Seconds(1);
        // Talking to Jack may already have opened the shop. Only otherwise is there a trade button
        // to choose.
        if (Stage.Find<WeaponShopBuyView>() is null)
            await game.Click("Npc_Action_Trade");

        await game.Until(() => Stage.Find<WeaponShopBuyView>() is not null, timeout: 3);
        await game.Click(Stage.Find<WeaponShopBuyView>()!.GetInChildren<CategoryListController>()!.categoriesButtons[0]);
        await game.Pick(Stage.Find<WeaponShopBuyView>()!.itemListContainter, GameItems.Pistol.GetIcon());
    }
}
