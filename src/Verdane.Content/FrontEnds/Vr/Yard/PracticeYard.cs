/*
 * Builds a practice ground beside the camp in two passes. LayOut works on the island's plan,
 * wearing paths, clearing trodden plants and hanging lights, and has to run before the island is
 * built; Add then fills a scene draft with the stands. Add makes one instance, which holds the
 * root object and the lists of crates and tins. AddShed returns the chalkboard's YardDeeds, and
 * the later steps wire their events to it to tick deeds off. Stand places fixed things and Loose
 * places movable ones, and TidyUp puts back what has been moved about.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>
/// A meadow by the camp's south gate where a new player can try out what hands can do, and where friends share whatever moves.
/// </summary>
internal sealed class PracticeYard
{
    /// <summary>
    /// Sets the cleared circle, the covered ground, the haven and the revolver drill's reach
    /// together. The farthest stands, the outer bales at (-3, -10.4) and (3, -10.4), are 10.8 from
    /// the center and only just fit inside.
    /// </summary>
    private const float Radius = 11;
    /// <summary>
    /// A plant within the yard is removed when the growth of the ground under it is below this.
    /// LayOut reads the growth after its Wear calls, so they must stay ahead of the removal.
    /// </summary>
    private const float LeastGrowth = 0.4f;

    /// <summary>
    /// LayOut hangs a lantern at the sign's lamp mark and AddCorners sets up the sign itself. Both
    /// start from this spot and face west, or the lantern would hang beside its sign.
    /// </summary>
    private static readonly Vector2 SignSpot = new(-9.5f, 5);

    /// <summary>
    /// Names of stands that Add hardens, so that arrows do not stick in them. They are matched as
    /// text, so a stand renamed in its Stand call but not here is left unhardened without any
    /// error.
    /// </summary>
    private static readonly string[] Iron = ["Lever", "Console", "Flagpole", "Fire basket"];

    private readonly SceneObject root;
    /// <summary>
    /// Filled by AddCrates, which runs after AddConsole has wired the button that goes through it.
    /// That works because the button reads the list only when it is pressed.
    /// </summary>
    private readonly List<SharedCrate> crates = [];
    /// <summary>
    /// One condition for each tin, put in by AddTin: one tin from the shed and four from the far
    /// shelf, for the five places on the tin shelf.
    /// </summary>
    private readonly List<GrabbableSocketedCondition> allTins = [];

    private PracticeYard(SceneObject root) => this.root = root;

    /// <summary>In the clearing that the camp keeps free.</summary>
    public static Vector3 Center => Island.OnGround(Places.Camp.Center + new Vector3(17, 0, -31));

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Practice yard").At(Center).OnLayer(LayerType.WorldCollision);
        var yard = new PracticeYard(root);
        // This comes first because it makes the chalkboard on which the two steps below note their
        // deeds, and because AddCorners wires the shed's tin along with its own.
        var deeds = yard.AddShed();
        yard.AddRange(deeds);
        yard.AddCorners(deeds);
        // Runs once all stands exist, and looks only at direct children of the root, which is
        // where Stand puts them.
        foreach (var stand in root.Children)
        {
            if (Iron.Contains(stand.Name))
                stand.Harden();
        }

        Island.Cover(Center, Radius);
        EnemyAreas.AddHaven(root, Center, Radius);
    }

    /// <summary>Treads the ground bare where people stand and hangs up lights, before the island is built.</summary>
    public static void LayOut()
    {
        var (plan, center) = (Island.Plan, Center.XZ);
        var ground = plan.Ground;
        var earth = Palette.Dirt.Mix(Palette.Sand, 0.3f);
        // The strips lie by stands that are placed with the same yard coordinates in the Add
        // methods, as the one at x -5.4 does before the high striker at (-5.4, 2.9). A stand that
        // is moved needs its strip moved too.
        ground.Wear(center + new Vector2(-16, 6), center + new Vector2(-2, 5), 1, earth);
        ground.Wear(center + new Vector2(-1.5f, 6), center + new Vector2(2.5f, 6), 3, earth);
        ground.Wear(center + new Vector2(-2.5f, 3), center + new Vector2(2.5f, 3), 1.8f, earth);
        ground.Wear(center + new Vector2(-5.4f, 4.5f), center + new Vector2(-5.4f, 3.6f), 1, earth);
        ground.Wear(center + new Vector2(-8, -1.5f), center + new Vector2(-8, -4), 1.5f, earth);
        // Going from a point to itself wears a patch around the catching mat instead of a path.
        ground.Wear(center + YardCatching.Spot, center + YardCatching.Spot, 1.3f, earth);

        // What grew there was trodden down too.
        plan.Scenery.Props.RemoveAll(plant => Vector2.Distance(plant.Pose.Position.XZ, center) < Radius
            && ground.Growth[Ground.IndexNear(plant.Pose.Position.XZ)] < LeastGrowth);

        // The cords are tied 2.95 to either side of the shed's middle at x 0.5, hence -2.45 here
        // and 3.45 for the other one. They do not follow if the shed is moved.
        var shed = Post(-2.45f, 6.3f, 2.7f);
        YardLights.Hang(plan, shed, Post(-6.2f, -3, 3.7f));
        YardLights.Hang(plan, shed, Post(-9.5f, 6.05f, 2.6f));
        YardLights.Hang(plan, Post(3.45f, 6.3f, 2.7f), Post(6.8f, 5.2f, 4.2f));
        var sign = new Pose(Spot(SignSpot.X, SignSpot.Y), Facing.West);
        plan.Scenery.Add(new PlacedProp(CampProps.Lantern, sign * new Pose(YardModels.Sign.Mark(PropMarks.Lamp).Position)));

        static Vector3 Post(float x, float z, float height) => Spot(x, z) + Vector3.Up * height;
    }

    private YardDeeds AddShed()
    {
        var shed = Stand("Shed", 0.5f, 7.5f, Facing.South);
        shed.AddSolid(YardModels.Shed);
        var door = shed.Child("Door", YardModels.Shed.Mark(PropMarks.Door));
        YardControls.Door(door);

        // It fits its frame too closely to rub against it.
        shed.Add(new PLMObjectCollisionDisabler { Transforms = [door, shed] });
        var knife = YardTargets.Blade(shed.Child("Knife").At(1.7f, 1.1f, -1).Turned(0, roll: 90), WeaponModels.Knife, 0.4f);
        var machete = YardTargets.Blade(shed.Child("Machete").At(2.5f, 1.65f, -1).Turned(0, roll: 90), WeaponModels.Machete, 0.8f);
        YardRacks.AddCradle(knife, machete.Require<PLMGrabbable>());
        YardRacks.AddCradle(machete, machete.Require<PLMGrabbable>());

        YardRacks.HangLantern(Loose(shed, -1.2f, 2.12f, 1.1f));

        // One that is there already shows what the rings are for.
        var shelf = YardRacks.AddTinShelf(shed.Child("Tin shelf").At(-0.7f, 1.18f, -1.02f), places: 5);
        AddTin(Loose(shed, -0.7f, 1.2f, -1.02f), FoodModels.CannedSoup).StartingSocket = shelf[0];

        var board = shed.Child("Chalkboard").At(-1, 1.97f, -1.15f);
        var deeds = new YardDeeds(board);
        board.Add(new RevolverDrill { reach = Radius }).Passed.Wire(() => deeds.Note(YardDeed.LoadARevolver));
        return deeds;
    }

    private void AddRange(YardDeeds deeds)
    {
        AddGunBench();
        AddFigures(deeds);
        var rack = Stand("Bow rack", 4.2f, 3.1f, Facing.North);
        // The bow starts exactly where YardArchery puts its peg, at (0, 1.4, 0.15) on the rack.
        YardArchery.Add(rack, Loose(rack, 0, 1.4f, 0.15f));
        AddConsole();
        AddCrates(deeds);
    }

    private void AddGunBench()
    {
        var bench = Stand("Bench", 0, 2.4f, Facing.North);
        bench.AddSolid(YardModels.Bench);
        var drawer = YardControls.Drawer(bench.Child("Drawer").At(0, 0.76f, 0.36f)).Object;
        // The second spare of each kind lies further back than the first: pistol magazines at z
        // -0.11 and -0.21, rifle magazines at -0.1 and -0.22.
        for (var spare = 0; spare < 2; spare++)
        {
            AddSpare(drawer, new(-0.25f, -0.02f, -0.11f - spare * 0.1f), WeaponModels.Pistol, 12);
            AddSpare(drawer, new(-0.02f, -0.02f, -0.1f - spare * 0.12f), WeaponModels.AssaultRifle, 30);
        }

        YardTester.Add(Loose(bench, 0.5f, 0.95f, 0.2f));
        var pistol = YardGuns.Pistol(Loose(bench, -1.2f, 1, 0.1f, roll: 90));
        YardRacks.AddHolster(bench.Child("Holster").At(-1.77f, 0.86f, 0.16f).Turned(180), pistol.Require<PLMGrabbable>());
        YardGuns.Rifle(Loose(bench, -0.2f, 1, 0, roll: 90));
        YardGuns.Shotgun(Loose(bench, 1.1f, 1, 0, roll: 90));
    }

    /// <summary>They fall when shot and rise again at a pull of the lever.</summary>
    private void AddFigures(YardDeeds deeds)
    {
        // The array builds the three stands once. Left as a lazy query, each pass over it would
        // build three more.
        var figures = new[] { (-4f, -3f), (2.2f, -4.5f), (4.6f, -2.5f) }
            .Select(spot => YardTargets.PopUp(Stand("Pop-up", spot.Item1, spot.Item2, Facing.North))).ToArray();
        var lever = YardControls.Lever(Stand("Lever", 2.6f, 2.6f, Facing.North));
        lever.Stepped.Wire(step =>
        {
            // Only the game that has charge of the lever sends the message, so one pull is not
            // sent again by each friend's game.
            if (step == 2 && !IsForFriend(lever))
                Array.ForEach(figures, static figure => figure.Require<SharedTarget>().Send(0));
        });
        YardFigures.Watch(figures, () => deeds.Note(YardDeed.ShootTheFigures));
    }

    /// <summary>Its dial sends the runner off, and its buttons set up the crates and tidy the yard.</summary>
    private void AddConsole()
    {
        // What comes back is a function that takes the dial's place. The dial's handler below
        // calls it only in the game that has charge of the dial, for the same reason as with the
        // lever.
        var run = YardTargets.Runner(Stand("Runner", -0.8f, -1.2f, Facing.South));
        var console = Stand("Console", -2.5f, 2.9f, Facing.North);
        console.AddSolid(YardModels.Console);
        var dial = YardControls.Dial(console.Child("Dial", YardModels.Console.Mark("Dial")));
        dial.DialStepChanged.Wire(place =>
        {
            if (!IsForFriend(dial))
                run(place);
        });
        // No check for a friend's game here or on the next button: a shared press takes effect for
        // all friends, and each game does its own part.
        YardControls.SharedButton(console.Child("Crates", YardModels.Console.Mark("Crates")), Palette.Green).Pressed.Wire(() =>
            crates.ForEach(static crate => crate.SetUp()));
        YardControls.SharedButton(console.Child("Tidy", YardModels.Console.Mark("Tidy")), Palette.Orange).Pressed.Wire(TidyUp);
    }

    private void AddCrates(YardDeeds deeds)
    {
        // Two crates side by side and a third across the gap between them: x 6.28 and 6.92 just
        // above the ground, and x 6.6 another 0.56 higher.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-0.32f, 0), (0.32f, 0), (0, 0.56f)])
        {
            var place = root.Child("Crate");
            place.Transform.Position = Spot(6.6f + x, -1) + Vector3.Up * (y + 0.02f);
            var crate = YardTargets.Crate(place);
            crate.Broken.Wire(() => deeds.Note(YardDeed.BreakACrate));
            crates.Add(crate);
        }
    }

    private void AddCorners(YardDeeds deeds)
    {
        Stand("Sign", SignSpot.X, SignSpot.Y, Facing.West).AddSolid(YardModels.Sign);
        YardTargets.StabPost(Stand("Straw post", -5.5f, 7, Facing.South));
        YardStriker.Add(Stand("High striker", -5.4f, 2.9f, Facing.North), () => deeds.Note(YardDeed.RingTheBell));
        YardClimbing.Add(Stand("Lookout", -7.5f, -4, Facing.North));
        YardControls.FlagPole(Stand("Flagpole", 6.8f, 5.2f, Facing.West), () => deeds.Note(YardDeed.HoistTheFlag));
        var stump = Stand("Stump", 8.4f, 2.4f, Facing.West);
        YardFires.Add(Stand("Fire basket", 8.6f, 1.3f, Facing.West), stump, Loose(stump, 0.1f, 0.77f, 0, roll: 90))
            .OnLitUpEvent.Wire(() => deeds.Note(YardDeed.LightTheTorch));
        // Has to come before the loop, which wires only the tins that are in the list by then.
        AddFarShelf();
        foreach (var tin in allTins)
        {
            tin.plmGrabbable.Socketed.Wire(() =>
            {
                // Asked again whenever a tin is socketed. With four of five in place it fails, and
                // the fifth ticks the line, whichever tin that is.
                if (allTins.TrueForAll(static tin => tin.CheckCondition()))
                    deeds.Note(YardDeed.StackTheTins);
            });
        }

        YardCatching.Add(Stand("Catching mat", YardCatching.Spot.X, YardCatching.Spot.Y, Facing.South));
        foreach (var x in (ReadOnlySpan<float>)[-3, 0, 3])
            Stand("Bales", x, -10.4f, Facing.North).AddSolid(FarmProps.Bales);
    }

    private void AddFarShelf()
    {
        var shelf = Stand("Shelf", 5.6f, -7.5f, Facing.North);
        shelf.AddSolid(YardModels.Shelf);
        Model[] tins = [FoodModels.CannedBeans, FoodModels.Soda, FoodModels.EnergyDrink, FoodModels.CannedMeat];
        for (var tin = 0; tin < tins.Length; tin++)
        {
            // Puts the tins at x -0.63, -0.21, 0.21 and 0.63, by turns on the upper board at 1.5
            // and the lower one at 1.
            var thing = Loose(shelf, tin * 0.42f - 0.63f, tin % 2 == 0 ? 1.5f : 1, 0);
            AddTin(thing, tins[tin]);
            thing.Add(new PLMDamageHandler { Damageable = false });
        }
    }

    /// <summary>
    /// A tin made here counts towards the deed at once, so one more needs one more place on the tin
    /// shelf.
    /// </summary>
    private PLMGrabbable AddTin(SceneObject thing, Model model)
    {
        thing.Name = model.Name;
        var tin = thing.AddLoose(model, 0.4f);
        tin.ShareWithFriends();
        YardRacks.MakeTin(tin);
        allTins.Add(thing.Add(new GrabbableSocketedCondition { plmGrabbable = tin }));
        return tin;
    }

    /// <summary>Runs in every friend's game, and each puts back what it moves.</summary>
    private void TidyUp()
    {
        // Blades come out first, so that nothing is still pinned together when things are sent
        // back below.
        root.GetAllInChildren<PLMStabber>().ForEach(static blade => blade.ForceUnstab(fireEvents: true));
        foreach (var bow in Stage.FindAll<PLMArrowLoader>())
            bow.ClearArrows();

        // What hangs behind the player's neck is not meant to be kept.
        foreach (var sling in PlayerIdentity.LocalPlayerInstance?.Get<PlayerPLMComponentsInitializer>()?.Sockets ?? [])
            sling.ForceRelease();
        // Magazines that belong to an ItemBehavior above them are left as they are; the others get
        // their starting rounds back, wherever on the stage they lie.
        foreach (var magazine in Stage.FindAll<PLMAmmo>().Where(static ammo => ammo.GetInParents<ItemBehavior>() is null))
            magazine.CurrentCount = magazine.StartingCount;
        foreach (var thing in Stage.FindAll<NetworkGrabLock>())
        {
            // Each game resets only what it has charge of, and things without a resetter stay
            // where they are.
            if (!thing.IsProxy)
                thing.Get<ItemResetter>()?.ResetItem();
        }

        // Comes last, when what hangs from the hooks has been put back.
        root.GetAllInChildren<OnGrabDeconnector>().ForEach(static hook => hook.Reconnect());
    }

    /// <summary>
    /// The slot belongs to the drawer and moves with it, while the magazine is a child of the root
    /// and is only held by the slot. Poses are copied from the slot while the yard is being built
    /// and the drawer is still shut.
    /// </summary>
    private void AddSpare(SceneObject drawer, Vector3 place, WeaponModel weapon, int rounds)
    {
        var slot = drawer.Child("Slot").At(place).Turned(0, roll: 90);
        var magazine = root.Child("Loose").OnLayer(LayerType.Item);
        magazine.Transform.Pose = slot.Transform.Pose;
        YardRacks.AddSlot(slot, YardGuns.Magazine(magazine, weapon, rounds));

        // If another one has its slot by then, it is tidied up into the drawer all the same, however far that is open.
        var home = root.Child("Place");
        home.Transform.Pose = slot.Transform.Pose;
        // It starts under the root and is handed to the drawer when the game starts, and from then
        // on this reset point rides along with it.
        home.Add(new PLMParentOnStart { Parent = drawer });
        magazine.Require<ItemResetter>().ResetPoint = home.Transform;
    }

    /// <summary>Whether a friend's game moves it, and has it take effect.</summary>
    private static bool IsForFriend(Component thing) => thing.Get<NetObject>() is { IsProxy: true };

    /// <summary>
    /// Takes yard coordinates, with x and z measured from the center along the world's axes. The
    /// ground is looked up for each spot, so two stands on a slope differ in height.
    /// </summary>
    private static Vector3 Spot(float x, float z) => Island.OnGround(Center + new Vector3(x, 0, z));

    private SceneObject Stand(string name, float x, float z, float facing)
    {
        var stand = root.Child(name);
        stand.Transform.Pose = new Pose(Spot(x, z), facing);
        return stand;
    }

    /// <summary>A place for something that is not part of what it lies on.</summary>
    private SceneObject Loose(SceneObject on, float x, float y, float z, float roll = 0)
    {
        var thing = root.Child("Loose").OnLayer(LayerType.Item);
        // The offset is given in the frame of what it lies on but stored as a world pose, since
        // the thing itself hangs under the root. Moving the stand afterwards leaves it behind.
        thing.Transform.Pose = on.Transform.Pose * new Pose(new Vector3(x, y, z), Quaternion.FromEuler(0, 0, roll));
        return thing;
    }
}
