using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Headset;

/// <summary>Finds out which keys do something now, and what.</summary>
internal sealed class KeyHints(SimulatedHeadset headset)
{
    private const float WorthHealing = 0.7f;

    private State now;

    private SimulatedHand Main => headset.Main;

    /// <summary>The hand on something that stays where it is.</summary>
    private SimulatedHand? OnHandle => IsOnHandle(headset.Right) ? headset.Right : IsOnHandle(headset.Left) ? headset.Left : null;

    public IEnumerable<Hint> Shown => Enum.GetValues<Hint>().Where(Has);

    public bool Has(Hint hint) => (now.Hints & Bit(hint)) != 0;

    /// <summary>Whether anything has changed since it was last asked.</summary>
    public bool Update()
    {
        var before = now;
        now = new State { Language = UserGameSettings.Settings.language, Legends = Inputs.Keyboard.Legends };

        // Whoever has a line out has no hand free.
        if (Fishing.RodIn(Main) is { IsFishing: true } rod)
        {
            Add(Fishing.WhatFor(rod));
            return now != before;
        }

        now.Home = BodyPlaces.FindNumberOf(Main.Held);
        AddHand(headset.Left, Hint.TakeLeft, Hint.FitLeft, Hint.PutDownLeft, Hint.LetGoLeft);
        AddHand(headset.Right, Hint.TakeRight, Hint.FitRight, Hint.PutDownRight, Hint.LetGoRight);
        if (OnHandle is { } hand)
            AddHandle(hand);
        else
            AddBody();
        AddClick(Tooling.HandFor(Main));
        AddGun();
        AddOffer();
        return now != before;
    }

    public string WordsFor(Hint hint) => hint == Hint.Use ? WordsForOffer() : LocalizationController.Text($"Headset_{hint}");

    public string KeyOf(Hint hint) => hint switch
    {
        Hint.Throw => "<key=G>",
        Hint.Climb => "<key=W>",
        Hint.Move => "<key=W> <key=S>",
        Hint.Turn => Picture("MouseWheel"),
        Hint.Stash => "9",
        Hint.FitLeft or Hint.PutDownLeft or Hint.LetGoLeft or Hint.TakeLeft => "<key=Q>",
        Hint.PickUpCatch or Hint.PutAwayOther => Main.IsLeft ? "<key=E>" : "<key=Q>",
        Hint.TakeOver => Main.IsLeft ? "<key=Q>" : "<key=E>",
        Hint.FitRight or Hint.PutDownRight or Hint.LetGoRight or Hint.TakeRight => "<key=E>",
        Hint.Use or Hint.PourBeside or Hint.TurnRound => "<key=F>",
        Hint.Holsters => string.Join(' ', Enumerable.Range(1, BodyPlaces.Holsters).Where(number => (now.Filled & (1 << number)) != 0)),

        // The key of the backpack does it as well, unless the other hand has something for that.
        Hint.PutAway => Has(Hint.Stash) ? $"{now.Home}" : $"{now.Home} / 9",
        Hint.Heal => $"{now.Remedy}",
        Hint.Wheel => "Tab",
        Hint.Reload => "<key=R>",
        Hint.Aim => Picture("MouseRight"),
        _ => Picture("MouseLeft"),
    };

    /// <summary>An icon says the same in every language.</summary>
    private static string Picture(string icon) => $"<size=125%><sprite={icon}></size>";

    private static long Bit(Hint hint) => 1L << (int)hint;

    /// <summary>A climber stays on the wall while a hand is on its way to the next hold.</summary>
    private static bool IsOnHandle(SimulatedHand hand) => hand.IsOnHandle || hand.Held is { IsClimbable: true };

    /// <summary>Whether the key of a hand puts away what it holds, as that cannot be laid down.</summary>
    private static bool HangsUp(SimulatedHand hand) =>
        hand is { Held: { } held, CanLetGo: false, IsHelping: false } && BodyPlaces.FindNumberOf(held) is not null;

    private static bool TakesMore(PLMGrabbable gun) => gun.Get<WeaponReloadController>() is not { } loading || GuidedReloading.IsOfUse(loading);

    private void Add(Hint hint, bool isOfUse = true) => now.Hints |= isOfUse ? Bit(hint) : 0;

    /// <summary>What the key of a hand does with it.</summary>
    private void AddHand(SimulatedHand hand, Hint take, Hint fit, Hint putDown, Hint letGo)
    {
        if (hand.Held is not { } held)
            Add(take, CanTakeWith(hand));
        else if (IsOnHandle(hand))
            Add(letGo);
        else if (headset.Sight.FindSocketFor(held) is not null)
            Add(fit);
        else
            Add(putDown, CanPut(hand) && (now.Home is null || !hand.IsMain));
    }

    /// <summary>How a hand moves what it has hold of, or the player along it.</summary>
    private void AddHandle(SimulatedHand hand)
    {
        if (hand.Held is { IsClimbable: true })
        {
            Add(Hint.Climb);
            return;
        }

        Add(Hint.Move);
        if (hand.Grabber is { IsLineGrab: true })
            Add(Hint.Slide);
        else
            Add(Hint.Turn, hand.Held?.GetInParents<PLMPhysicsDrawer>() is null);
    }

