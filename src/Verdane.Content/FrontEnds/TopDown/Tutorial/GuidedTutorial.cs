/*
 * Puts together the guided tutorial as a set of LessonPlan objects, each tied to a tutorial state
 * and made of elements that point at a control, a list or a place in the world. Build sets up the
 * shared overlay and the layer of markers, then adds the lessons for the controls, the shore and
 * the camp. Everything is wired up front, and the conditions are delegates evaluated later, in
 * play. The helpers often use plan.Last, the element added most recently, so their steps can't be
 * reordered freely. Subclasses say where the controls are.
 */
using Verdane.Game.TopDown;
using static Verdane.Content.FrontEnds.LessonMoments;
using static Verdane.Game.Quests.TutorialProgressionState;
using Prompt = Verdane.Game.Quests.TutorialPrompter.Prompt;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The lessons that lead a new player through the first three quests, from walking to holding a pistol.</summary>
internal abstract class GuidedTutorial(SceneDraft scene)
{
    private const float ReadingSeconds = 7;

    /// <summary>This near, the barrel and the gunsmith offer themselves with a prompt.</summary>
    private const float UsingReach = 2.9f;

    /// <summary>
    /// Wider than UsingReach: from 3 away the barrel is still marked, while the gunsmith's post no
    /// longer is.
    /// </summary>
    private const float TradingReach = 3.8f;

    /// <summary>This near, a thing on the ground does so too.</summary>
    private const float PickingReach = 1.8f;

    private readonly SceneObject root = TutorialRoot.Add(scene);
    private readonly TutorialOverlay overlay = TutorialScreens.Overlay(scene.Child("TutorialOverlay"));
    private readonly UiRect spots = Ui.Area().Stretched();
    private readonly InventoryView inventory = scene.Find<InventoryView>();

    protected SceneDraft Scene { get; } = scene;

    /// <summary>How the keys of the texts end that name a control; null for a player who may change between keys and a gamepad.</summary>
    protected virtual string? Variant => null;

    /// <summary>How far to the right of the middle the words rest while nothing is pointed at.</summary>
    protected virtual float RestingShift => 0;

    /// <summary>What is pushed on the screen to walk.</summary>
    protected virtual UiRect? Stick => null;

    /// <summary>What is stroked on the screen to look around.</summary>
    protected virtual UiRect? LookField => null;

    /// <summary>What looks around besides the action of that name.</summary>
    protected virtual ActionReference? OtherLook => null;

    /// <summary>Whether the prompt over a thing is pressed itself, and must not look out of use.</summary>
    protected virtual bool IsPromptPressed => false;

    public void Build()
    {
        root.Child("Spots").Hud(TutorialScreens.OverlayOrder + 1, spots);
        Scene.Find<HUDManager>().lessonParts =
            [UiRect.Of(overlay.typewriter.Object), Scene.Find<TutorialMobileNotificationController>().infoText.Rect];

        overlay.restingShift = RestingShift;
        Controls();
        OnTheShore(HavenChapter.WashedUp);
        InTheCamp(HavenChapter.Haven, HavenChapter.FirstPistol);

        // A newcomer has enough to look at without the quick slots, which are of no use yet.
        var later = root.Add(new TutorialPartDisabler
        {
            disableCondition = TutorialPartDisabler.DisableCondition.unfinished,
            tutorialState = EquipPistol,
            objectsToDisable = [Scene.Find<TouchItemWheelInput>().Object],
        });
        root.Add(new TutorialPartEvent { tutorialState = EquipPistol }).activityToRun.Wire(later.TryEnableObjects);
    }

    /// <summary>Points at the control that uses what is in hand.</summary>
    /// <param name="hint">The hint that names it.</param>
    protected abstract void PointAtUse(LessonPlan plan, string hint, string key);

    /// <summary>Points at the control that opens the equipment wheel.</summary>
    protected abstract void PointAtWheel(LessonPlan plan, string key, Prompt prompt);

