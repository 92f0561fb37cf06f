/*
 * Builds the window of daily gifts and the controller that offers it. Day is the template of one
 * gift cell, and Add puts the dialog on a child object while the controller goes on the root. The
 * strip component links the two: it holds the cell prefab, the buttons and the grid, and its
 * methods answer the claim button. Gleam adds a moving shine to that button.
 */
namespace Verdane.Content.Screens;

/// <summary>The strip of daily gifts.</summary>
internal static class LoginRewardWindow
{
    private const float CellHeight = 128;

    /// <summary>
    /// The widgets are laid out first, since the cell component below needs the references they
    /// hand out.
    /// </summary>
    private static readonly Template Day = new("LoginDay", root =>
    {
        root.Shows(Ui.Well(
            Ui.Small().Bold().Centered().As(out var day),
            Ui.Layers(
                Ui.Glow(Theme.Gold, 104).Floating().As(out var rewardGlow),
                Ui.Glow(Theme.Gold, 76).Floating().As(out var itemGlow),
                Ui.Icon(size: 72).Centered().As(out var picture)).Grow()).Pad(8).Height(CellHeight).Holding(
            Ui.Strong().Outlined().Docked(Dock.BottomRight, 8).As(out var amount),
            Ui.Cover(Theme.Scrim).Rounded(Theme.Radius)
                .Holding(Ui.Icon(Icons.Check, 44).Colored(Theme.Good).Docked(Dock.Center, 0)).As(out var claimed),
            Ui.Frame(Color.White, 2).As(out var frame)));
        // Claimed and default frames are both clear, so in those two states the white frame is
        // invisible. The glow colours differ mainly in strength, 0.35 against 0.08.
        root.Add(new DailyRewardCell
        {
            colorPalette = GamePalette.Colors,
            claimed = claimed.Object,
            itemImage = picture,
            itemAmountText = amount,
            itemAmount = amount.Object,
            itemGlow = itemGlow,
            rewardGlow = rewardGlow,
            frame = frame,
            dayText = day,
            glowColorActive = Theme.Gold.WithAlpha(0.35f),
            glowColorDefault = Color.White.WithAlpha(0.08f),
            dayTextColorClaimed = Theme.Faint,
            dayTextColorDefault = Theme.Muted,
            frameColorClaimed = Color.Clear,
            frameColorDefault = Color.Clear,
        });
    });

    /// <summary>The gift is offered when the object wakes.</summary>
    public static DailyRewardController Add(SceneObject root)
    {
        // The strip exists before the dialog because the dialog reads its cells per row and binds
        // the claim button to it.
        var strip = new DailyRewardUIController { rewardPrefab = Day.Get<DailyRewardCell>() };
        // The window is a child of its own, so closing it deactivates the dialog but leaves the
        // root, which carries the controller, active.
        var window = root.Child("LoginReward");
        window.Modal(ScreenOrders.Notice, Ui.Dialog(
            "Login_Title",
            Ui.Text("Login_Note").Muted(),
            Ui.Grid(strip.cellsInRow, Ui.Layers(Ui.Icon(Icons.ArrowRight, 36).Colored(Theme.Muted).Centered()).As(out var arrow))
                .As(out var days),
            Ui.Actions(
                strip.claimButton = Ui.Primary("Login_Claim", Icons.Gift).OnEscape(takesEnter: true).OnClick(strip.OnClaimReward),
                strip.closeButton = Ui.Button("Login_Close").OnEscape(takesEnter: true).OnClick(() => window.SetActive(false)))).Width(900));
        window.Add(new NoticeWindow());
        // Has to follow the dialog, whose construction assigns the claim button.
        Gleam(strip.claimButton);
        (strip.rewardsParent, strip.rewardArrow) = (days.Object, arrow.Object);
        // The strip joins the window only now, with its buttons, grid and arrow already filled in.
        // The delay of 600 seconds is ten minutes.
        return root.Add(new DailyRewardController
        {
            dailyRewardUIController = window.Add(strip),
            monthlyRewards = DailyRewards.Login,
            delayBetweenNextWindowVisibleInSeconds = 600,
            activateDelayInSecond = 0.5f,
        });
    }

    /// <summary>
    /// The shine is a pale upright bar, 22 by 110, inside a hidden area that floats over the
    /// button.
    /// </summary>
    private static void Gleam(Button button)
    {
        var gleam = Ui.Box(Color.White.WithAlpha(0.3f)).Sized(22, 110).Floating();
        var effect = Ui.Area(gleam).Floating().Hidden().With(new ButtonShineEffect { shineImage = gleam.Rect });
        button.Holding(effect);
        var tap = button.Object.Add(new HighlightTapController { effect = effect.Require<ButtonShineEffect>(), shineTarget = button.Rect });
        // Tying the start to the enable event makes the gleam begin anew whenever the button is
        // enabled, without a call from the window.
        button.Object.Add(new ComponentLifecycleEvents()).OnEnableEvent += tap.StartAnimating;
    }
}
