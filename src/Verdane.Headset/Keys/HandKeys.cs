namespace Verdane.Headset;

/// <summary>What each hand takes, puts down, throws, uses and hangs on the body.</summary>
internal sealed class HandKeys(SimulatedHeadset headset)
{
    private bool leftWaits;
    private bool rightWaits;

    public MovedGear Moved { get; } = new();

    private static KeyboardDevice Keyboard => Inputs.Keyboard;

    /// <summary>Has no hand put anything down for a key that is still held from before.</summary>
    public void Forget() => leftWaits = rightWaits = false;

    public void TakeOrPut()
    {
        TakeOrPut(headset.Left, Key.Q, ref leftWaits);
        TakeOrPut(headset.Right, Key.E, ref rightWaits);
        if (Keyboard.WentDown(Key.G))
            Throw();
    }

    public void UseOrStow()
    {
        if (Keyboard.WentDown(Key.F))
            UseThing(headset.Main, () => Keyboard.IsDown(Key.F));
        UseBody(Keyboard.IsDown(Key.Q) ? headset.Left : Keyboard.IsDown(Key.E) ? headset.Right : null);
    }

    private static void UseThing(SimulatedHand hand, Func<bool> goesOn)
    {
        if (!Pouring.IsBesideTank(hand.Other))
            hand.Do(Using.Use(hand, goesOn));
        else if (!hand.Other.IsBusy)
            hand.Other.Do(Pouring.Pour(hand.Other, Pouring.CanIn(hand.Other)!, goesOn));
    }

    /// <summary>
    /// What was found goes before what the player brought. Whoever has nothing in hand that stays in the backpack means the weapon.
    /// </summary>
    private static void Stash(SimulatedHand hand, bool isNamed)
    {
        // What the other hand has called is not there yet, and nobody means the weapon instead.
        var (held, load) = (hand.Held, hand.Other.Held);
        if (load is null && !isNamed && hand.Other.IsBusy && Gear.IsLoot(hand.Other.Wanted.OrNull()))
            return;

        var isOtherMeant = held is null
            || (!isNamed && !Gear.IsLoot(held) && (Gear.IsLoot(load) || (!Gear.GoesInBackpack(held) && Gear.GoesInBackpack(load))));
        var stashing = isOtherMeant ? hand.Other : hand;
        if (Gear.GoesInBackpack(stashing.Held))
            stashing.Stash();
        else
            HangUp(stashing);
    }

    private static void HangUp(SimulatedHand hand)
    {
        if (BodyPlaces.FindNumberOf(hand.Held) is { } number)
            hand.UseHolster(number - 1);
        else if (Gear.GoesInBackpack(hand.Held))
            hand.Stash();
        else
            hand.Refuse(hand.Held is null ? Refusal.EmptyHanded : hand.CanLetGo ? Refusal.WrongPlace : Refusal.StaysInHand);
    }

    /// <summary>The fish for which the other hand has the rod.</summary>
    private static PLMGrabbable? Caught(SimulatedHand angler) => Fishing.RodIn(angler) is { IsFishing: false } ? Fishing.FindCatch() : null;

    /// <summary>The arrow on the string of a bow, by its front.</summary>
    private static PLMGrabbable? Nocked(SimulatedHand from) => from.Held?.Get<PLMPhysicsBow>()?.Arrow.OrNull()?.ForwardGrabbable;

    private void UseBody(SimulatedHand? named)
    {
        for (var number = 0; number <= BodyPlaces.Holsters; number++)
        {
            if (!Keyboard.WentDown(Key.Digit1 + number))
                continue;

            leftWaits = rightWaits = false;
            if (number == BodyPlaces.Holsters)
                Stash(named ?? headset.Main, isNamed: named is not null);
            else if (named is not null)
                named.UseHolster(Moved.Follow(named, number));
            else
                UseHolster(Moved.Follow(headset.Main, number));
        }
    }

