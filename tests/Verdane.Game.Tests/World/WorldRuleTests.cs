/*
 * Tests rules of the game world: seasons, zones, day and night, enemy draws, traffic, effects and
 * interactive objects. Mostly a test adds components to objects of their own through Add, or
 * spawns networked ones, then drives them by calls or by letting time run. The season is static
 * state, which the season test resets around its use. Pure calculations are asked directly,
 * without a scene.
 */
using Verdane.Game.Tests.Combat;
using Verdane.Game.TopDown;

namespace Verdane.Game.Tests.World;

public sealed class WorldRuleTests : CombatTest
{
    /// <summary>
    /// Dates are given as day and month, so the season runs from 20 October to 3 November. It
    /// begins with the first second of its first day and still holds at midnight as the last day
    /// begins, but not one second later.
    /// </summary>
    [Theory]
    [InlineData("10-19 23:59:59", SeasonEventType.None)]
    [InlineData("10-20 00:00:00", SeasonEventType.Halloween)]
    [InlineData("11-03 00:00:00", SeasonEventType.Halloween)]
    [InlineData("11-03 00:00:01", SeasonEventType.None)]
    public void ASeasonRunsFromMidnightToMidnight(string moment, SeasonEventType expected)
    {
        Time.UtcClock = () => DateTime.Parse($"2031-{moment}", System.Globalization.CultureInfo.InvariantCulture);
        // The season is shared by the whole program. It is cleared here so that an earlier value
        // cannot pass for a result, and again at the end for the tests that follow.
        SeasonEventDetector.CurrentSeasonType = SeasonEventType.None;
        Add(new SeasonEventDetector { seasonalConditions = [new(SeasonEventType.Halloween, new(20, 10), new(3, 11))] });
        Assert.Equal(expected, SeasonEventDetector.CurrentSeasonType);
        SeasonEventDetector.CurrentSeasonType = SeasonEventType.None;
    }

    [Theory]
    [InlineData(1280, 720, 0.5f, 480 / 720f)]
    [InlineData(1920, 1080, 0.3f, 0.5f)]
    [InlineData(1920, 1080, 0.75f, 0.75f)]
    public void TheRenderScaleKeepsEnoughPixels(int width, int height, float asked, float expected) =>
        Assert.Equal(expected, ResolutionChanger.ValidateScreenResolution(asked, new Vector2(width, height)), 4);