    private void Controls()
    {
        // Stands in where a subclass names no stick or look field. PlayerPosition is null without
        // a player, and so then is the sum, which leaves nothing to point at.
        var around = Spot(() => PlayerPosition + Vector3.Up, 190);
        var walking = Lesson(Movement, step: null).Point(Stick ?? around, "Move*", InPlay(), Aligment.TopRight);
        // Without a stick no finger is shown, as the marker then follows the player and not a
        // control. The lesson is completed by this component, through the event wired below.
        var move = walking.Root.Add(new MovementControlsTutorial
        {
            idleTime = 5,
            tutorialProgressionState = Movement,
            tutorialController = walking.Lesson,
            tutorialIndicator = Stick is { } stick ? SlidingFinger(stick) : null,
            inputReference = new ActionReference("Player", "Movement"),
            completitionInfoLocKey = "Lesson_Moved",
            delayToHideInfoInSeconds = 5,
        });
        move.OnTutorialCompletedEvent.Wire(walking.Lesson.ForceComplete);
        move.OnTutorialCompletedEvent.Wire(move.ShowCompleteInfo);
        var field = LookField ?? around;

        // The player stands still until then, and not everybody looks around at once.
        var looking = Lesson(CameraLookAround, step: null)
            .Point(field, "Look*", InPlay(seconds: ReadingSeconds), Aligment.TopLeft);
        // Though built with the first lessons, this one is held back by its required state,
        // DrinkWater, which belongs to the camp. Without a look field the finger slides over the
        // player's marker.
        looking.Root.Add(new CameraControlsTutorial
        {
            idleTime = 5,
            tutorialProgressionState = CameraLookAround,
            requiredStateToRunTutorial = DrinkWater,
            tutorialController = looking.Lesson,
            tutorialIndicator = SlidingFinger(field),
            inputReference = new ActionReference("Player", "RotateCamera"),
            otherInput = OtherLook,
        }).OnTutorialCompletedEvent.Wire(looking.Lesson.ForceComplete);
    }

    private void OnTheShore(QuestScript quest)
    {
        var status = Scene.Find<MobileGUIManager>().statsDisplay;
        // Inactive children count too, since the display may be hidden while the lessons are
        // built. First throws if no need shows thirst.
        var thirst = status.Object.GetAllInChildren<PlayerNeedUI>(includeInactive: true).First(need => need.needType == PlayerStatType.Thirst);
        var vitals = new TutorialElement
        {
            HolePosition = UiRect.Of(status.Object),
            SizeMultiplier = 1.04f,
            HintPosition = UiRect.Of(thirst.Object),
            AligmentData = Aligment.BottomRight,
        };
        Lesson(LookAtWatch, quest["Map"])
            .Point(vitals, "Vitals", InPlay(seconds: ReadingSeconds))
            .Point(Hud(GameHud.MapButton), "Map*", InPlay(), Aligment.BottomLeft);

        var tomatoes = Scene.FindAll<QuestItemSupply>().First(supply => supply.item == GameItems.Tomato);
        Lesson(PickUpTomatoes, quest["Tomatoes"]).Point(Spot(() => NearestOf(tomatoes), 110), "PickUp*", InPlay(), isDimmed: !IsPromptPressed);

        PointAtUse(TakeFromBackpack(Lesson(EatTomatoes, quest["Eat"]), GameItems.Tomato), ControlHints.Consume, "Eat*");

        var equip = TakeFromWheel(Lesson(EquipMeleeWeapon, quest["Knife"]), GameItems.Knife, "Knife*");
        var dummy = new QuestSite(Places.Shore, AnchorKind.Dummy);
        var hit = Lesson(HitDummyByMelee, quest["Dummy"]);

        // Whoever has taken up something else is first told how to draw the knife again.
        PointAtWheel(hit, "Knife*", new(() => IsPlaying && !HUDManager.Instance.IsWheelOpened, HasBlade));
        hit.WhileDone().Point(Spot(() => dummy.Position + Vector3.Up, 150), "Dummy", InPlay(() => IsBesideDummy)).WhileDone();
        PointAtUse(hit, ControlHints.Strike, "Strike*");
        // Finishing the knife lesson starts the dummy check after a delay. Calling At moves the
        // hit lesson's root to the dummy, so that its transform can serve as the target.
        equip.Lesson.OnTutorialCompleted.Wire(equip.Root.Add(new TutorialMeleeHitDummy
        {
            meleeWeapon = GameItems.Knife,
            equipMeleeTutorialController = equip.Lesson,
            hitDummyTutorialController = hit.Lesson,
            tutorialTarget = hit.Root.At(dummy.Position).Transform,
            distanceToRunTutorial = 10,
        }).InitWithDelay);

        // Any melee item counts, not just the knife. With no local player the value is null, which
        // is no MeleeBehavior, so the answer is false.
        static bool HasBlade() => PlayerIdentity.LocalPlayerInstance?.Inventory.DominantHandItem is MeleeBehavior;
    }

