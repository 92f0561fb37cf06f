using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Headset;

/// <summary>What the window shows on top of what the eyes see: a dot, a ring round what can be taken, and the keys that do something now.</summary>
internal sealed class HeadsetView(SimulatedHeadset headset)
{
    private const int Order = 900;
    private const float DotSize = 6;
    private const float RingSize = 26;
    private const float StrongestBuzz = 60;
    private const float RefusalSeconds = 1.2f;
    private const float WorthHealing = 0.7f;
    private const float WidestKeys = 1200;
    private const string KeyGap = "      ";

    /// <summary>What an angler has to be told at once, and would feel in real hands or see out of the corner of an eye.</summary>
    private static readonly Hint[] Catch = [Hint.Reel, Hint.LetFight, Hint.PickUpCatch, Hint.CastAgain];

    private static readonly Color Warning = new(1, 0.6f, 0.3f);

    private SceneObject? root;
    private Image dot = null!;
    private Image buzz = null!;
    private Image keyPlate = null!;
    private Label keys = null!;
    private Label refusal = null!;
    private Label catching = null!;
    private long shownHints;
    private (InteractionType Type, string? Prompt) shownOffer;
    private int? shownHome;
    private int? shownRemedy;
    private int shownFilled;
    private int shownRefusals;
    private int shownMoves;
    private float refusedUntil;

    private FishingRodCast? LineOut => Fishing.RodIn(headset.Main) is { IsFishing: true } rod ? rod : null;

    private bool CanTake => headset.Sight.Thing is not null || headset.Sight.IsOnBag;

    public void Update()
    {
        var shown = root.OrNull() ?? Build();
        shown.SetActive(headset.ShowsHelp && !Panel.IsOpen && PlaySpace.Player is not null && !HUDManager.IsCovered);
        if (!shown.IsActive)
            return;

        // Whoever looks along a gun means to shoot, and needs to see its sights.
        var isRing = CanTake && headset.Head.Sighted is null;
        var size = new Vector2(isRing ? RingSize : DotSize);
        dot.Rect.Size = size;
        (dot.IsHollow, dot.CornerRadius) = (isRing, size.X / 2);

        // It would lie on the float that it was cast at, and beside the ring where a gun points nobody would know which to trust.
        dot.Enabled = LineOut is null && HUDManager.Current is not VRHUDManager { IsAimShown: true };
        ShowBuzz();
        ShowHints();
        ShowRefusal();
    }

    private static void Place(UiRect rect, Vector2 point, Vector2 shift, Vector2 size)
    {
        rect.Size = size;
        rect.Pin(point, shift);
    }

    private SceneObject Build()
    {
        root = new SceneObject("HeadsetView");
        root.Add(new PLMDontDestroy());
        UiRect.Of(root);
        root.Add(new UiGroup { BlocksPointer = false });
        root.Add(new UiCanvas { Order = Order, TakesFocus = false });
        dot = root.Child("Dot").Add(new Image { BorderWidth = 2, BorderColor = Color.White });
        Place(dot.Rect, new(0.5f, 0.5f), default, new(DotSize));
        buzz = root.Child("Buzz").Add(new Image { IsHollow = true, BorderWidth = 2, BorderColor = Color.White.WithAlpha(0.6f) });
        Place(buzz.Rect, new(0.5f, 0.5f), default, default);

        // Hands come up from below, and the game's own signs begin further down.
        keyPlate = root.Child("Keys").Add(new Image { Color = new Color(0.03f, 0.05f, 0.07f, 0.8f), CornerRadius = 8 });
        keys = keyPlate.Object.Child("Text").Add(new Label { Size = 15, Align = Align.Center });
        refusal = root.Child("Refusal").Add(new Label { Size = 18, Align = Align.Center, Look = TextLook.Outlined });
        Place(refusal.Rect, new(0.5f, 0.5f), new(0, -44), new(400, 30));
        catching = root.Child("Catching").Add(new Label { Size = 22, Align = Align.Center, Look = TextLook.Outlined });
        Place(catching.Rect, new(0.5f, 0.5f), new(0, 60), new(500, 36));
        return root;
    }

    /// <summary>What would be felt in the hands: a ring round the dot, the wider the stronger.</summary>
    private void ShowBuzz()
    {
        var strength = MathF.Max(headset.Left.Buzz, headset.Right.Buzz);
        buzz.Enabled = strength > 0;
        buzz.Rect.Size = new Vector2(DotSize + StrongestBuzz * strength);
        buzz.CornerRadius = buzz.Rect.Size.X / 2;
    }

