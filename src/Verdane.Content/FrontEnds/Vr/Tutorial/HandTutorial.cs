/*
 * Builds the chain of hand lessons, from the shore through the camp to the first pistol, and ties
 * each to a quest step. Lesson makes a plan, and each Say adds a page with functions that are
 * asked later, during play, about hands, inventory, shop and quests. FreeHand and Whereabouts put
 * shared pages into a plan ahead of what is added after them. The lessons share one root and one
 * overlay. The scene must already hold the inventory view, the map's quest panel in a visor pane,
 * and the weapon shop.
 */
using Verdane.Game.VrPlayer;
using static Verdane.Content.FrontEnds.LessonMoments;
using static Verdane.Game.Quests.TutorialProgressionState;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The lessons for somebody who has just been given eyes and two hands. Each waits for the deed itself.</summary>
internal sealed class HandTutorial(SceneDraft scene)
{
    private const float Beside = 2.5f;

    private readonly SceneObject root = TutorialRoot.Add(scene);

    /// <summary>The page of the tutorial, which fits between the corners of the visor.</summary>
    private readonly TutorialOverlay overlay = TutorialScreens.Overlay(scene.Child("TutorialOverlay"), Dock.Center, width: 400);

    private readonly InventoryView inventory = scene.Find<InventoryView>();

    /// <summary>
    /// Null while there is no local player, or one of another kind, so whatever reads it has to
    /// allow for that.
    /// </summary>
    private static VRPlayerController? Player => PlayerIdentity.LocalPlayerInstance as VRPlayerController;

    private static Item? InMainHand => Player?.Inventory.DominantHandItem.OrNull()?.ItemData;

    public void Build()
    {
        // There is no finger here that would go on pointing once the words were gone.
        overlay.descriptionDisappearTime = float.PositiveInfinity;
        OnTheShore(HavenChapter.WashedUp);
        InTheCamp(HavenChapter.Haven);
        WithThePistol(HavenChapter.FirstPistol);
    }

    private static bool IsInAnyHand(Item item) => HeldBy(isMain: true) == item || HeldBy(isMain: false) == item;

    /// <summary>
    /// Asks the hand's grabber, so it sees what is really held, while InMainHand goes by the
    /// inventory. Null for an empty hand, or for a held thing without an ItemBehavior.
    /// </summary>
    private static Item? HeldBy(bool isMain) => Player?.GetHandGrabber(isMain).GrabbedTarget.OrNull()?.Object.Get<ItemBehavior>()?.ItemData;

    private static int Owned(Item item) => BackpackController.Instance.GetAmountOfItem(item.Id);

    /// <summary>Whether the player has looked away from where they looked when they were first told to.</summary>
    private static Func<bool> HasLookedRound()
    {
        Vector3? start = null;
        return () =>
        {
            if (!IsPlaying || Camera.Main is not { } eyes)
                return false;
            // The first look during play sets the start, so the answer to it is no. Flattening
            // leaves out nods: a turn from 0 to 20 degrees passes the 15, looking up or down alone
            // does not.
            start ??= eyes.Transform.Forward.Flat;
            return Vector3.Angle(start.Value, eyes.Transform.Forward.Flat) > 15;
        };
    }

    private static Func<bool> HasReadWatch()
    {
        // The player may not exist yet when the lessons are built, so the watch is looked for when
        // the page asks, and again until it is found. After that it is kept.
        WatchDetailedUI? watch = null;
        return () => (watch = watch.OrNull() ?? Player?.GetInChildren<WatchDetailedUI>()) is { IsShown: true };
    }