    /// <summary>
    /// Nobody says which hand they mean: a bow belongs in the other one, and the rest in the better. As a bow takes both, it makes way for the
    /// next weapon, and whatever is in the better hand for the bow.
    /// </summary>
    private void UseHolster(int number)
    {
        var (hand, place) = (headset.Main, BodyPlaces.Find(number));
        if (place?.HeldItem?.Get<PLMGrabbable>() is { } thing)
        {
            if (Gear.IsBow(thing) && hand.Held != thing)
                hand = hand.Other;
            if (!place.IsHolderEmpty && hand.Other.Held is { } held && (Gear.IsBow(thing) || (Gear.IsBow(held) && Gear.IsWeapon(thing))))
                hand.Other.Do(Stowing.Clear(hand.Other, held));
        }

        hand.UseHolster(number);
    }

    /// <summary>
    /// A hand that holds something waits until its key is let go, as that may first be held for a number, which says where the thing goes.
    /// </summary>
    private void TakeOrPut(SimulatedHand hand, Key key, ref bool waits)
    {
        if (Keyboard.WentDown(key))
        {
            waits = hand.Held is not null;
            if (!waits)
                TakeOrPut(hand);
        }

        if (!waits || Keyboard.IsDown(key))
            return;
        waits = false;
        TakeOrPut(hand);
    }

    private void TakeOrPut(SimulatedHand hand)
    {
        if (hand.Held is { } held && headset.Sight.FindSocketFor(held) is { } socket)
            hand.PutInto(socket);
        else if (hand.CanLetGo)
            hand.PutDown();
        else if (hand.Held is not null)
            HangUp(hand);
        else if (Skewering.FindRoast(hand) is { } roast)
            hand.Do(Skewering.TakeOff(hand, roast));
        else if (headset.Sight.Holder is not null)
            hand.Refuse(Refusal.HeldByFriend);
        else if (headset.Sight is { IsOnBag: true } or { IsOnUsable: true, Thing: null })
            UseThing(headset.Main, () => false);
        else if (Skewering.FoodOn(hand.Other) is { } food && (headset.Sight.Thing ?? food) == food)
            hand.Do(Skewering.TakeOff(hand, food));
        else if (FindMeantFor(hand) is { } thing)
            hand.Take(thing);

        // A door or a chest that is outlined is meant also by who looks just past it.
        else if (PlaySpace.Player?.Get<PlayerInteracter>() is { Offer.Target: DistanceInteractController })
            UseThing(headset.Main, () => false);
        else
            hand.Refuse(headset.Sight.IsOnHoldForOthers() ? Refusal.CannotClimb
                : headset.Sight.IsShortOfUsable ? Refusal.OutOfReach
                : headset.Sight.FindHolderNearby() is not null ? Refusal.HeldByFriend
                : headset.Sight.IsShortOfThing() ? Refusal.OutOfReach
                : Refusal.NothingToTake);
    }

    private PLMGrabbable? FindMeantFor(SimulatedHand hand) =>
        headset.Sight.Thing ?? hand.LootInView ?? Caught(hand.Other) ?? headset.Sight.FindNearby() ?? Taking.FindPassed(hand.Other)
            ?? Nocked(hand.Other) ?? Named();

    /// <summary>What the hands point at from where they rest, over which its name hangs. Of two, the one that the player looks at more.</summary>
    private PLMGrabbable? Named()
    {
        var (left, right) = (Meant(headset.Left), Meant(headset.Right));
        return left is null || right is null ? left ?? right : headset.Sight.IsCloserTo(left, right) ? left : right;

        PLMGrabbable? Meant(SimulatedHand hand) => hand.PointedAt is { } thing && headset.Sight.IsMeant(thing) ? thing : null;
    }

    private void Throw()
    {
        // Whoever has something else in the other hand does not mean the weapon.
        var (main, other) = (headset.Main, headset.Main.Other);
        var isMeant = main.CanLetGo && (!Gear.IsWeapon(main.Held!) || other.Held is not { } load || Gear.IsWeapon(load));
        var hand = isMeant || other.IsHelping || !other.CanLetGo ? main : other;
        if (hand.CanLetGo)
            hand.Throw(headset.Sight.Point);
        else if (hand.Held is not null)
            hand.Refuse(Refusal.StaysInHand);
    }
}
