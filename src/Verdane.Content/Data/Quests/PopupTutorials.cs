/*
 * Defines the tutorial pop-ups and ties them to the quests and steps that bring them up. Each is
 * assembled by Plain, with a single window, or by ByDevice, with a window for each controller
 * type, and both finish in Describe, which sets the id, the name and the guide's summary. The
 * pages come from Page, filled with showcases from Picture and Control. AfterQuests and AtSteps
 * pair story quests and steps with tutorials, and for shooting, nests and fishing they leave the
 * choice of guide to FrontEnd.Current.
 */
using static Verdane.Game.Quests.TutorialStep;

namespace Verdane.Content.Data;

/// <summary>The pages that explain a feature when the story first needs it. Their texts are keyed "Guide_" and their name.</summary>
internal static class PopupTutorials
{
    /// <summary>
    /// The right-hand stroke runs on to x 23 and ends in an arrowhead, which shows the pull. This
    /// has to stay above ShootingByThumb, whose initializer reads it and would otherwise find it
    /// unset.
    /// </summary>
    private static readonly Sprite PulledCrosshair = Icons.Draw(
        line: Icons.Disc(8.5, 12, 5.5) + "M8.5 4.5V8.5M8.5 15.5V19.5M1 12H5M16.5 12H23M20 9L23 12L20 15");

    private static readonly BaseTutorialData Survival = Plain(1, "Survival",
        Page("Survival", 1, Picture(Icons.Food, "Hunger"), Picture(Icons.Water, "Thirst"), Picture(Icons.Poison, "Poison")),
        Page("Survival", 2, Picture(Icons.Campfire, "Rest"), Picture(Icons.Crate, "Stash"), Picture(Icons.Compass, "Signpost")));

    public static readonly BaseTutorialData Shooting = ByDevice(2, "Shooting", ShootingPage());

    /// <summary>For those whose crosshair is a button that can be pulled.</summary>
    public static readonly BaseTutorialData ShootingByThumb = ByDevice(9, "ShootingByThumb",
        ShootingPage(),
        Page("ShootingByThumb", 1, Picture(Icons.Crosshair, "HoldAim"), Picture(PulledCrosshair, "PullAim"), Picture(Icons.Ammo, "PullFar")));

    private static readonly BaseTutorialData Crafting = Plain(3, "Crafting",
        Page("Crafting", 1, Picture(GameItems.Cloth), Picture(GameItems.GreenHerb), Picture(GameItems.Bandage)));

    private static readonly BaseTutorialData Skills =
        Plain(4, "Skills", Page("Skills", 1, Picture(Icons.Star, "Level"), Picture(Icons.Skills, "Point")));

    private static readonly BaseTutorialData Errands = ByDevice(5, "Errands",
        Page("Errands", 1, Picture(Icons.Chat, "Talk"), Control(ButtonContext.OpenQuest)));

    public static readonly BaseTutorialData Nests = ByDevice(6, "Nests",
        Page("Nests", 1, Control(ButtonContext.WeaponWheel), Picture(GameItems.Molotov), Picture(GameItems.Grenade)));

    /// <summary>For those who carry their firebombs on the body.</summary>
    public static readonly BaseTutorialData NestsByHand =
        Plain(11, "NestsByHand", Page("NestsByHand", 1, Picture(GameItems.Molotov), Picture(GameItems.Grenade)));

    private static readonly BaseTutorialData Detector =
        Plain(7, "Detector", Page("Detector", 1, Picture(GameItems.MetalDetector), Picture(GameItems.Goblet)));

    public static readonly BaseTutorialData Fishing = Plain(8, "Fishing", FishingPages("Fishing"));

    /// <summary>For those who wind in the line and hold the skewer themselves.</summary>
    public static readonly BaseTutorialData FishingByHand = Plain(12, "FishingByHand", FishingPages("FishingByHand"));

    /// <summary>For those who have finished the story.</summary>
    private static readonly BaseTutorialData Afterwards = Plain(10, "Afterwards",
        Page("Afterwards", 1, Picture(Icons.People, "Errands"), Picture(Icons.Calendar, "DailyQuests"), Picture(Icons.Trophy, "Activities")));

    /// <summary>Once it is done, the player is told that signposts are there to travel between.</summary>
    public static StoryQuest BeforeTravelling => HavenChapter.Haven.Quest;

    /// <summary>
    /// Holds every tutorial declared above, whichever guides the front end picks. It must stay
    /// below them, since a field that is initialized later would be listed as null.
    /// </summary>
    public static readonly TutorialsListContainer All = new()
    {
        AssetName = nameof(PopupTutorials),
        allTutorials =
        [
            Survival, Shooting, ShootingByThumb, Crafting, Skills, Errands, Nests, NestsByHand, Detector, Fishing, FishingByHand, Afterwards,
        ],
    };

