using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>What the window shows on top of what the eyes see: a dot, a ring round what can be taken, and the keys that do something now.</summary>
internal sealed class HeadsetView(SimulatedHeadset headset)
{
    private const int Order = 900;
    private const float DotSize = 6;
    private const float RingSize = 26;
    private const float StrongestBuzz = 60;

    /// <summary>As long as it takes to notice a line and to read it.</summary>
    private const float RefusalSeconds = 2.4f;
    private const float WidestLine = 1200;
    private const int MostKeys = 5;
    private const string KeyGap = "      ";
    private const float KeyMargin = 6;

    /// <summary>For how long the keys stay aside, so that somebody who sways does not keep them moving.</summary>
    private const float SecondsAside = 1;

    /// <summary>What an angler has to be told at once, and would feel in real hands or see out of the corner of an eye.</summary>
    private static readonly Hint[] Catch = [Hint.Reel, Hint.LetFight, Hint.PickUpCatch, Hint.CastAgain];

    /// <summary>What makes room for what is before the player.</summary>
    private static readonly Hint[] AtAnyTime = [Hint.PutAway, Hint.Stash, Hint.Holsters, Hint.Throw, Hint.Wheel];

    private static readonly Color Warning = new(1, 0.6f, 0.3f);

    private readonly KeyHints hints = new(headset);
    private SceneObject? root;
    private Image dot = null!;
    private Image buzz = null!;
    private UiRect keyPlace = null!;
    private Image keyPlate = null!;
    private Label keys = null!;
    private Label refusal = null!;
    private Label catching = null!;
    private (int Left, int Right) shownRefusals;
    private int shownMoves;
    private float refusedUntil;
    private float asideUntil;

    private (int Left, int Right) RefusalCounts => (headset.Left.RefusalCount, headset.Right.RefusalCount);

    public void Update()
    {
        var shown = root.OrNull() ?? Build();
        shown.SetActive(!headset.HidesSigns && !Panel.IsOpen && PlaySpace.Player is not null && !HUDManager.IsCovered);
        if (!shown.IsActive)
        {
            // What came to nothing behind a panel is no news once that closes.
            (shownRefusals, refusedUntil) = (RefusalCounts, 0);
            return;
        }

        // Whoever looks along a gun means to shoot, and needs to see its sights.
        var isRing = headset.Sight.CanTake && headset.Head.Sighted is null;
        var size = new Vector2(isRing ? RingSize : DotSize);
        dot.Rect.Size = size;
        (dot.IsHollow, dot.CornerRadius) = (isRing, size.X / 2);

        // It would lie on the float that it was cast at, or on the watch, and beside the ring where a gun points nobody would know which to
        // trust.
        dot.Enabled = Fishing.RodIn(headset.Main) is not { IsFishing: true } && headset.Head.Nod is null
            && HUDManager.Current is not VRHUDManager { IsAimShown: true };
        ShowBuzz();
        ShowHints();
        MakeWayForNames();
        ShowRefusal();
    }

    private static bool IsOverName(UiRect mark) =>
        UnitInfoViewManager.Current.OrNull()?.CoversName(mark) == true
        || HUDManager.Current.OrNull()?.NpcBadgeController.IsUnder(mark) == true;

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
        keyPlace = UiRect.Of(root.Child("Keys"));
        keyPlate = keyPlace.Object.Child("Plate").Add(new Image { Color = new Color(0.03f, 0.05f, 0.07f, 0.94f), CornerRadius = 8 });
        keys = keyPlate.Object.Child("Text").Add(new Label { Size = 15, Align = Align.Center });
        refusal = root.Child("Refusal").Add(new Label { Size = 18, Align = Align.Center, Look = TextLook.Outlined });
        Place(refusal.Rect, new(0.5f, 0.5f), new(0, -44), new(WidestLine, 30));
        catching = root.Child("Catching").Add(new Label { Size = 22, Align = Align.Center, Look = TextLook.Outlined });
        Place(catching.Rect, new(0.5f, 0.5f), new(0, 60), new(500, 36));
        return root;
    }

    /// <summary>What would be felt in the hands: a ring round the dot, the wider the stronger.</summary>
    private void ShowBuzz()
    {
        var strength = MathF.Max(headset.Left.Fingers.Buzz, headset.Right.Fingers.Buzz);
        buzz.Enabled = strength > 0;
        buzz.Rect.Size = new Vector2(DotSize + StrongestBuzz * strength);
        buzz.CornerRadius = buzz.Rect.Size.X / 2;
    }

    private void ShowHints()
    {
        if (!hints.Update())
            return;

        var shown = hints.Shown.ToLookup(Catch.Contains);
        catching.Text = string.Join('\n', shown[true].Select(Describe));
        catching.Color = hints.Has(Hint.LetFight) ? Warning : Color.White;

        // What the hands do most comes first.
        var listed = shown[false].Reverse().OrderBy(static hint => Array.IndexOf(AtAnyTime, hint)).Take(MostKeys);
        keys.Text = string.Join(KeyGap, listed.Select(Describe));
        var width = MathF.Min(keys.MeasureWidth(), WidestLine);
        var size = new Vector2(width, keys.MeasureHeight(width));
        keyPlate.Enabled = keys.Text.Length > 0;
        Place(keys.Rect, new(0.5f, 0.5f), default, size);
        Place(keyPlace, new(0.5f, 1), new(0, -KeyMargin), size + new Vector2(28, 8));
        keyPlate.Rect.Size = keyPlace.Size;
    }

    /// <summary>The name of whoever stands close hangs up there too. Then the keys are at the lower edge.</summary>
    private void MakeWayForNames()
    {
        if (keyPlate.Enabled && IsOverName(keyPlace))
            asideUntil = Time.SteadyNow + SecondsAside;
        var way = UiRect.Of(root!).Size.Y - keyPlace.Size.Y - 2 * KeyMargin;
        keyPlate.Rect.Pin(new(0.5f, 0.5f), new(0, Time.SteadyNow < asideUntil ? -way : 0));
    }

    private string Describe(Hint hint) => $"<b><color=#FFC65A>{hints.KeyOf(hint)}</color></b>  {hints.WordsFor(hint)}";

    private void ShowRefusal()
    {
        // The other hand may still have an old reason.
        var counts = RefusalCounts;
        var hand = counts.Right != shownRefusals.Right ? headset.Right : headset.Left;
        if (counts != shownRefusals && hand.Refusal is { } reason)
        {
            var holder = headset.Sight.Holder ?? headset.Sight.FindHolderNearby();
            refusal.Text = LocalizationController.Text($"Headset_{reason}", Markup.Escape(holder?.PlayerName ?? ""));
            refusedUntil = Time.SteadyNow + RefusalSeconds;
        }

        shownRefusals = counts;

        if (headset.Moved is var (moves, name, key) && moves != shownMoves)
        {
            refusal.Text = LocalizationController.Text("Headset_HangsElsewhere", name, key);
            (shownMoves, refusedUntil) = (moves, Time.SteadyNow + RefusalSeconds);
        }

        refusal.Enabled = Time.SteadyNow < refusedUntil;
    }
}
