namespace Verdane.Headset;

/// <summary>What the free hand does for a gun in the main one: it steadies it, loads it, and works its pump or bolt.</summary>
internal sealed class GunKeys(SimulatedHeadset headset)
{
    /// <summary>Loading that comes to nothing ends by itself.</summary>
    private const float LongestLoading = 20;

    private bool wantsSupport;
    private bool wantsLoading;
    private bool isLoading;
    private float loadingEnds;

    /// <summary>
    /// One press of the load key asks for one loading. It waits for a gun that is still on its way to the hand, and whoever holds the key after
    /// the hand has slipped is asking again.
    /// </summary>
    private bool isPressAnswered;

    private bool isShotDue;

    private static KeyboardDevice Keyboard => Inputs.Keyboard;

    private static MouseDevice Mouse => Inputs.Mouse;

    public void Read()
    {
        var (hand, free) = (headset.Main, headset.Main.Other);
        var hasSlipped = !free.IsBusy && free.Refusal == Refusal.Blocked;
        isPressAnswered &= Keyboard.IsDown(Key.R) && !Keyboard.WentDown(Key.R) && !hasSlipped;
        if (!Gear.IsGun(hand.Held))
        {
            wantsSupport = wantsLoading = isLoading = false;
            return;
        }

        wantsSupport = (wantsSupport || Mouse.Right.WentDown) && Mouse.Right.IsDown;
        wantsLoading |= !isPressAnswered && (Keyboard.IsDown(Key.R) || Keyboard.WentDown(Key.R));
        isPressAnswered |= wantsLoading;
        if (Mouse.Left.WentDown)
            Fire(hand);
        if (free.IsBusy)
            return;

        // Whoever had to shoot between two rounds that they loaded still has the second in hand.
        if (Cycling.IsDue(hand) && (free.Held is null || Gear.IsAmmunition(free.Held)))
        {
            free.Do(Cycling.Work(free));
        }
        else if (wantsLoading)
        {
            (wantsLoading, isLoading, loadingEnds) = (false, true, Time.SteadyNow + LongestLoading);
            wantsSupport = Mouse.Right.IsDown;
            hand.ClearRefusal();
            free.Reload(() => isLoading && Time.SteadyNow < loadingEnds);
        }
        else if (wantsSupport && free.Held is null)
        {
            wantsSupport = false;
            free.Support(() => Mouse.Right.IsDown && !wantsLoading);
        }
    }

    /// <summary>
    /// Whoever clicks while the gun is lowered or turned aside shoots as soon as it is back on its target. The click that found it empty has
    /// had it loaded instead.
    /// </summary>
    public bool PullsTrigger(SimulatedHand hand)
    {
        var wantsShot = isShotDue || Mouse.Left.IsDown || Mouse.Left.WentDown;
        if (wantsShot)
            hand.Rouse();
        isShotDue = (isShotDue || Mouse.Left.WentDown) && hand.IsGunAside;
        return wantsShot && !hand.IsGunAside;
    }

    /// <summary>Whoever has to shoot now makes do with what is loaded, and loads a gun that has nothing left.</summary>
    private void Fire(SimulatedHand hand)
    {
        if (hand.Held!.Get<PLMFirearm>() is not { RequiresChamberedBullet: true, IsBulletChambered: false })
            wantsLoading = isLoading = false;
        else
            wantsLoading |= !hand.Other.IsBusy && !Cycling.IsDue(hand);
    }
}