    /// <summary>After quests that end in the camp, where there is the peace to read.</summary>
    public static ConditionalTutorialQuest AfterQuests() => new()
    {
        tutorialsWithConditionToShow =
        [
            new(BeforeTravelling, Survival),
            new(SouthChapter.Harvest.Quest, Errands),
            new(SouthChapter.Meridian.Quest, Detector),
            new(NorthChapter.GullPoint.Quest, Afterwards),
        ],
    };

    /// <summary>
    /// The chapter indexer expects exactly one step of the given name, so renaming a step such as
    /// "Range" without changing it here makes this method throw. The front end is read at each
    /// call, so it has to be chosen before this runs.
    /// </summary>
    public static ConditionalTutorialQuestStep AtSteps() => new()
    {
        tutorialsWithConditionToShow =
        [
            new(HavenChapter.FirstPistol["Range"], FrontEnd.Current.ShootingGuide),
            new(HavenChapter.FieldMedicine["Craft"], Crafting),
            new(HavenChapter.FieldMedicine["Skill"], Skills),
            new(SouthChapter.BadSeed["Burn"], FrontEnd.Current.NestGuide),
            new(VoiceChapter.StillWater["Catch"], FrontEnd.Current.FishingGuide),
        ],
    };

    /// <summary>
    /// The same list of pages goes to the window, which shows them, and to Describe, which draws
    /// the summary from them.
    /// </summary>
    private static TutorialData Plain(int id, string name, params List<TutorialStep> pages) =>
        Describe(
            new TutorialData { tutorialWindowData = new() { tutorialTitleKey = $"Guide_{name}", tutorialSteps = pages } },
            id,
            name,
            pages);

    /// <summary>
    /// The text key is Guide_Shooting_1 in both shooting guides. That is why the extra page of
    /// ShootingByThumb is also number 1, under its own name.
    /// </summary>
    private static TutorialStep ShootingPage() =>
        Page("Shooting", 1, Control(ButtonContext.Aim), Control(ButtonContext.Shoot), Control(ButtonContext.Reload));

    /// <summary>
    /// Both fishing guides show the same pictures, but the name goes into the keys, so each has its
    /// own texts: Guide_Fishing_1 and Guide_FishingByHand_1.
    /// </summary>
    private static List<TutorialStep> FishingPages(string name) =>
    [
        Page(name, 1, Picture(GameItems.FishingRod), Picture(GameItems.RawPerch)),
        Page(name, 2, Picture(GameItems.Skewer), Picture(GameItems.BakedPerch), Picture(GameItems.BurnedPerch)),
    ];

    /// <summary>The pictures of the controls come from whatever the player holds, so every device has the same pages.</summary>
    private static DeviceTutorialData ByDevice(int id, string name, params List<TutorialStep> pages)
    {
        // Each value of the enum gets a window, so a controller type added to it is covered
        // without a change here. The windows are given the same list of pages, not copies.
        var variants = Enum.GetValues<ControllerType>().Select(controller =>
            new ControllerTutorialWindowData { controllerType = controller, tutorialTitleKey = $"Guide_{name}", tutorialSteps = pages });
        return Describe(new DeviceTutorialData { tutorialWindowDataDevices = [.. variants] }, id, name, pages);
    }

    /// <summary>
    /// Being generic, it hands back the concrete type, so callers can build, describe and return a
    /// tutorial in one expression.
    /// </summary>
    private static T Describe<T>(T tutorial, int id, string name, List<TutorialStep> pages) where T : BaseTutorialData
    {
        (tutorial.id, tutorial.AssetName) = (id, name);
        // One key for each page, in page order: Survival is summed up by Guide_Survival_1 and
        // Guide_Survival_2.
        tutorial.guideData.shortDescriptionList = pages.ConvertAll(page => page.RightSideDescription.TextKey!);
        return tutorial;
    }

    private static TutorialStep Page(string name, int number, params ShowcaseData[] showcases) =>
        new(new($"Guide_{name}_{number}"), showcases);

    private static ShowcaseData Picture(Sprite icon, string caption) => new(icon, new(null, $"Guide_Caption_{caption}"));

    /// <summary>
    /// An item is captioned with its own name, so it needs no Guide_Caption_ text.
    /// </summary>
    private static ShowcaseData Picture(Item item) => new(item.GetIcon(), new(null, item.itemName));

    /// <summary>
    /// There is no sprite here; the context is passed on with the caption instead. For Aim the
    /// caption's key is Guide_Caption_Aim.
    /// </summary>
    private static ShowcaseData Control(ButtonContext context) => new(null, new(null, $"Guide_Caption_{context}", context));
}
