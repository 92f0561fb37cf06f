/*
 * Describes the notifications and builds the two displays that show them. Top, Warning and Side
 * make the entries of All, each pairing a type with a display, a view template and its texts; Add
 * gives that list to the mediator and creates one display for the announcements and one for the
 * feed. The templates go through Announce or Feed to Frame, which sets the size and adds the view.
 * Static fields are set in the order written, so the templates have to stand before All, which
 * would otherwise take them as null.
 */
namespace Verdane.Content.Screens;

/// <summary>The announcements at the top of the screen, and the feed of small news at its side.</summary>
internal static class Notifications
{
    public const float AnnouncementWidth = 364;
    private const float FeedWidth = 232;
    private const float FeedHeight = 48;

    private static readonly Template Announcement = new("Announcement", root => Announce(root, new PlayerNotification(), 72, null));

    /// <summary>
    /// Keeps the look of an announcement and adds the two orders between which it can stand;
    /// Warning relies on it for notices over open windows.
    /// </summary>
    private static readonly Template Refusal = Announcement.Variant("Refusal", root =>
        root.Add(new NotificationInFront { order = ScreenOrders.Notice, restingOrder = HudOrders.Notifications }));

    private static readonly Template RewardAnnouncement = new("RewardAnnouncement", root =>
    {
        // The same list goes to the view and, as the last row, into the column, for which the
        // height is 92 and not 72.
        var rewards = Ui.RewardList();
        Announce(root, new PlayerRewardNotification { rewardList = rewards }, 92, rewards);
    });

    private static readonly Template FeedLine = new("FeedLine", root =>
    {
        var view = new PlayerNotification();
        Feed(root, view, Ui.Column(Title(view).TextSize(14), Ui.Small().TextSize(11).As(out view.description)).Gap(0).Along(Align.Center));
    });

    /// <summary>A whole sentence in place of a title.</summary>
    private static readonly Template ActivityLine = new("ActivityLine", root =>
    {
        var view = new PlayerNotification();
        // The title is made all the same and only hidden, so that the view's title fields are set
        // as in the other templates.
        Feed(root, view, Ui.Column(Title(view).Hidden(), Ui.Small().TextSize(12).As(out view.description)).Along(Align.Center));
    });

    private static readonly Template NeedLine = new("NeedLine", root =>
    {
        var view = new PlayerNeedNotification();
        Feed(root, view, Ui.Column(
            Ui.Row(
                Title(view).TextSize(13).Grow(),
                Ui.Strong().TextSize(13).WithFont(out view.descriptionFontController).As(out view.description)),
            Ui.Bar(Color.White, 7).As(out view.slider)).Gap(2).Along(Align.Center));
        // Has to follow Feed, since view.slider gets its value while the arguments of that call
        // are worked out.
        view.fillImage = view.slider.Filling!;
    });

