namespace Verdane.Game.Tests.Foundation;

public class MachineryTests : EngineTest
{
    private static readonly Template Spark = new("Spark", root => root.Add(new PrefabPoolElementController()));

    [Fact]
    public void ACopyThatIsSwitchedOffReturnsOnceAndNotFromItsNextUser()
    {
        var pool = new SceneObject("Pool").Add<PrefabPoolController>();
        var first = pool.InstantiateFromPool(Spark);
        first.SetActive(false);
        pool.DestroyPoolElement(first);
        Assert.Same(first, pool.InstantiateFromPool(Spark));
        Step(2);
        Assert.True(first.IsActive);

        first.SetActive(false);
        Step(2);
        Assert.Same(first, pool.InstantiateFromPool(Spark));
        Assert.NotSame(first, pool.InstantiateFromPool(Spark));
    }

    [Fact]
    public void WhoeverTakesMoreThanThereMayBeGetsTheOldest()
    {
        var pool = new SceneObject("Pool").Add<PrefabPoolController>();
        var flare = new Template("Flare", root => root.Add(new PrefabPoolElementController { mostAtOnce = 3 }));
        var taken = Enumerable.Range(0, 4).Select(_ => pool.InstantiateFromPool(flare)).ToList();
        pool.DestroyPoolElement(taken[2]);
        taken.Add(pool.InstantiateFromPool(flare));
        taken.Add(pool.InstantiateFromPool(flare));
        Step(2);
        Assert.Equal([0, 1, 2, 0, 2, 1], taken.Select(copy => taken.IndexOf(copy)));
        Assert.All(taken, copy => Assert.True(copy.IsActive));
    }

    [Fact]
    public void ACopyThatWentWithWhatItWasPutOnNoLongerCounts()
    {
        var pool = new SceneObject("Pool").Add<PrefabPoolController>();
        var flare = new Template("Flare", root => root.Add(new PrefabPoolElementController { mostAtOnce = 2 }));
        var first = pool.InstantiateFromPool(flare);
        var wall = new SceneObject("Wall");
        pool.InstantiateFromPool(flare, Vector3.Zero, Quaternion.Identity, wall);
        wall.Destroy();
        Step(2);
        Assert.NotSame(first, pool.InstantiateFromPool(flare));
    }

    [Fact]
    public void APoolKeepsOnlyItsBoundIdle()
    {
        var pool = new Pooler(Spark, maxAmount: 2);
        var taken = Enumerable.Range(0, 3).Select(_ => pool.GetFromPool()).ToList();
        taken.ForEach(pool.ReturnToPool);
        Step();
        Assert.Equal([true, true, false], taken.Select(copy => copy.Exists()));
    }

    [Fact]
    public void ACopyReturnedTwiceIsHandedOutOnce()
    {
        var pool = new Pooler(Spark);
        var copy = pool.GetFromPool();
        pool.ReturnToPool(copy);
        pool.ReturnToPool(copy);
        Assert.NotSame(pool.GetFromPool(), pool.GetFromPool());
    }

    [Fact]
    public void ACopyReturnedByItsOwnDestructionIsNotHandedOutAgain()
    {
        var pool = new Pooler(Spark);
        var copy = pool.GetFromPool();
        copy.SetParent(null);
        copy.Add(new ComponentLifecycleEvents()).OnDisableEvent += _ => pool.ReturnToPool(copy);
        copy.DestroyNow();
        Assert.True(pool.GetFromPool().Exists());
    }

    [Fact]
    public void ASecondManagerGoesWithoutUnregisteringTheFirst()
    {
        var first = new SceneObject("First").Add<UpdateManager>();
        var second = new SceneObject("Second").Add<UpdateManager>();
        Step();
        Assert.False(second.Exists());
        Assert.Same(first, UpdateManager.Current);

        first.Object.DestroyNow();
        Assert.Contains(nameof(UpdateManager), Assert.Throws<InvalidOperationException>(() => UpdateManager.Instance).Message);
    }

    [Fact]
    public void AZoneHearsOnceOfAColliderThatVanishesInsideIt()
    {
        var collider = new SceneObject("Visitor").Add(new SphereCollider());
        var exits = 0;
        TriggerExitCaller.NotifyTriggerEnter(collider, new SceneObject("Zone"), _ => exits++);

        collider.Object.SetActive(false);
        collider.Object.SetActive(true);
        collider.Object.SetActive(false);

        Assert.Equal(1, exits);
    }
}