    private void ShowHints()
    {
        var (left, right) = (headset.Left.Held is not null, headset.Right.Held is not null);

        // A hand on the other's gun or bowstring has nothing of its own.
        var (canPutLeft, canPutRight) = (headset.Left is { CanLetGo: true, IsHelping: false }, headset.Right is { CanLetGo: true, IsHelping: false });
        var (fitsLeft, fitsRight) = (Fits(headset.Left), Fits(headset.Right));
        var hasGun = Gear.IsGun(headset.Main.Held);
        var interacter = PlaySpace.Player?.Get<PlayerInteracter>();
        var canUse = interacter is { Offer: not null };
        var offer = (Type: interacter?.OfferedType ?? InteractionType.None, Prompt: default(string));
        if (offer.Type == InteractionType.Talk)
            offer.Prompt = HUDManager.Current?.NpcBadgeController.Prompt;
        var canPour = Pouring.IsBesideTank(headset.Main.Other);

        // A click does one thing only.
        var clicking = Tooling.HandFor(headset.Main);
        var deed = Tooling.WhatFor(clicking);
        var clicked = deed is null ? clicking.Held : null;
        var draws = deed is null && (Wielding.HasBow(clicking) || (clicking.IsHelping && Gear.IsBow(clicking.Other.Held)));
        var onHandle = IsOnHandle(headset.Right) ? headset.Right : IsOnHandle(headset.Left) ? headset.Left : null;
        var isClimbing = onHandle?.Held is { IsClimbable: true };
        var home = BodyPlaces.FindNumberOf(headset.Main.Held);
        var remedy = IsHealingWorthwhile() ? BodyPlaces.FindNumberOfRemedy() : null;
        var filled = headset.Main.Held is null && onHandle is null ? BodyPlaces.FindFilled(headset.Main.Other.Held) : 0;
        var hurls = Gear.IsThrowable(clicked);
        var hints = Bit(Hint.Throw, (canPutLeft || canPutRight) && onHandle is null && !hurls)
            | Bit(Hint.Climb, isClimbing) | Bit(Hint.Move, onHandle is not null && !isClimbing)
            | Bit(Hint.Turn, onHandle is { Grabber.IsLineGrab: false } && !isClimbing) | Bit(Hint.Slide, onHandle is { Grabber.IsLineGrab: true })
            | Bit(Hint.Stash, Gear.GoesInBackpack(headset.Left.Held) || Gear.GoesInBackpack(headset.Right.Held))
            | Bit(Hint.Heal, remedy is not null)
            | Bit(Hint.FitLeft, fitsLeft) | Bit(Hint.FitRight, fitsRight)
            | Bit(Hint.LetGoLeft, IsOnHandle(headset.Left)) | Bit(Hint.LetGoRight, IsOnHandle(headset.Right))
            | Bit(Hint.PutDownLeft, canPutLeft && !fitsLeft && !IsOnHandle(headset.Left) && (home is null || !headset.Main.IsLeft))
            | Bit(Hint.PutDownRight, canPutRight && !fitsRight && !IsOnHandle(headset.Right) && (home is null || headset.Main.IsLeft))
            | Bit(Hint.TakeLeft, !left && CanTakeWith(headset.Left))
            | Bit(Hint.TakeRight, !right && CanTakeWith(headset.Right)) | Bit(Hint.Use, canUse && !canPour)
            | Bit(Hint.PourBeside, canPour)
            | (deed is { } click ? Bit(click, true) : 0)
            | Bit(Hint.TurnRound, !canUse && headset.Main.Held?.Object.Get<PLMGrabPointSwapper>() is not null)
            | Bit(Hint.Strike, clicked is not null && Gear.IsBlade(clicked)) | Bit(Hint.Hurl, hurls) | Bit(Hint.Draw, draws)
            | Bit(Hint.Fill, deed is null && Consuming.IsAtWater(clicking))
            | Bit(Hint.Consume, Gear.IsFood(clicked) && !Consuming.IsAtWater(clicking) && !Consuming.IsEmpty(clicking))
            | Bit(Hint.TakeOver, CanTakeOver()) | Bit(Hint.PutAwayOther, HangsUp(headset.Main.Other))
            | Bit(Hint.Fire, hasGun && deed is null) | Bit(Hint.Aim, hasGun)
            | Bit(Hint.Reload, hasGun && TakesMore(headset.Main.Held!)) | Bit(Hint.Holsters, filled != 0)
            | Bit(Hint.PutAway, home is not null) | Bit(Hint.Wheel, !hasGun && onHandle is null);

        // Whoever has a line out has no hand free.
        if (LineOut is { } rod)
            hints = Bit(Fishing.WhatFor(rod), true);
        if (hints == shownHints && offer == shownOffer && home == shownHome && remedy == shownRemedy && filled == shownFilled)
            return;

        (shownHints, shownOffer, shownHome, shownRemedy, shownFilled) = (hints, offer, home, remedy, filled);
        var shown = Enum.GetValues<Hint>().Where(hint => (hints & Bit(hint, true)) != 0).ToLookup(Catch.Contains);
        catching.Text = string.Join('\n', shown[true].Select(hint => $"{WordsFor(hint)}   {KeyOf(hint)}"));

        // What the hands do most comes first.
        keys.Text = string.Join(KeyGap, shown[false].Reverse().Select(hint => $"<b><color=#FFC65A>{KeyOf(hint)}</color></b>  {WordsFor(hint)}"));
        catching.Color = (hints & Bit(Hint.LetFight, true)) != 0 ? Warning : Color.White;
        var width = MathF.Min(keys.MeasureWidth(), WidestKeys);
        var size = new Vector2(width, keys.MeasureHeight(width));
        keyPlate.Enabled = keys.Text.Length > 0;
        Place(keys.Rect, new(0.5f, 0.5f), default, size);
        Place(keyPlate.Rect, new(0.5f, 1), new(0, -6), size + new Vector2(28, 8));
    }