    private void InTheCamp(QuestScript haven, QuestScript pistol)
    {
        // The trail leads across the camp. From afar the hand would point at bare ground.
        var barrel = new QuestSite(Places.Camp, AnchorKind.WaterBarrel);
        // The hand shows between two limits: at 8 from the barrel the condition fails, at 4 the
        // spot is marked, and at 2 UntilNear returns null because the prompt has taken over.
        Lesson(RefillWaterCanteen, haven["Fill"])
            .Point(Spot(() => UntilNear(barrel, UsingReach), 150), "Fill*",
                new(() => IsPlaying && IsNear(barrel, 6)), isDimmed: false);
        PointAtUse(TakeFromBackpack(Lesson(DrinkWater, haven["Drink"]), GameItems.Canteen), ControlHints.Consume, "Drink*");

        var shop = Scene.Find<WeaponShopBuyView>();
        var buying = Lesson(BuyAPistol, pistol["Buy"])
            .Point(Spot(() => UntilNear(Islanders.Jack.Post, TradingReach), 190), "Trade*", InPlay(), isDimmed: false);
        // Opening the weapon shop completes the trade element. The method is bound to the element
        // that Last returns at this moment, so this has to stand before Choose adds the next one.
        buying.Root.Add(new TutorialInteractionInvoker { interactionToInitialize = InteractableWindowType.WeaponShop })
            .OnRequiredInteractionInvoked.Wire(buying.Last.CompleteElement);
        var isPistolChosen = Choose(buying, shop, shop.itemListContainter, "ChoosePistol");
        var buy = ((WeaponShopDescription)shop.itemsDescription).buyButton;
        // Shown only while the button can be pressed and the pistol is the selected item; picking
        // another weapon hides it.
        buying.Point(buy.Rect, "Buy", new(() => buy.IsLive && buy.Interactable && isPistolChosen()), Aligment.TopLeft).AroundLine();

        var drawing = new TutorialEquipPistol { tutorialState = EquipPistol, requiredItem = GameItems.Pistol };
        var draw = new LessonPlan(root, drawing, overlay, pistol["Draw"], Variant);
        var close = shop.Object.Root.Find(Icons.Close.Name)!.Require<Button>();
        draw.Point(UiRect.Of(close.Object), "CloseShop", While(close, () => !close.IsLive), Aligment.BottomLeft);
        TakeFromWheel(draw, GameItems.Pistol, "Pistol*");
    }

    /// <summary>A place to point at until a prompt stands there, which the frame would strike out.</summary>
    private static Vector3? UntilNear(QuestSite site, float reach) => IsNear(site, reach) ? null : site.Position + Vector3.Up;

    /// <summary>The nearest thing of a supply, until its prompt stands there.</summary>
    private static Vector3? NearestOf(QuestItemSupply supply)
    {
        // Measures from the world's origin when there is no player. With things lying 5 and 3 away
        // the one at 3 wins; from less than 1.8 the result is null, even if others lie farther
        // off, because that one shows its own prompt. An empty supply gives null too, and of two
        // at the same distance the first is kept.
        Vector3? nearest = null;
        var from = PlayerPosition ?? Vector3.Zero;
        foreach (var item in supply.Lying)
        {
            if (nearest is null || Vector3.Distance(from, item.Transform.Position) < Vector3.Distance(from, nearest.Value))
                nearest = item.Transform.Position;
        }

        return nearest is { } place && Vector3.Distance(from, place) < PickingReach ? null : nearest;
    }

    /// <summary>
    /// Makes a new controller for one tutorial state. A null step leaves the lesson without a quest
    /// step, as for the controls.
    /// </summary>
    private LessonPlan Lesson(TutorialProgressionState flag, StoryQuestStep? step) =>
        new(root, new TutorialController { tutorialState = flag }, overlay, step, Variant);

    /// <summary>
    /// Adds three elements: open the backpack, choose the item, take it in hand. Each counts as
    /// done when the item is already held, so a player who got there another way isn't led back.
    /// </summary>
    private LessonPlan TakeFromBackpack(LessonPlan plan, Item item)
    {
        plan.Point(
            Hud(GameHud.InventoryButton), "Backpack*", InPlay(() => inventory.IsLive || TutorialProgress.IsHolding(item)), Aligment.BottomLeft);
        // Must come before Choose, which changes what Last returns.
        plan.Root.Add(new TutorialOpenMenuCompleter { tutorialElement = plan.Last });
        Choose(plan, inventory, inventory.itemList, $"Choose{item.AssetName}", () => TutorialProgress.IsHolding(item));
        var use = Scene.Find<ItemInteractionView>().useButton;
        plan.Point(use.Rect, "TakeInHand", While(use, () => TutorialProgress.IsHolding(item)), Aligment.TopLeft).AroundLine();
        return plan.WhileDone();
    }

