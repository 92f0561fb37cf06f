/*
 * Offers two boot scenes that lead to the test map, and the command-line option that selects them.
 * The scene for "test" runs the usual start-up steps and lets DevInitSequeceSceneLoader join once
 * they finish. The scene for "map" has no such steps; AddDirectStart adds the services it needs,
 * and DevPlayerInSceneInitializer makes a character and joins at once. In both cases the map must
 * be known to the room controllers, which AddTestMap sees to.
 */
using System.CommandLine;
using Verdane.Desktop;

namespace Verdane.Development;

/// <summary>The ways onto the test map that leave the menu out.</summary>
internal static class DevelopmentStarts
{
    private static readonly Item[] Gear = [GameItems.Pistol, GameItems.AssaultRifle, GameItems.Machete, GameItems.Canteen];

    /// <summary>
    /// Keys are matched with their case, and they have to agree with the option's HelpName and
    /// error text.
    /// </summary>
    private static readonly Dictionary<string, SceneName> Names = new()
    {
        ["menu"] = SceneName.SplashScreen, ["test"] = SceneName.DevSplashScreen, ["map"] = SceneName.DevTestPlayer_GS,
    };

    public static Option<SceneName> Option { get; } = new("--start")
    {
        Description = "Where to begin, if not in the menu: on the test map, after start-up or at once as somebody new.",
        HelpName = "menu|test|map",
        CustomParser = result => CommandLine.Read<SceneName>(result, Names.TryGetValue, "--start takes menu, test or map"),
    };

    public static IEnumerable<SceneDefinition> Scenes(FrontEnd frontEnd) =>
    [
        GameAreas.BootScene(SceneName.DevSplashScreen, frontEnd, scene =>
        {
            StartUp.AddSteps(scene);
            scene.Add(new DevInitSequeceSceneLoader());
        }),
        GameAreas.BootScene(SceneName.DevTestPlayer_GS, frontEnd, AddDirectStart),
    ];

    /// <summary>The room's map has to be known, and the menu does not offer this one.</summary>
    public static void AddTestMap(SceneDraft scene)
    {
        // A new list, so that the test map does not get into GameMaps.All. Both controllers below
        // share it.
        var maps = new MapList { Maps = [.. GameMaps.All.Maps, TestMap.Data], MinLvlForPVP = GameMaps.All.MinLvlForPVP };
        scene.Find<SingleSceneNetworkSceneController>().mapsList = maps;
        scene.Find<SessionListController>().MapsData = maps;
    }

    private static void AddDirectStart(SceneDraft scene)
    {
        // What start-up would have brought along.
        scene.Add(new VRCloudDatabase());
        // No start-up sequence runs this here; DevPlayerInSceneInitializer runs its step itself
        // before it joins.
        scene.Add(new ServiceRemoteConfigController { shippedValues = GameBalance.RemoteValues });
        scene.Find<RelayNetworkConnection>().isFromInit = false;
        scene.Add(new DevPlayerInSceneInitializer
        {
            defaultItemsToSlots = [.. Gear.Select(item => new IdToData<Item, int>(item, SlotOf(item)))],
        });
    }

    /// <summary>
    /// The equipment slot for a weapon, and None for anything else. DevPlayerInSceneInitializer
    /// puts an item in a slot only if the number is 0 or more, so the canteen is owned but not
    /// equipped.
    /// </summary>
    private static int SlotOf(Item item) =>
        item.Type == ItemType.Weapon ? ItemsCollection.GetEquipmentSlotsToType(item.AdditionalType) : PlayerSaveController.None;
}