    private void OnTheShore(QuestScript quest)
    {
        Lesson(Movement | CameraLookAround, Islanders.Stranger.TalkStep)
            .Say("Look*", InPlay(HasLookedRound()))
            .Say("Move*", InPlay(() => Teleports() || IsBesideStranger()))
            .Say("Teleport*", InPlay(IsBesideStranger))
            .Say("Talk*", InPlay());

        // With movement switched off nobody could finish the Move page by walking, so it counts as
        // done and Teleport follows.
        static bool Teleports() => Player is { PLMPlayerController.MovementEnabled: false };
        static bool IsBesideStranger() => PlayerPosition is { } at && Vector3.Distance(at, Islanders.Stranger.Post.Position) < Beside;

        var orientation = Lesson(LookAtWatch, quest["Map"]).Say("Watch*", InPlay(HasReadWatch()));
        // Taken before the Map page is added, since Last would then be that page.
        var watch = orientation.Last;
        scene.Find<MiniMapQuestPanel>().GetInParents<VisorPane>()!.isAtOdds = () => watch.IsStarted;
        orientation.Say("Map*", InPlay());

        // A prompt's first function says when its page applies, the second when it is done.
        // Tomatoes are excepted from the free hand, or the one just picked up would bring up the
        // page about emptying it.
        FreeHand(Lesson(PickUpTomatoes, quest["Tomatoes"]), GameItems.Tomato)
            .Say("PickUp*", new(() => IsPlaying && InMainHand?.Type != ItemType.Weapon, () => Owned(GameItems.Tomato) > 0))
            .Say("MorePickUp*", InPlay());

        FreeHand(Lesson(EatTomatoes, quest["Eat"]), GameItems.Tomato)
            .Say("Backpack*", InPlay(() => inventory.IsLive || IsInAnyHand(GameItems.Tomato)))
            .Say("TakeOut*", new(() => inventory.IsLive && Owned(GameItems.Tomato) > 0, () => IsInAnyHand(GameItems.Tomato))).WhileDone()
            .Say("Eat*", InPlay());

        Whereabouts(FreeHand(Lesson(EquipMeleeWeapon, quest["Knife"])), GameItems.Knife).Say("Knife*", InPlay());
        Whereabouts(Lesson(HitDummyByMelee, quest["Dummy"]), GameItems.Knife)
            .Say("Knife*", InPlay(() => InMainHand?.Type == ItemType.Weapon)).WhileDone()
            .Say("Dummy*", InPlay(() => IsBesideDummy)).WhileDone()
            .Say("Strike*", InPlay());
    }

    private void InTheCamp(QuestScript quest)
    {
        var barrel = new QuestSite(Places.Camp, AnchorKind.WaterBarrel);
        Whereabouts(FreeHand(Lesson(RefillWaterCanteen, quest["Fill"]), GameItems.Canteen), GameItems.Canteen)
            .Say("Canteen*", InPlay(() => IsInAnyHand(GameItems.Canteen))).WhileDone()
            .Say("Barrel*", InPlay(() => IsNear(barrel, 3))).WhileDone()
            .Say("Fill*", InPlay());
        Whereabouts(FreeHand(Lesson(DrinkWater, quest["Drink"]), GameItems.Canteen), GameItems.Canteen)
            .Say("Canteen*", InPlay(() => IsInAnyHand(GameItems.Canteen))).WhileDone()
            .Say("Drink*", InPlay());
    }

