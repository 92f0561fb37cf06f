/*
 * Exercises networked state in a solo room, where one runner is the authority and has no other
 * peer to talk to. The constructor registers the templates and the scene; a test then joins a
 * room, directly or through SpawnCrate, and acts on spawned crates. Many checks compare a crate's
 * Events list, so the order and number of callbacks count as much as the values. The nested pool
 * and scene loader write to event lists as well, which places their calls in the same sequence.
 */
using Verdane.Protocol;

namespace Verdane.Engine.Tests.Net;

public sealed class SoloRoomTests : EngineTest
{
    private readonly NetRunner runner;

    public SoloRoomTests()
    {
        NetSettings.Templates = Crates.Table;
        Stage.Define(Crates.Yard);
        runner = new SceneObject("Runner").Add(new NetRunner());
        // Joining with a scene loads Yard, and the runner has to outlive that change of scene.
        runner.Object.KeepAcrossScenes();
    }

    [Fact]
    public void APooledObjectLivesInOrderAndStartsAfreshEachTime()
    {
        var pool = new OneCopyPool();
        runner.JoinRoom(new RoomRequest { Name = "Solo", IsSolo = true, Pool = pool });

        // beforeSpawn runs ahead of the spawn callback, so that already sees 3, while the change
        // callback still reports the step from the initial 7.
        var crate = runner.Spawn(Crates.Plain.Get<Crate>(), Vector3.One, beforeSpawn: copy => copy.Amount = 3);
        crate.Items.Add(1);
        runner.Despawn(crate.NetObject);

        Assert.Equal(["spawned with 3", "7 to 3", "despawned with 3", "released"], crate.TakeEvents());
        Assert.Contains("Crate.Amount", Assert.Throws<InvalidOperationException>(() => crate.Amount).Message);
        // The pool hands back the same object, so the 7 and the empty Items below show that
        // spawning resets state left from the previous life.
        Assert.Same(crate, runner.Spawn(Crates.Plain.Get<Crate>()));
        Assert.Equal(["spawned with 7"], crate.Events);
        Assert.Empty(crate.Items);
    }

    [Fact]
    public void StateCannotBeUsedBeforeTheFirstSpawn()
    {
        // Instantiated directly and not through the runner, so the crate has no network state
        // behind its properties; even reading Items throws.
        var crate = Crates.Plain.Instantiate().Require<Crate>();

        Assert.Contains("Crate.IsOpen", Assert.Throws<InvalidOperationException>(() => crate.IsOpen = true).Message);
        Assert.Throws<InvalidOperationException>(() => crate.Items);
    }

    /// <summary>
    /// The expected values are the thousandth at or below the written one: 0.0015 gives 0.001 and
    /// -0.0006 gives -0.001. NaN reads back as 0.
    /// </summary>
    [Theory]
    [InlineData(0.0015f, 0.001f)]
    [InlineData(-0.0006f, -0.001f)]
    [InlineData(2.71828f, 2.718f)]
    [InlineData(float.NaN, 0)]
    public void TheWriterReadsBackTheRoundedFloat(float written, float read)
    {
        var crate = SpawnCrate();
        crate.Weight = written;

        Assert.Equal(read, crate.Weight, tolerance: 1e-6f);
    }

    [Fact]
    public void BoundedValuesKeepTheirBounds()
    {
        var crate = SpawnCrate();
        // The kept text is five UTF-16 units long because the emoji takes two, and the cut does
        // not split that pair.
        crate.Label = "a😀bcdef";
        // Components go to the nearest half: 0.3 to 0.5, -0.8 to -1 and 0.2 to 0.
        crate.Corner = new Vector3(0.3f, -0.8f, 0.2f);

        Assert.Equal("a😀bc", crate.Label);
        Assert.Equal(new Vector3(0.5f, -1, 0), crate.Corner);
        // The list holds three, so the fourth Add returns false. ToArray makes the adds run once,
        // however often the assertion enumerates.
        Assert.Equal([true, true, true, false], Enumerable.Range(1, 4).Select(crate.Items.Add).ToArray());
        Assert.True(crate.Items.Remove(1));
        Assert.Equal([2, 3], crate.Items);
        // The index is checked against the two items present, not against the capacity of three.
        Assert.Throws<ArgumentOutOfRangeException>(() => crate.Items[2]);
    }

    [Fact]
    public void ASharedCallbackRunsOnceAndAProxyOneNotOnTheAuthority()
    {
        var crate = SpawnCrate();
        crate.Label = "old";
        // Lets the callback for "old" run before the events are cleared, so it cannot be counted
        // below.
        Step();
        crate.Events.Clear();

        (crate.IsOpen, crate.Label, crate.Weight, crate.Amount) = (true, "new", 2, 7);
        Step(2);

        // IsOpen and Label both changed but share one entry. Amount was given the 7 it already
        // had, and the new Weight leaves no entry here.
        Assert.Equal(["look is True 'new'"], crate.Events);
    }

