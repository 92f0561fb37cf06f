/*
 * Checks the shipped scenes, templates, assets and texts for mistakes that would otherwise show
 * only in play. Most tests are a query over Shipped or the language tables that yields one
 * sentence for each problem, and AssertNone runs it and fails with the whole list. Fields are read
 * by reflection, so new components are covered without being named here. Spawn points and ids are
 * the exception: SpawnPointsOf and IdentityOf have to know the types that hold them.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Verdane.Headset;

namespace Verdane.Content.Tests;

/// <summary>
/// Builds every scene and template of every build and names what is wrong with them. It looks at development builds, which have all that
/// a release has.
/// </summary>
public class ContentCheck() : EngineTest(isDevelopmentBuild: true)
{
    private static ShippedContent Shipped => ShippedContent.Get();

    private static IEnumerable<LocalizationData> Languages => GameTexts.Settings.data;

    /// <summary>
    /// Only a missing reference counts; an empty string or list passes.
    /// </summary>
    [Fact]
    public void EveryWiredReferenceIsSet() => AssertNone(
        from thing in Shipped.GameObjects()
        from field in ShippedContent.FieldsOf(thing)
        where IsWired(field) && field.GetValue(thing) is null
        select $"{field.DeclaringType!.Name}.{field.Name} is empty in {thing}");

    /// <summary>
    /// A button passes if it has a listener, is of a derived type, is among the held controls, or
    /// shares its object with another press or tap target. The button may itself be in those target
    /// lists, so it is not counted as its own reason to exist.
    /// </summary>
    [Fact]
    public void EveryButtonDoesSomething() => AssertNone(
        from button in Shipped.All<Button>()
        where button.Clicked.ListenerCount == 0 && button.GetType() == typeof(Button) && !Shipped.HeldControls.Contains(button)
        where button.Object.GetAll<IPressTarget>().TrueForAll(target => target == button)
        where button.Object.GetAll<ITapTarget>().TrueForAll(target => target == button)
        select $"{button} does nothing");

    [Fact]
    public void TheLanguagesHaveTheSameKeysAndPlaces()
    {
        // A lookup and not a dictionary, since it accepts a key that is there twice and gives
        // nothing for one that is missing. Both then show up below as a count other than one.
        var tables = Languages.ToDictionary(
            table => table.language,
            table => table.localizedValues.ToLookup(text => text.Key, text => text.Value));
        // The keys of all languages are joined, so one that a single language has is reported for
        // each of the others. Places are compared with the English text; where English lacks the
        // key, the text is compared with itself, and only the missing key is reported.
        AssertNone(
            from key in tables.Values.SelectMany(table => table.Select(texts => texts.Key)).Distinct()
            from table in tables
            let texts = table.Value[key].ToList()
            let problem = texts.Count != 1 ? $"is there {texts.Count} times"
                : Places(texts[0]) != Places(tables[Language.English][key].FirstOrDefault(texts[0])) ? "has other places"
                : null
            where problem is not null
            select $"{key} {problem} in {table.Key}");
    }

    [Fact]
    public void EveryTextKeyHasAText()
    {
        // One language is enough, as another test holds them all to the same keys.
        var known = Languages.First().localizedValues.Select(text => text.Key).ToHashSet();
        var families = known.Select(FamilyOf).ToHashSet();
        // An unknown string is reported if its field is meant for keys, or if it looks like one:
        // with "Item_Apple" known, "Item_Aple" is reported in any string field, while "left_hand"
        // passes unless some key begins with "left".
        AssertNone(
            from thing in Shipped.GameObjects()
            from field in ShippedContent.FieldsOf(thing)
            where field.FieldType == typeof(string)
            let key = field.GetValue(thing) as string
            where !string.IsNullOrEmpty(key) && !known.Contains(key)
            where IsTextKey(field) || (key.Contains('_') && families.Contains(FamilyOf(key)))
            select $"{key} has no text ({field.DeclaringType!.Name}.{field.Name})");
    }

    /// <summary>
    /// The identity names the kind as well as the number, so an item 5 and a recipe 5 do not clash.
    /// </summary>
    [Fact]
    public void NoIdIsUsedTwice() => AssertNone(
        from asset in Shipped.All<DataAsset>()
        let identity = IdentityOf(asset)
        where identity is not null
        group asset by identity into users
        where users.Count() > 1
        select $"{users.Key} is used by {string.Join(", ", users)}");

    /// <summary>
    /// A template that several builds share may be found more than once; AssertNone folds equal
    /// lines into one.
    /// </summary>
    [Fact]
    public void EveryNetworkedTemplateSaysHowManyPlayMakes() => AssertNone(
        from build in Enum.GetValues<BuildKind>()
        from template in GameAreas.NetTemplates(FrontEnd.Of(build))
        where template.Prototype.Require<NetObject>().Quota.IsNone
        select $"{template} has no {nameof(NetObject.Quota)}");

    [Fact]
    public void AnimationGraphsHaveWhatTheirComponentsUse()
    {
        // Gathered from all graphs together, so an event name passes if any graph raises it, not
        // just the player's own.
        var raised = Shipped.All<MotionGraph>().SelectMany(graph => graph.EventNames).ToHashSet();
        var players = Shipped.All<MotionPlayer>().ToList();
        // A player without a graph is passed over in the first query, because comparing null with
        // false gives false.
        AssertNone(
        [
            .. from player in players
               from parameter in player.Object.GetAll<IMotionDriver>().SelectMany(driver => driver.DrivenParameters)
               where player.Graph?.Parameters.Contains(parameter) == false
               select $"Graph {player.Graph!.Name} lacks the parameter {parameter}",
            .. from player in players
               from name in new ClipEventTable(player.Object).Names
               where !raised.Contains(name)
               select $"No clip raises {name}, which {player.Object.Root} listens to",
        ]);
    }

    [Fact]
    public void SpawnPointsLieOnTheWalkMesh()
    {
        // All points are held against this one mesh, which is why owners in other scenes are left
        // out. Without a walk surface on the island, First throws and the test fails.
        var mesh = Shipped.All<WalkSurface>().First(IsOnIsland).Mesh;
        AssertNone(
            from owner in Shipped.All<Component>()
            where IsOnIsland(owner)
            from point in SpawnPointsOf(owner)
            where !mesh.TryNearest(point, 1, out _)
            select $"{point} of {owner} is off the mesh");
    }

    [Fact]
    public void EveryComponentAndAssetTypeIsUsed()
    {
        var used = Shipped.GameObjects().Select(thing => thing.GetType()).Concat(ShippedContent.Game.SelectMany(TypesMadeInCode.In))
            .Concat(TypesMadeInCode.In(typeof(SimulatedHeadset).Assembly)).ToHashSet();
        // A type also counts as used when something derived from it is, so a concrete base class
        // needs no instance of its own.
        var unused = ShippedContent.Game.SelectMany(assembly => assembly.GetTypes())
            .Where(type => type is { IsAbstract: false, IsGenericTypeDefinition: false })
            .Where(type => type.IsAssignableTo(typeof(Component)) || type.IsAssignableTo(typeof(DataAsset)))
            .Where(type => !type.IsAssignableTo(typeof(IAutoCreateSingleton)) && !used.Any(type.IsAssignableFrom))
            .ToHashSet();
        // Works both ways: an exemption has to go as soon as its type is used, or the test fails.
        AssertNone(
        [
            .. unused.Except(Exemptions.UnusedTypes.Keys).Select(type => $"{type.Namespace!.Split('.')[^1]}.{type.Name} is used nowhere"),
            .. Exemptions.UnusedTypes.Keys.Except(unused).Select(type => $"{type.Name} is listed as unused, but is used"),
        ]);
    }

    private static bool IsOnIsland(Component component) =>
        component.Object?.Scene?.Name == SceneNamesConverter.GetSceneName(SceneName.Verdane);

    /// <summary>
    /// The queries are lazy and run here. Sorting and dropping repeats keeps the list short and in
    /// the same order from run to run.
    /// </summary>
    private static void AssertNone(IEnumerable<string> problems)
    {
        var distinct = problems.Distinct().Order().ToList();
        Assert.True(distinct.Count == 0, $"{distinct.Count} problems:\n{string.Join('\n', distinct)}");
    }

    /// <summary>
    /// A component of any other type yields no points, so a new kind of spawner goes unchecked
    /// until it has a case here.
    /// </summary>
    private static IEnumerable<Vector3> SpawnPointsOf(Component owner) => owner switch
    {
        SpawnPoint point => [point.Transform.Position],
        RandomEnemySpawner area => [.. area.spawnPoints, .. area.spawnPointsOnRing],
        EnemySpawner quest => quest.spawnPoints,
        TransformSpawnPointsContainer marks => marks.spawnPointTransforms.Select(mark => mark.Position),
        _ => [],
    };

    /// <summary>
    /// The attribute may sit on the field or on an auto-property, whose backing field is called
    /// "&lt;Graph&gt;k__BackingField". Trimming and splitting that leaves "Graph", by which the
    /// property is found. A plain field's name comes through unchanged.
    /// </summary>
    private static bool IsWired(FieldInfo field) =>
        field.IsDefined(typeof(WiredAttribute))
        || field.DeclaringType!.GetProperty(field.Name.Trim('<').Split('>')[0], ShippedContent.Declared)?.IsDefined(typeof(WiredAttribute))
            == true;

    /// <summary>
    /// The name may match anywhere and in any case, so "itemNameKey" and "subtitleKey" both count.
    /// </summary>
    private static bool IsTextKey(FieldInfo field) =>
        field.DeclaringType == typeof(LocalizedComponent)
        || Regex.IsMatch(field.Name, "(loc|localization|name|title|header|description|text|message)Key", RegexOptions.IgnoreCase);

    /// <summary>What all keys of a kind begin with, such as "Item" in "Item_Apple".</summary>
    private static string FamilyOf(string key) => key.Split('_')[0];

    /// <summary>
    /// Gives the placeholder numbers, each once and sorted, so a translation may reorder or repeat
    /// them: "{1} of {0:N0}" and "{0}: {1}" both give "0 1".
    /// </summary>
    private static string Places(string text) =>
        string.Join(' ', Regex.Matches(text, @"\{(\d+)").Select(place => place.Groups[1].Value).Distinct().Order());

    /// <summary>
    /// Null means that the asset has no id to compare, and NoIdIsUsedTwice leaves it out.
    /// </summary>
    private static string? IdentityOf(DataAsset asset)
    {
        switch (asset)
        {
            case Item item:
                return $"Item id {item.itemId}";
            case CraftingRecipe recipe:
                return $"Recipe id {recipe.Id}";
        }

        // Climbs from the asset's own type to the AutoIdAsset it derives from. The name comes from
        // the type argument, so all assets under AutoIdAsset<Quest> would share one set of ids,
        // whatever their own types.
        for (var type = asset.GetType(); type is not null; type = type.BaseType)
        {
            if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(AutoIdAsset<>))
                return $"{type.GenericTypeArguments[0].Name} id {type.GetProperty("Id")!.GetValue(asset)}";
        }

        return null;
    }
}