    /// <returns>Whether the view has the current story step's item selected.</returns>
    private static Func<bool> Choose<TView>(LessonPlan plan, TView view, RecyclingList list, string key, Func<bool>? isDone = null)
        where TView : Component, ISelectableItemContainer
    {
        // The handler below keeps the latest selected id. Say the current step's id is 12:
        // choosing 12 makes IsChosen true, choosing 15 makes it false, and so does closing the
        // view, although the id stays stored.
        var selected = -1;
        view.OnSelectedItemChanged += itemId => selected = itemId;
        var cell = new InventoryItemSelectorTutorialElement
        {
            itemList = list,
            HolePosition = list.Rect,
            AligmentData = Aligment.BottomRight,
            SizeMultiplier = LessonPlan.Room,
        };
        plan.Point(cell, key, While(view, () => IsChosen() || isDone?.Invoke() == true));
        plan.Root.Add(
            new TutorialInventoryItemSelectedCallback { itemSelectorsCallback = [view] }).OnTutorialItemSelected.Wire(cell.CompleteElement);
        return IsChosen;

        bool IsChosen() => view.IsLive && selected == TutorialProgress.CurrentQuestStepId;
    }

    private LessonPlan TakeFromWheel(LessonPlan plan, Item weapon, string key)
    {
        // The slot follows from the weapon's type. The wheel may be closed while this runs, so
        // inactive buttons are searched as well, and First throws if no button has that number.
        var slotNumber = ItemsCollection.GetEquipmentSlotsToType(weapon.AdditionalType);
        var slot = Scene.Find<ItemSelectorViewController>().Object.GetAllInChildren<EquipmentSlotButton>(includeInactive: true)
            .First(button => button.EquipmentSlotNr == slotNumber);
        var equipper = plan.Root.Add(new TutorialItemSlotEquipper
        {
            itemToEquipp = weapon,
            equipmentSlotButton = slot,
            tutorialController = plan.Lesson,
        });
        plan.Lesson.OnTutorialInit.Wire(equipper.CheckAndAdjustTutorialConditions);
        PointAtWheel(plan, key, InPlay(() => slot.IsLive));
        // Last is still the wheel element here, so this line has to stay ahead of the one that
        // points at the slot.
        plan.Root.Add(new TutorialMenuDisabler { tutorialElements = [plan.Last] });
        plan.Point(UiRect.Of(slot.icon.Object), "Slot*", new(() => IsPlaying && CanBeChosen(slot)));
        // From here on Last is the slot element: it is what HoldAtWheel works on, and what taking
        // the weapon in hand completes.
        HoldAtWheel(plan);
        plan.Root.Add(new TutorialItemHolderCompleter { itemInHandToComplete = weapon, tutorialController = plan.Lesson })
            .OnTutorialWeaponEquipped.Wire(plan.Last.CompleteElement);
        return plan;
    }

    /// <summary>
    /// The slot must have a save pointer of zero or more. With the wheel closed that is enough;
    /// with it open the slot itself must be live too.
    /// </summary>
    private static bool CanBeChosen(EquipmentSlotButton slot) =>
        PlayerSaveController.GetPointerFromEquipmentSlot(slot.EquipmentSlotNr) >= 0 && (slot.IsLive || !HUDManager.Instance.IsWheelOpened);

    /// <summary>A choice that misses would close the wheel, and leave the lesson pointing at nothing.</summary>
    private static void HoldAtWheel(LessonPlan plan)
    {
        var element = plan.Last;
        var opener = plan.Root.Add(new ClickedButtonInput { controlPathInternal = "<Keyboard>/q" });
        plan.Root.Add(new TutorialWheelHolder { wheelTutorialElement = element, openAction = opener });

        var movement = plan.Root.Add(new TutorialPlayerMovementComponent());
        // The state set at the start is undone on both ways out; a lesson cancelled halfway would
        // otherwise leave it on.
        element.OnTutorialElementStarted += () => movement.SetMovementState(true);
        element.OnTutorialElementCancel += () => movement.SetMovementState(false);
        element.OnTutorialElementCompleted += () => movement.SetMovementState(false);
    }

    private UiRect Hud(string name) => UiRect.Of(Scene.Find<MobileGUIManager>().Object.Find(name)!);

    /// <summary>
    /// The marker asks the function for its place during play, so it can follow the player or a
    /// thing; null means there is nothing to point at.
    /// </summary>
    private UiRect Spot(Func<Vector3?> position, float size)
    {
        var spot = Ui.Area().Sized(size).Floating().With(new TutorialWorldTarget { screen = spots, position = position });
        spots.Holding(spot);
        return spot;
    }

    private static PressHoldController SlidingFinger(UiRect over)
    {
        // The track fills the given area and starts hidden. The finger's path runs from one empty
        // area to another shifted by 70 and 30, so the stroke it shows goes mostly sideways.
        var track = Ui.Area(
            Ui.Area().Floating().As(out var start),
            Ui.Area().Floating().Shifted(70, 30).As(out var end),
            Ui.Circle(Theme.Accent.WithAlpha(0.8f), 30).Floating().As(out var finger)).Stretched().Hidden();
        over.Holding(track);
        return track.Object.Add(new PressHoldController { startTransform = start, endTransform = end, image = finger });
    }
}