    private void ShowRefusal()
    {
        var count = headset.Left.RefusalCount + headset.Right.RefusalCount;
        if (count != shownRefusals && (headset.Right.Refusal ?? headset.Left.Refusal) is { } reason)
        {
            refusal.Text = LocalizationController.Text($"Headset_{reason}");
            (shownRefusals, refusedUntil) = (count, Time.SteadyNow + RefusalSeconds);
        }

        if (headset.Moved is var (moves, name, key) && moves != shownMoves)
        {
            refusal.Text = LocalizationController.Text("Headset_HangsElsewhere", name, key);
            (shownMoves, refusedUntil) = (moves, Time.SteadyNow + 2 * RefusalSeconds);
        }

        refusal.Enabled = Time.SteadyNow < refusedUntil;
    }

    private bool IsHealingWorthwhile() =>
        PlayerIdentity.LocalPlayerInstance is { IsAlive: true, Health.HpRatio: < WorthHealing } && !Gear.IsFood(headset.Main.Held);

    /// <summary>Either hand takes what one of them points at.</summary>
    private bool CanTakeWith(SimulatedHand hand) =>
        CanTake || (hand.LootInView ?? hand.Other.LootInView ?? Skewering.FoodOn(hand.Other)) is not null;

    /// <summary>Whether the better hand is free for what the other holds, and would take nothing else.</summary>
    private bool CanTakeOver() =>
        headset.Main.Held is null && !CanTakeWith(headset.Main) && Taking.FindPassed(headset.Main.Other) is not null;

    /// <summary>Whether the key of a hand puts away what it holds, as that cannot be laid down.</summary>
    private static bool HangsUp(SimulatedHand hand) =>
        hand is { Held: { } held, CanLetGo: false, IsHelping: false } && BodyPlaces.FindNumberOf(held) is not null;

    /// <summary>A climber stays on the wall while a hand is on its way to the next hold.</summary>
    private static bool IsOnHandle(SimulatedHand hand) => hand.IsOnHandle || hand.Held is { IsClimbable: true };

    /// <summary>Whether what a hand holds belongs where the player looks.</summary>
    private bool Fits(SimulatedHand hand) => hand.Held is { } held && headset.Sight.FindSocketFor(held) is not null;

    private static bool TakesMore(PLMGrabbable gun) => gun.Get<WeaponReloadController>() is not { } loading || GuidedReloading.IsOfUse(loading);

    private static long Bit(Hint hint, bool isSet) => isSet ? 1L << (int)hint : 0;

    private string WordsFor(Hint hint) => hint == Hint.Use ? WordsForOffer() : LocalizationController.Text($"Headset_{hint}");

    /// <summary>The same as the sign over the thing or the person, in the middle of a line.</summary>
    private string WordsForOffer()
    {
        var words = shownOffer.Prompt ?? LocalizationController.Text($"Hud_Interact_{shownOffer.Type}");
        return words.Length == 0 ? words : char.ToLowerInvariant(words[0]) + words[1..];
    }

    private string KeyOf(Hint hint) => hint switch
    {
        Hint.Throw => "G",
        Hint.Climb => "W",
        Hint.Move => "W S",
        Hint.Turn => "Scroll",
        Hint.Stash => "9",
        Hint.FitLeft or Hint.PutDownLeft or Hint.LetGoLeft or Hint.TakeLeft => "Q",
        Hint.PickUpCatch or Hint.PutAwayOther => headset.Main.IsLeft ? "E" : "Q",
        Hint.TakeOver => headset.Main.IsLeft ? "Q" : "E",
        Hint.FitRight or Hint.PutDownRight or Hint.LetGoRight or Hint.TakeRight => "E",
        Hint.Use or Hint.PourBeside or Hint.TurnRound => "F",
        Hint.Holsters => string.Join(' ', Enumerable.Range(1, BodyPlaces.Holsters).Where(number => (shownFilled & (1 << number)) != 0)),
        Hint.PutAway => $"{shownHome}",
        Hint.Heal => $"{shownRemedy}",
        Hint.Wheel => "Tab",
        Hint.Reload => "R",
        Hint.Aim => "RMB",
        _ => "LMB",
    };
}
