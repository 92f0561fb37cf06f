/*
 * Builds the settings page: a column of tabs beside one scrolling panel that holds a page of rows
 * for each category. Build first creates the value changers, then the rows, and the rows store
 * their controls in the changers' fields as they are made. Page turns the finished categories into
 * the layout, after which the changers are attached to it and listed in the SettingsView.
 * Category, Percent and Guide are the helpers that make the rows and their hidden containers.
 */
using static Verdane.Game.UI.SettingsView;

namespace Verdane.Content.Screens;

/// <summary>The settings. The value changers sit on the page itself, since their controls are spread over the categories.</summary>
internal static class SettingsScreen
{
    /// <summary>
    /// The order here is the order of the rows. Each flag is also the key under which its switch is
    /// stored in the interface changer, so a flag listed twice would overwrite the first switch and
    /// leave that row without a link to the changer.
    /// </summary>
    private static readonly (UserInterfaceDisplaySettings Flag, string Key)[] HudParts =
    [
        (UserInterfaceDisplaySettings.DamageNumbers, "Settings_DamageNumbers"),
        (UserInterfaceDisplaySettings.RewardNumbers, "Settings_RewardNumbers"),
        (UserInterfaceDisplaySettings.PlayerUI, "Settings_PlayerNames"),
        (UserInterfaceDisplaySettings.AmmoCounter, "Settings_AmmoCounter"),
        (UserInterfaceDisplaySettings.PathIndicator, "Settings_PathIndicator"),
        (UserInterfaceDisplaySettings.EnableMinMapRotation, "Settings_MiniMapRotation"),
    ];

    /// <summary>
    /// The choices for the frame rate row, each with its caption key. Build spreads them into a new
    /// collection, so a page does not hold this array itself.
    /// </summary>
    private static readonly MobileSettingsValueChanger.FPSLevelsWithName[] FrameRates =
    [
        new(FrameRateLimitValues.F30, "Settings_FrameRate_30"),
        new(FrameRateLimitValues.F60, "Settings_FrameRate_60"),
        new(FrameRateLimitValues.F120, "Settings_FrameRate_120"),
        new(FrameRateLimitValues.Default, "Settings_FrameRate_Default"),
        new(FrameRateLimitValues.Unlimited, "Settings_FrameRate_Unlimited"),
    ];

    /// <summary>
    /// The order of steps matters: changers first, since the rows write into them, then categories,
    /// then the page, which needs the finished category list.
    /// </summary>
    public static SettingsView Build(FrontEnd frontEnd)
    {
        var main = new SettingsValueChanger { networkRegions = NetworkRegions.All };
        var voice = new VoiceChatSettingsValueChanger();
        var hud = new InterfaceSettingsValueChanger();
        var language = new LanguageSettingValueChanger();
        // The control rows and their changer come ready-made from the front end, so this method
        // only places the rows and attaches the changer.
        var controls = frontEnd.ControlSettings();
        var frameRate = new MobileSettingsValueChanger { fpsLevelsWithName = [.. FrameRates] };

        // Building this list has side effects: assignments and out arguments fill the changers'
        // fields while the rows are created. A row left out here also leaves its changer's field
        // unset. The order decides the order of the pages in the scroll panel and of the
        // categories in the view.
        List<SettingsCategory> categories =
        [
            Category(SettingsType.General,
                Ui.Setting("Settings_Language", language.languageSelection = Ui.Options()),
                Ui.Setting("Settings_Region", main.relayRegions = Ui.Options()).As(out var region)),
            Category(SettingsType.Gameplay,
                Ui.Text("Settings_NoVoiceChat").Muted().As(out var noVoice),
                Ui.Setting("Settings_VoiceChat", voice.voiceChat = Ui.Options()),
                Ui.Setting("Settings_GlobalVoiceChat", voice.globalVoiceChat = Ui.Options()).As(out var globalVoice),
                Ui.Setting("Settings_AlwaysSpeak", voice.alwaysSpeak = Ui.Options()).As(out var alwaysSpeak),
                Ui.Setting("Settings_VoiceIndicator", voice.voiceChatIndicator = Ui.Options())),
            Category(SettingsType.Audio,
                Percent("Settings_Music", 0, out main.music),
                Percent("Settings_Sounds", 0, out main.sounds),
                Percent("Settings_Dialogue", 0, out main.npcTalk),
                Percent("Settings_VoiceVolume", 0, out main.voiceChatVolume)),
            Category(SettingsType.Video,
                Ui.Setting("Settings_Quality", main.graphicsQuality = Ui.Options()),
                Percent("Settings_RenderScale", 0.5f, out main.resolution),
                Ui.Setting("Settings_FrameRate", frameRate.fpsSwitcher = Ui.Options()),
                Ui.Text("Settings_RestartHint").Colored(Theme.Accent).Hidden().As(out var restartHint)),
            Category(SettingsType.Interface,
            [
                Ui.Setting("Settings_EnemyInfo", hud.zombieInfo = Ui.Options()),
                .. HudParts.Select(part => Ui.Setting(part.Key, hud.switches[part.Flag] = Ui.Options())),
            ]),
            Category(SettingsType.Controls, controls.Rows),
            Category(SettingsType.Guides,
                Guide("Needs", Icons.Food), Guide("Night", Icons.Sleep), Guide("Gear", Icons.Anvil), Guide("Friends", Icons.People)),
        ];
        (voice.globalVoiceChatRow, main.restartGameTextObject) = (globalVoice.Object, restartHint.Object);

        // Must come after the list above is complete, because the tab bar is sized by the number
        // of categories.
        var page = Page(categories, out var tabs, out var title);
        // The disablers get the object of the whole row or note, not of the switch inside it, so
        // that a caption does not stay behind without its control.
        page.With(new InGameRoomDisabler { gameObjectsToBeDeactivated = [region.Object] })
            .With(new VoiceChatDisabler { dependentObj = [noVoice.Object] })
            .With(new VoiceChatSettingsDisabler { objectsToDisable = [alwaysSpeak.Object] });
        // A new changer has to be entered here. This one array both attaches the changers to the
        // page and tells the view about them, so one that is missing would hold controls but be
        // neither attached nor listed.
        SettingsCategoryValueChanger[] changers = [main, voice, hud, language, controls.Changer, frameRate];
        Array.ForEach(changers, changer => page.With(changer));
        return page.Object.Add(new SettingsView
        {
            categoryListController = tabs,
            categories = categories,
            categoryText = title,
            settingChangers = [.. changers],
        });
    }