    private void WithThePistol(QuestScript quest)
    {
        var shop = scene.Find<WeaponShopBuyView>();
        var pistol = new WeaponOffer(GameItems.Pistol, RarityType.Common, Owned: null);
        // Somebody with enough gold passes Earn at once and is sent to the shop.
        Lesson(BuyAPistol, quest["Buy"])
            .Say("Earn*", InPlayOrShop(CanBuyPistol))
            .Say("Trade*", InPlay(() => shop.IsLive))
            .Say("Buy*", new(() => shop.IsLive && CanBuyPistol()));
        var drawing = Lesson(EquipPistol, quest["Draw"]).Say("Leave*", While(shop, () => !shop.IsLive));
        Whereabouts(FreeHand(drawing, GameItems.Pistol), GameItems.Pistol).Say("Pistol*", InPlay());

        var line = new QuestSite(Places.Camp, AnchorKind.FiringLine);
        var (range, rounds) = (quest["Range"], quest["Ammo"]);
        // One lesson spans two quest steps, range and rounds. HasShot lets somebody who comes back
        // during the second step pass by the pages about the firing line and shooting.
        var way = Lesson(EverythingCompleted, range)
            .Say("Leave*", While(shop, () => !shop.IsLive))
            .Say("Line*", InPlay(() => IsNear(line, Beside) || HasShot()));
        var shooting = FreeHand(way, GameItems.Pistol)
            .Say("Pistol*", InPlay(() => HasPistol() || HasShot()))
            .Say("Load*", WithPistol(() => IsLoaded() || HasShot()))
            .Say("Shoot*", WithPistol(HasShot))
            .Say("PutAway*", WithPistol(() => !HasPistol()))
            .Say("Earn*", InPlayOrShop(() => CanBuyRounds() || HasRounds()))
            .Say("Ammo*", InPlay(() => shop.IsLive || HasRounds()))
            .Say("Rounds*", new(() => shop.IsLive && CanBuyRounds(), HasRounds))
            .Say("Leave*", While(shop));
        // The lesson is tied to the range step but still has pages to show after it, about buying
        // ammo, so the end of that step must not complete it.
        shooting.Lesson.shouldCompleteOnquestStepDeactivation = false;

        // Whoever left for the menu after the range goes on here.
        shooting.Lesson.shouldCheckifRequiredStepIsActiveToInit = false;
        shooting.Root.Child("Rounds").Add(new QuestItemEnabler { storyQuestStep = rounds }).onEnable.Wire(shooting.Lesson.Init);
        // As the range step no longer closes the lesson, the end of the whole tutorial does.
        root.Get<TutorialFinishedController>()!.OnTutorialCompleted.Wire(shooting.Lesson.ForceComplete);

        // Whoever has spent their gold is told how to come by more, also at the counter.
        TutorialPrompter.Prompt InPlayOrShop(Func<bool> isDone) => new(() => IsPlaying || shop.IsLive, isDone);
        // Refusals gives null for a price that can be paid.
        bool CanBuyPistol() => Refusals.ForPrice(shop.itemsDescription.GetWeaponPrice(pistol)) is null;
        bool CanBuyRounds() => Refusals.ForPrice(shop.itemsDescription.GetAmmoPrice(pistol)) is null;
        // Goes by the quest and not by the gun: true whenever the range step is not in progress.
        bool HasShot() => !QuestsManager.Instance.IsQuestStepInProgress(range);
        bool HasRounds() => QuestsManager.Instance.IsQuestStepInProgress(rounds) && QuestsManager.Instance.GetActiveStepProgress(rounds) > 0;
        static bool HasPistol() => InMainHand == GameItems.Pistol;
        static bool IsLoaded() => HasPistol() && Player?.Inventory.DominantHandItem is FirearmBehavior { BulletsInMag: > 0 };

        // Whoever has taken up something else is first told how to draw it again.
        static TutorialPrompter.Prompt WithPistol(Func<bool> isDone) => new(() => IsPlaying && HasPistol(), isDone);
    }

    /// <summary>
    /// A hand that is full can do nothing else. While a window is open it only seems to be empty. A weapon comes last, as it also comes back
    /// by itself, once its player has talked to somebody.
    /// </summary>
    private static LessonPlan FreeHand(LessonPlan plan, Item? but = null)
    {
        // The canteen has its own page first, as the test for Empty takes whatever is not a
        // weapon.
        return plan
            .Say("HangUp*", InPlay(() => IsFree(item => item == GameItems.Canteen)))
            .Say("Empty*", InPlay(() => IsFree(item => item.Type != ItemType.Weapon)))
            .Say("Sheathe*", InPlay(() => IsFree(item => item.Type == ItemType.Weapon)));

        // Looks at the main hand alone. An empty hand passes, and so does the excepted item: with
        // Tomato as the exception, a held tomato passes all three pages, while a held weapon is
        // stopped by Sheathe.
        bool IsFree(Func<Item, bool> from) => IsPlaying && (HeldBy(isMain: true) is not { } held || held == but || !from(held));
    }

    /// <summary>The lessons name the key of a thing's first place on the body, and the player may have given it another.</summary>
    private static LessonPlan Whereabouts(LessonPlan plan, Item item)
    {
        var first = item == GameItems.Canteen ? StartingKits.CanteenSlot : ItemsCollection.GetEquipmentSlotsToType(item.AdditionalType);
        return plan.Say("Moved*", InPlay(() => IsPlaying && (IsInAnyHand(item) || !IsElsewhere())));

        // No record, a negative slot and the first slot all mean no. If the first slot is 2, an
        // item in slot 4 is elsewhere, and one in slot 2 or at -1 is not.
        bool IsElsewhere() => PlayerSaveController.GetFirstItemSaveDataById(item.Id) is { } record
            && PlayerSaveController.GetEquipmentSlotNrOfItem(record.Pointer) is >= 0 and var slot && slot != first;
    }

    private LessonPlan Lesson(TutorialProgressionState flags, StoryQuestStep step) =>
        new(root, new TutorialController { tutorialState = flags }, overlay, step, variant: "_Hands");
}