    [Fact]
    public void AReferenceIsNullOnceItsTargetHasDespawnedOrBeenDestroyed()
    {
        var (crate, despawned, destroyed) = (SpawnCrate(), SpawnCrate(), SpawnCrate());
        (crate.Neighbours[0], crate.Neighbours[1]) = (despawned, destroyed);
        Assert.Equal([despawned, destroyed], crate.Neighbours);

        despawned.NetObject.Despawn();
        // Destroys the object without despawning it first, the second way in which a reference can
        // lose its target.
        destroyed.Object.DestroyNow();

        Assert.Equal([null, null], crate.Neighbours);
    }

    [Fact]
    public void CallsRunAtOnceWhereThisPeerIsATargetAndNowhereWhenOversized()
    {
        var crate = SpawnCrate();
        crate.Events.Clear();

        crate.RPC_Knock("hello");
        crate.RPC_ToOthers();
        crate.RPC_ToProxies();
        crate.RPC_ToAuthority();
        crate.RPC_Knock(new string('x', 600));

        // No Step comes before this check, so the calls must have run synchronously. The
        // 600-character one leaves an error instead of an event.
        Assert.Equal(["hello from 1 at 7", "authority"], crate.Events);
        AssertError("RPC_Knock");
    }

    [Theory]
    [InlineData(20)]
    [InlineData(144)]
    public void ATimerExpiresOnTimeAtAnyFrameRate(float fps)
    {
        var crate = SpawnCrate();
        Assert.False(crate.Refill.HasExpired(runner));
        crate.Refill = NetTimer.After(runner, 2);

        // 1.9 s is short of the 2 s timer and 2.1 s is past it; at 20 frames a second the 0.1 s
        // margin is two frames.
        Run(1.9f, fps);
        Assert.False(crate.Refill.HasExpired(runner));
        Run(0.2f, fps);
        Assert.True(crate.Refill.HasExpired(runner));
    }

    [Fact]
    public void SceneObjectsSpawnWithTheirSceneAndAnInactiveOneWhenItWakes()
    {
        var loader = new YardLoader();
        runner.SceneLoaded += () => loader.Events.Add("loaded");
        runner.ShutDown += reason => loader.Events.Add(reason.ToString());
        runner.JoinRoom(new RoomRequest { Name = "Solo", IsSolo = true, Scene = 21, SceneLoader = loader });
        RunUntil(() => loader.Events.Contains("loaded"));
        var crates = Crates.In(Stage.ActiveScene);

        Assert.All(crates, crate => Assert.True(crate.HasAuthority));
        // The third crate is inactive, so it is not spawned until SetActive and the following
        // Step.
        Assert.Equal([1, 1, 0], crates.Select(crate => crate.Events.Count));
        crates[2].Object.SetActive(true);
        crates[0].Amount = 1;
        Step();
        Assert.Equal(["spawned with 7"], crates[2].Events);

        // Reloading replaces the crates: the new first one starts at 7, while the old one, still
        // referenced here, has noted its despawn with 1.
        Assert.Equal(7, Crates.In(Stage.LoadNow("Yard"))[0].Amount);
        Assert.Equal("despawned with 1", crates[0].Events[^1]);
        Assert.True(Crates.In(Stage.LoadNow("Yard"))[2].IsSpawned);

        runner.Shutdown();
        Step();
        // "loaded" occurs once, since the direct reloads above did not go through the runner's
        // loader. The shutdown event comes before OnRoomEnded.
        Assert.Equal(["scene 21", "loaded", nameof(CloseReason.Left), "ended"], loader.Events);
        Assert.False(runner.Exists());
    }

    private Crate SpawnCrate()
    {
        // Joins on the first call, so a test can spawn several crates into one room.
        if (!runner.IsRunning)
            runner.JoinRoom(new RoomRequest { Name = "Solo", IsSolo = true });

        return runner.Spawn(Crates.Plain.Get<Crate>());
    }

    private sealed class OneCopyPool : INetObjectPool
    {
        private SceneObject? copy;

        /// <summary>
        /// Creates the copy on the first request and returns it from then on, ignoring the pose; it
        /// can serve one spawned object at a time.
        /// </summary>
        public NetObject AcquireInstance(Template template, Pose pose) => (copy ??= template.Instantiate()).Require<NetObject>();

        public void ReleaseInstance(NetObject netObject, bool isSceneObject) => netObject.Require<Crate>().Events.Add("released");
    }

    private sealed class YardLoader : INetSceneLoader
    {
        public List<string> Events { get; } = [];

        public IEnumerator<Wait> LoadScene(NetRunner runner, int scene)
        {
            Events.Add($"scene {scene}");
            yield return Stage.Load("Yard");
        }

        public void OnRoomEnded(NetRunner runner) => Events.Add("ended");
    }
}