    /// <summary>
    /// The tabs and the title label go back through out parameters, because the SettingsView needs
    /// them and they sit deep in the layout.
    /// </summary>
    private static StackLayout Page(List<SettingsCategory> categories, out CategoryListController tabs, out Label title)
    {
        tabs = Ui.CategoryTabs(categories.Count).Width(220).Aligned(Align.Start).Across(Align.Fill).Pad(6).Gap(4);
        // The tab bar's own layout is switched to vertical so that it forms a side column next to
        // the panel.
        tabs.Require<StackLayout>().Axis = Axis.Vertical;
        // The pages share a single scroll area, which works because Category creates each of them
        // hidden.
        return Ui.Row(
            tabs,
            Ui.Panel(
                Ui.Header(default).Part(out title),
                Ui.Scroll([.. categories.Select(category => UiRect.Of(category.Page))])).Pad(Theme.Wide).Grow().MaxWidth(820).Aligned(Align.Start))
            .Named("Settings").Gap(Theme.Wide).Across(Align.Fill).Along(Align.Center);
    }

    /// <summary>
    /// Both the caption key and the object name are built from the enum member: Audio gives
    /// "Settings_Category_Audio" and "Audio". Renaming a member therefore changes the text key too.
    /// </summary>
    private static SettingsCategory Category(SettingsType type, params Component?[] rows) =>
        new($"Settings_Category_{type}", type, Ui.Column(rows).Named($"{type}").Gap(6).Hidden().Object);

    /// <summary>
    /// The slider is returned through an out parameter so that a call can write straight into a
    /// changer's field. The least value is a fraction: the render scale passes 0.5, and with the
    /// multiplier of 100 its lowest reading is 50.
    /// </summary>
    private static StackLayout Percent(string key, float least, out Slider slider)
    {
        var row = Ui.Row(Ui.Slider(least).Grow().As(out slider), Ui.Strong().Muted().RightAligned().Width(34).As(out var number));
        slider.With(new SliderWithChangeableText
        {
            text = number,
            valueMultiplier = 100,
            displayStyle = SliderWithChangeableText.DisplayStyle.RoundedValueWithMultiplier,
        });
        return Ui.Setting(key, row);
    }

    /// <summary>
    /// One topic yields two text keys: "Night" gives "Guide_Night" for the heading and
    /// "Guide_Night_Text" for the body.
    /// </summary>
    private static StackLayout Guide(string topic, Sprite icon) => Ui.Card(Ui.Row(
        Ui.Emblem(icon, Theme.Accent),
        Ui.Column(Ui.Strong($"Guide_{topic}"), Ui.Text($"Guide_{topic}_Text").Muted()).Gap(2).Grow()).Gap(14));
}