    private static readonly List<VRNotificationData> All =
    [
        // The chime comes from the player, so that friends hear it too.
        Top(VRNotificationType.LevelUp, Icons.Upgrade, GameFonts.Gold, null, description: "Notification_LevelUp_Hint"),
        Top(VRNotificationType.NewQuestAvailable, Icons.Exclamation, GameFonts.Accent, NoticeSounds.QuestAvailable),
        Top(VRNotificationType.QuestActivated, Icons.Quest, GameFonts.Accent, NoticeSounds.QuestStarted),
        Top(VRNotificationType.NewQuestStep, Icons.Flag, GameFonts.Plain, NoticeSounds.QuestStep, description: "Notification_NewQuestStep"),
        Top(VRNotificationType.GenericQuestAdjusted, Icons.Quest, GameFonts.Accent, NoticeSounds.Message),
        Top(VRNotificationType.QuestComplete, Icons.Trophy, GameFonts.Good, NoticeSounds.QuestComplete, view: RewardAnnouncement),
        Top(VRNotificationType.RewardCollected, Icons.Gift, GameFonts.Gold, NoticeSounds.Reward, view: RewardAnnouncement),
        Top(VRNotificationType.LocationDiscover, Icons.Compass, GameFonts.Info, NoticeSounds.LocationDiscovered, "Notification_Discovered"),
        Top(VRNotificationType.PVPNormalKill, Icons.Skull, GameFonts.Danger, NoticeSounds.Kill),
        Top(VRNotificationType.PVPHeadshotKill, Icons.Crosshair, GameFonts.Danger, NoticeSounds.HeadshotKill),
        Warning(VRNotificationType.BackpackFull, Icons.Backpack),
        Warning(VRNotificationType.StorageFull, Icons.Crate),
        Warning(VRNotificationType.StorageInUse, Icons.Lock),
        Warning(VRNotificationType.NothingToDrink, Icons.Water),
        Warning(VRNotificationType.NoInternet, Icons.Signal),
        Side(VRNotificationType.CollectItem, Icons.Backpack, NoticeSounds.ItemCollected, FeedLine, isStackable: true),
        Side(VRNotificationType.SideActivityProgress, Icons.Chart, null, ActivityLine),
        Side(VRNotificationType.PlayerJoined, Icons.AddPerson, NoticeSounds.PlayerJoined, FeedLine),
        Side(VRNotificationType.PlayerLeft, Icons.Person, NoticeSounds.PlayerLeft, FeedLine),
        Side(VRNotificationType.Hunger, Icons.Food.In(Theme.Food), NoticeSounds.Hungry, NeedLine),
        Side(VRNotificationType.Thirst, Icons.Water.In(Theme.Water), NoticeSounds.Thirsty, NeedLine),
        Side(VRNotificationType.Stamina, Icons.Stamina, null, NeedLine),
        Side(VRNotificationType.Poisoning, Icons.Poison.In(Theme.Poison), NoticeSounds.Poisoned, NeedLine),
    ];

    /// <returns>The announcements.</returns>
    public static VRNotificationDisplayController Add(SceneDraft scene, NotificationMediator mediator)
    {
        // Both displays hang under this object, so the YieldingGroup below covers the feed along
        // with the announcements. Without a current windows controller its comparison is false,
        // and the place counts as free.
        var root = scene.Child("Notifications");
        // The mediator gets its list and its sound source before it joins the scene object, so it
        // has both from the start.
        mediator.notificationDataList = All;
        mediator.soundSource = root.Add(new SoundSource { Bus = GameAudio.Sound });
        root.Add(mediator);

        var screens = scene.FrontEnd.Screens;
        var feed = screens.DockFeed(Ui.Area(), FeedWidth);
        var top = screens.DockAtTop(Ui.Area().Width(AnnouncementWidth), 16);
        // The direction goes with the pivot of the views: -1 with the upper edge, so that
        // announcements follow each other downwards, and 1 with the lower edge for the feed, which
        // grows upwards.
        var announcements = Display(scene, mediator, PopupType.TopNotification, top, direction: -1, screens.AnnouncementsAtOnce);
        root.Hud(
            HudOrders.Notifications,
            announcements,
            Display(scene, mediator, PopupType.BottomNotification, feed, direction: 1, count: 4));

        // Whoever pulls in a fish has the bar for it where the announcements are.
        root.Add(new YieldingGroup
        {
            group = root.Add(new UiGroup()),
            isPlaceTaken = () => UIWindowsController.Current?.IsWindowActive(InteractableWindowType.FishingGame) == true,
        });
        return announcements;
    }

    /// <summary>
    /// One count limits both what is displayed and what is created. The anchor is named after the
    /// type, as in TopNotifications.
    /// </summary>
    private static VRNotificationDisplayController Display(
        SceneDraft scene, NotificationMediator mediator, PopupType type, UiRect anchor, int direction, int count) =>
        scene.AddPopup(anchor.Named($"{type}s").Object.Add(new VRNotificationDisplayController
        {
            popupType = type,
            notificationController = mediator,
            notificationsTransformContainer = anchor,
            displayDirectionMultiplier = direction,
            maxNotificationsDisplayed = count,
            maxNotificationPrefabCreated = count,
        }));