    [Fact]
    public void NobodyDrownsTheRoomInEffects()
    {
        Add(new PrefabPoolController());
        var flash = new Template("Flash", root => root.Add(new PrefabPoolElementController()));
        var emitter = Add(new AudioEmiter());
        var effects = Spawn<EffectsSynchronizer>(
            root => root.Add(new EffectsSynchronizer { effects = [new(EffectTag.MuzzleFlash, flash, [], emitter)] }));

        for (var second = 1; second <= 2; second++)
        {
            // A thousand calls without a frame between them may leave no more than 10 to 20
            // effects.
            for (var call = 0; call < 1000; call++)
                effects.PlayAndSynchronizeEffect((int)EffectTag.MuzzleFlash, Vector3.Zero);
            // The flashes of the first second are still found in the second, so the bounds grow:
            // 10 to 20, then 20 to 40.
            Assert.InRange(Stage.FindAll<PrefabPoolElementController>().Count, 10 * second, 20 * second);
            // The allowance has to be renewed by now, or the next round would add nothing and miss
            // its lower bound.
            Step(frames: 61);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyTheZonesLeftBehindGoOffWhicheverBorderReportsFirst(bool entersFirst)
    {
        var row = Enumerable.Range(0, 4).Select(_ => Add(new ZoneController())).ToList();
        // Each zone knows its direct neighbours only: zone 1 has 0 and 2, zone 3 has just 2.
        foreach (var (index, zone) in row.Index())
            zone.adjacentZones = [.. row.Where((_, other) => Math.Abs(other - index) == 1)];
        Step();
        row[1].SetPlayerInRange(true);

        // The player walks from zone 1 to zone 2. The flag picks both the zone and the value, so
        // one run enters 2 before leaving 1 and the other leaves 1 first, with nobody in any zone
        // for a moment.
        foreach (var isEntry in new[] { entersFirst, !entersFirst })
            row[isEntry ? 2 : 1].SetPlayerInRange(isEntry);
        // Zones linger for about 5 after they are left. At 4.9 all are on; at 5.1 only zone 0 is
        // off, as 1 and 3 adjoin the zone that the player is in.
        Run(4.9f);
        Assert.All(row, zone => Assert.True(zone.Enabled));
        Run(0.2f);
        Assert.Equal([false, true, true, true], row.Select(zone => zone.Enabled));
    }

    [Fact]
    public void ANightBringsItsOwnEnemiesAndTakesThemAlongEvenIfTheWeatherChanges()
    {
        var world = Add(new RuntimeValuesGetter());
        // Both kinds have a weight of 1 in the table; this -1 keeps BasicEnemy from being drawn at
        // all.
        var noWalkers = new WorldCycleMultipliersData<BasicEnemyType>(WorldCycleMultiplierType.EnemiesWeights)
        {
            Multipliers = [new(BasicEnemyType.BasicEnemy, -1)],
        };
        var night = new Cycle { DayNightType = DayNightType.Night, Multipliers = new() { BasicEnemyTypesMultipliers = [noWalkers] } };
        var clock = Spawn<WorldCycle>(root => root.Add(new WorldCycle
        {
            runtimeValues = world, currentNightCycle = night, currentDayCycle = new Cycle(), nightStartTime = 21, nightEndTime = 5,
            currentTime = 3, loadDataFromSave = false,
        }));
        ZombieSpawn[] table = [Entry(BasicEnemyType.BasicEnemy), Entry(BasicEnemyType.Sprinter)];
        var draw = new EnemyDraw(table, world, world.Object);

        clock.CurrentTime = 7;
        Assert.Equal([BasicEnemyType.Sprinter], Drawn());
        // The new night has no multipliers. After the next change of the hour both kinds are drawn
        // again, so nothing of the first night's -1 is left behind.
        clock.SetCycle(new Cycle { DayNightType = DayNightType.Night });
        clock.CurrentTime = 8;
        Assert.Equal([BasicEnemyType.BasicEnemy, BasicEnemyType.Sprinter], Drawn());

        // With two equal weights, fifty draws practically never miss a kind, so one that is absent
        // was truly excluded. Sorting makes the result independent of the order of the draws.
        IEnumerable<BasicEnemyType> Drawn() =>
            Enumerable.Range(0, 50).Select(_ => draw.Next()!.zombieToSpawn!.enemyStats.basicEnemyType).Distinct().Order();

        static ZombieSpawn Entry(BasicEnemyType type) =>
            new() { weight = 1, zombieToSpawn = new Enemy { enemyStats = new EnemyStats { basicEnemyType = type } } };
    }

    /// <summary>
    /// The warning begins three hours before night: with nightfall at 21, 17 is in time and 18 is
    /// late. It holds through the night, so 4 is late and 6 is not.
    /// </summary>
    [Theory]
    [InlineData(4, true)]
    [InlineData(6, false)]
    [InlineData(17, false)]
    [InlineData(18, true)]
    public void WhoeverSetsOutTooLateToBeBackByNightIsWarned(float hour, bool isLate) =>
        Assert.Equal(isLate, new WorldCycle { currentTime = hour, nightStartTime = 21, nightEndTime = 5 }.IsLate);

    [Fact]
    public void AJunctionLetsCarsThroughOneByOneInTheirOrder()
    {
        var junction = Add(new Intersection());
        Car[] cars = [new(), new(), new(), new()];
        Array.ForEach(cars, junction.EnterIntersection);
        // MayDrive starts as false, so the one true shows that the junction let the first car go.
        Assert.Equal([true, false, false, false], cars.Select(car => car.MayDrive));
        junction.ExitIntersection(cars[0]);
        Assert.Equal([true, true, false, false], cars.Select(car => car.MayDrive));

        // The next in line is towed away, and must not keep the last one waiting.
        junction.ExitIntersection(cars[2]);
        // The second car is still inside, so the departure of a waiting one frees nothing. When
        // the second leaves, the turn passes over the third to the fourth.
        Assert.False(cars[3].MayDrive);
        junction.ExitIntersection(cars[1]);
        Assert.True(cars[3].MayDrive);
    }

    /// <summary>
    /// The line runs 12 ahead in steps of 0.75, so its ninth point is at 6, level with the bush.
    /// Passing on the right would need an x of at least 0.9, which lies in the fence between 0.8
    /// and 2, so the line has to bend left. A bush 3 to the side is clear of it, and the line stays
    /// straight.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(0.2f, true)]
    [InlineData(3, false)]
    public void ALineGoesRoundABushButNotThroughAFence(float aside, bool bends)
    {
        var bush = new Vector3(aside, 0, 6);
        List<Vector3> points = [.. Enumerable.Range(0, 17).Select(step => Vector3.Forward * 0.75f * step)];
        new LineDetour(point => point.X is > 0.8f and < 2, point => Vector3.Distance(point, bush) < 0.9f).Bend(points);
        // The ends belong to whoever draws the line and must stay put, whatever happens between
        // them.
        Assert.Equal((Vector3.Zero, Vector3.Forward * 12), (points[0], points[^1]));
        Assert.All(points, point => Assert.True(Vector3.Distance(point, bush) >= 0.9f && point.X < 0.8f));
        Assert.Equal(bends, points.Exists(point => MathF.Abs(point.X) > 0.01f));
    }

    [Fact]
    public void AKeypadForgetsAWrongCodeAndOpensOnceToTheRightOne()
    {
        var text = Add(new Label());
        var keypad = Add(new Keypad
        {
            code = "1987",
            display = text.Object,
            displayTextField = text,
            audioSource = Add(new SoundSource()),
            keypadEffects = [new(KeypadCodeState.Idle, "", Color.White, null), new(KeypadCodeState.WrongCode, "NO", Color.Red, null)],
        });
        var openings = 0;
        keypad.OnUnlocked += () => openings++;

        keypad.Type("1111");
        // The right code is typed while the wrong one is still being reported, and must not count.
        keypad.Type("1987");
        Assert.Equal(("NO", 0), (text.Text, openings));
        Run(2);
        // After the pause the keypad is ready again and shows one star for each of the four
        // digits.
        Assert.Equal(("****", true), (text.Text, text.Object.IsActive));
        // The right code with a digit too many, and later the right code again, may open it only
        // once between them.
        keypad.Type("19870");
        Run(2);
        keypad.Type("1987");
        Assert.Equal(1, openings);
    }

    /// <summary>
    /// The flowers must get different scales, yet the shared generator has to be the same object
    /// afterwards: replacing it would change the random numbers of everything else that draws from
    /// it.
    /// </summary>
    [Fact]
    public void FlowersLeaveTheSharedGeneratorAsItIs()
    {
        var shared = Rng.Stream;
        var flowers = new[] { Add(new FlowerMovement()), Add(new FlowerMovement()) };
        Step(2);
        Assert.Same(shared, Rng.Stream);
        Assert.NotEqual(flowers[0].Transform.LocalScale, flowers[1].Transform.LocalScale);
    }

    [Fact]
    public void WhatFallsOutOfTheWorldIsDespawnedIfSharedAndDestroyedIfNot()
    {
        var shared = Spawn<NetObject>(Falling);
        var local = new SceneObject("Stone").At(3, 0, 0);
        Falling(local);
        // The trigger spans heights from -8 to -4 below both objects, which fall into it side by
        // side.
        var net = Add(new MapSafeguard()).Object.At(0, -6, 0);
        net.Add(new BoxCollider { Size = new(20, 4, 20), IsTrigger = true });
        // This wait is the check itself: it ends when the local stone is destroyed and the
        // networked object is no longer spawned.
        RunUntil(() => !local.Exists() && !shared.IsSpawned);

        static void Falling(SceneObject root)
        {
            root.Add(new SphereCollider { Radius = 0.3f });
            root.Add(new Body());
        }
    }

    [Fact]
    public void APlatformSwitchSkipsNestedSwitchersAndOutlivesAFailingChanger()
    {
        var root = Add(new GraphicPlatformSwitcher()).Object;
        // This changer fails when switched and logs the error expected below. It is added before
        // the root's own detail, which has to be switched off all the same.
        root.Add(new PrefabGraphicPlatformChanger { platforms = [new(GraphicPlatform.Android, [])] });
        var nested = root.Child("Nested").Add(new GraphicPlatformSwitcher()).Object;
        var (own, left) = (Unwanted(root), Unwanted(nested));

        root.Require<GraphicPlatformSwitcher>().ChangeGraphicPlatform(GraphicPlatform.Android);
        // The detail under the nested switcher stays active, since that part of the tree is left
        // to the nested one.
        Assert.Equal((false, true), (own.IsActive, left.IsActive));
        AssertError("Failed ChangeGraphicPlatform on");
        Logged.Take(LogLevel.Error);

        static SceneObject Unwanted(SceneObject parent)
        {
            var detail = parent.Child("Detail");
            detail.Add(new GameObjectjGraphicPlatformChanger { platforms = [new(GraphicPlatform.Android, [detail])] });
            return detail;
        }
    }

    /// <summary>
    /// Part steps are rounded down, so 2.9 gives 2, but never below one: 0.8 gives 1 and not 0.
    /// </summary>
    [Theory]
    [InlineData(2.9f, 2)]
    [InlineData(0.8f, 1)]
    public void EvenASmallDrinkFills(float uses, int step) => Assert.Equal(step, EdibleItem.StepOf(uses));

    /// <summary>
    /// The object is active from the start, so whatever the component needs when it wakes has to be
    /// in its initializer.
    /// </summary>
    private static T Add<T>(T component) where T : Component => new SceneObject(typeof(T).Name).Add(component);

    private sealed class Car : ITrafficVehicle
    {
        public bool MayDrive { get; private set; }

        /// <summary>
        /// Anything but a stop counts as leave to drive, and the last order given is the one that
        /// holds.
        /// </summary>
        public void InterveneInBehavior(TrafficVehicleAction action) => MayDrive = action != TrafficVehicleAction.Stop;
    }
}