    /// <summary>What goes to the player's body, comes from there, or is thrown.</summary>
    private void AddBody()
    {
        now.Filled = Main.Held is null ? BodyPlaces.FindFilled(Main.Other.Held) : 0;
        now.Remedy = IsHealingWorthwhile() ? BodyPlaces.FindNumberOfRemedy() : null;
        Add(Hint.Holsters, now.Filled != 0);
        Add(Hint.Heal, now.Remedy is not null);
        Add(Hint.PutAway, now.Home is not null);
        Add(Hint.PutAwayOther, HangsUp(Main.Other));
        Add(Hint.TakeOver, Main.Held is null && !CanTakeWith(Main) && Taking.FindPassed(Main.Other) is not null);
        Add(Hint.Stash, Gear.GoesInBackpack(headset.Left.Held) || Gear.GoesInBackpack(headset.Right.Held));
        Add(Hint.Throw, (CanPut(headset.Left) || CanPut(headset.Right)) && !Gear.IsThrowable(Main.Held));
        Add(Hint.Wheel, !Gear.IsGun(Main.Held));
    }

    /// <summary>A click does one thing only.</summary>
    private void AddClick(SimulatedHand hand)
    {
        if (Tooling.WhatFor(hand) is { } deed)
        {
            Add(deed);
            return;
        }

        Add(Hint.Draw, Wielding.HasBow(hand) || (hand.IsHelping && Gear.IsBow(hand.Other.Held)));
        if (Consuming.IsAtWater(hand))
            Add(Hint.Fill);
        else
            Add(Hint.Consume, Gear.IsFood(hand.Held) && !Consuming.IsEmpty(hand));
        Add(Hint.Strike, Gear.IsBlade(hand.Held));
        Add(Hint.Hurl, Gear.IsThrowable(hand.Held));
        Add(Hint.Fire, Gear.IsGun(Main.Held));
    }

    private void AddGun()
    {
        if (Main.Held is not { } gun || !Gear.IsGun(gun))
            return;

        Add(Hint.Aim);
        Add(Hint.Reload, TakesMore(gun));
    }

    /// <summary>What the world offers.</summary>
    private void AddOffer()
    {
        var isOffered = false;
        if (Pouring.IsBesideTank(Main.Other))
            Add(Hint.PourBeside);
        else if (PlaySpace.Player?.Get<PlayerInteracter>() is { Offer: not null, OfferedType: var type }
            && !(type == InteractionType.Talk && NPCTalkController.IsAnyNPCTalking))
        {
            (now.Offer, isOffered) = (type, true);
            now.Prompt = type == InteractionType.Talk ? HUDManager.Current?.NpcBadgeController.Prompt : null;
            Add(Hint.Use);
        }

        Add(Hint.TurnRound, !isOffered && Main.Held?.Object.Get<PLMGrabPointSwapper>() is not null);
    }

    /// <summary>A hand on the other's gun or bowstring has nothing of its own.</summary>
    private static bool CanPut(SimulatedHand hand) => hand is { CanLetGo: true, IsHelping: false };

    private bool IsHealingWorthwhile() =>
        PlayerIdentity.LocalPlayerInstance is { IsAlive: true, Health.HpRatio: < WorthHealing } && !Gear.IsFood(Main.Held);

    /// <summary>
    /// Either hand takes what one of them points at, or what lies just beside the dot, unless the player looks at what they would open.
    /// </summary>
    private bool CanTakeWith(SimulatedHand hand) =>
        headset.Sight.CanTake
        || Skewering.FindRoast(hand) is not null
        || (!headset.Sight.IsOnUsable
            && ((hand.LootInView ?? hand.Other.LootInView ?? Skewering.FoodOn(hand.Other)) is not null || headset.Sight.CanTakeNearby));

    /// <summary>The same as the sign over the thing or the person, in the middle of a line.</summary>
    private string WordsForOffer()
    {
        var words = now.Prompt ?? LocalizationController.Text($"Hud_Interact_{now.Offer}");
        return words.Length == 0 ? words : char.ToLowerInvariant(words[0]) + words[1..];
    }

    /// <param name="Language">The words change with it.</param>
    /// <param name="Legends">The names of the keys.</param>
    /// <param name="Hints">One bit each.</param>
    /// <param name="Home">The key that puts away what the better hand holds.</param>
    /// <param name="Remedy">The key that takes something for wounds.</param>
    /// <param name="Filled">The keys that take something from the body, as the bits of their numbers.</param>
    /// <param name="Offer">What the world offers, which a person may put in words of their own.</param>
    private record struct State(
        Language Language,
        IReadOnlyDictionary<Key, string> Legends,
        long Hints,
        int? Home,
        int? Remedy,
        int Filled,
        InteractionType Offer,
        string? Prompt);
}