    private static VRNotificationData Top(
        VRNotificationType type, Sprite icon, FontMaterialId font, SoundClip? sound, string? description = null, Template? view = null)
    {
        var look = Look(type, view ?? Announcement, icon, font, sound);
        look.descriptionKey = description;
        return new VRNotificationData(type, PopupType.TopNotification, look);
    }

    /// <summary>
    /// Builds on Top and then changes the same look through PredefinedData. isShownOverWindows
    /// belongs with the Refusal view, which carries the order for standing in front, so the two
    /// should change together.
    /// </summary>
    private static VRNotificationData Warning(VRNotificationType type, Sprite icon)
    {
        var warning = Top(type, icon, GameFonts.Danger, NoticeSounds.Warning, view: Refusal);
        warning.PredefinedData.IsRefreshable = true;
        warning.PredefinedData.isShownOverWindows = true;
        return warning;
    }

    private static VRNotificationData Side(VRNotificationType type, Sprite icon, SoundClip? sound, Template view, bool isStackable = false)
    {
        // Exactly one of the two is set: CollectItem is stackable, and the other types in the feed
        // are refreshable.
        var look = Look(type, view, icon, GameFonts.Plain, sound);
        (look.IsStackable, look.IsRefreshable) = (isStackable, !isStackable);
        return new VRNotificationData(type, PopupType.BottomNotification, look);
    }

    /// <summary>
    /// The title key comes from the name of the enum value: Hunger needs a text under
    /// Notification_Hunger, and renaming the value changes the key.
    /// </summary>
    private static NotificationPredefinedData Look(
        VRNotificationType type, Template view, Sprite icon, FontMaterialId font, SoundClip? sound) => new()
    {
        AssetName = $"{type}",
        view = view,
        DefaultIcon = icon,
        titleLocalizationKey = $"Notification_{type}",
        DominantFontMaterialId = font,
        sound = sound,
    };

    /// <summary>
    /// Besides making the label, this stores it and its font controller in the view, so a template
    /// calls it once for its view.
    /// </summary>
    private static Label Title(PlayerNotification view) => Ui.Strong().WithFont(out view.titleFontController).As(out view.title);

    /// <summary>
    /// The out arguments fill the icon and the description while the content is being built, before
    /// Frame adds the view to the root. A plain announcement passes null for extra.
    /// </summary>
    private static void Announce(SceneObject root, PlayerNotification view, float height, Component? extra) =>
        Frame(root, view, new Vector2(AnnouncementWidth, height), pivotY: 1, Ui.Row(
            Ui.Emblem(null, Theme.Text, 42).IconAs(out view.icon),
            Ui.Column(Title(view).TextSize(17), Ui.Small().TextSize(13).Colored(Theme.Text).As(out view.description), extra)
                .Gap(1).Along(Align.Center).Grow()).Gap(10).Pad(10, 4));

    private static void Feed(SceneObject root, PlayerNotification view, Component content) =>
        Frame(
            root,
            view,
            new Vector2(FeedWidth, FeedHeight),
            pivotY: 0,
            Ui.Row(Ui.Icon(size: 28).As(out view.icon), content.Grow()).Gap(9).Pad(10, 0));

    /// <summary>The size includes the gap to the next notification.</summary>
    private static void Frame(SceneObject root, PlayerNotification view, Vector2 size, float pivotY, StackLayout content)
    {
        // Padding of 2.5 above and below makes a gap of 5 between neighbours: of an announcement's
        // 72, the plate takes 67. Transparent sets alpha to 0, so a view stays unseen until its
        // canvasGroup is raised.
        view.rectTransform = root.Shows(content.Filled(Theme.Plate.WithAlpha(0.97f)).Rounded(8).Bordered(Theme.Line))
            .Pad(0, 2.5f).Sized(size.X, size.Y).Floating().Transparent(out view.canvasGroup);
        view.rectTransform.Pivot = new Vector2(0.5f, pivotY);
        // Added last, when rectTransform and canvasGroup are already set.
        root.Add(view);
    }
}
