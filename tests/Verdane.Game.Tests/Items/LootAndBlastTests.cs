/*
 * Checks how loot is placed and drawn, how a blast weakens, how a fuel can pours and how recoil
 * repeats. The first and the pouring test build a small scene and step it so that colliders and
 * triggers take effect; the others call the data classes directly. Tank is a minimal stand for
 * anything fillable and remembers the last order it was given.
 */
namespace Verdane.Game.Tests.Items;

public sealed class LootAndBlastTests : EngineTest
{
    [Fact]
    public void LootLeavesABushOnTheSideThatNoWallCutsOff()
    {
        var wall = new SceneObject("Wall").OnLayer(LayerType.WorldCollision).At(0, 0, 0.4f);
        wall.Add(new BoxCollider { Size = new Vector3(9, 4, 0.1f) });
        // Everything within 0.8 of the origin counts as covered, so the loot has to leave. The
        // wall at 0.4 shuts off one side, which leaves spots with a smaller Z.
        var effect = new SceneObject("Enemy").Add(new ClearOfCoverEffect { isCovered = spot => spot.Flat.Length() < 0.8f });
        var loot = new SceneObject("Loot").At(0, 1, 0).Transform;
        Step();

        effect.RunEffect(loot);
        var clear = loot.Position;
        Assert.True(clear.Flat.Length() is > 0.8f and < 1.5f && clear.Z < 0.4f, clear.ToString());

        // The loot now lies clear, so running the effect again must not move it.
        effect.RunEffect(loot);
        Assert.Equal(clear, loot.Position);
    }

    [Fact]
    public void APresetDrawsItsGuaranteesFirstAndAnExclusiveCategoryOnce()
    {
        var preset = new LootChestPreset
        {
            itemsAmount = (5, 5),
            CategoriesInfo =
            [
                new(Pool(GameItems.Knife), Weight: 100, PreventDuplicates: true),
                new(Pool(GameItems.Scrap), Weight: 0, IsGuaranteed: true),
                new(Pool(GameItems.Cloth), Weight: 1),
            ],
        };
        var drawn = preset.GetItems().Select(item => (item.Id, item.Amount));
        // Of five draws, one goes to the guaranteed scrap, one to the knife, which may come once,
        // and three to cloth. Each draw yields 1 * 2 units and equal items are merged, so cloth
        // shows 6.
        Assert.Equal([(GameItems.Scrap.Id, 2), (GameItems.Knife.Id, 2), (GameItems.Cloth.Id, 6)], drawn);

        static LootItemsPool Pool(Item item) => new() { ItemsData = [new(item, 1, RarityType.Common, (1, 1), AmountMultiplier: 2)] };
    }

    [Theory]
    [InlineData(0.5f, 100)]
    [InlineData(1f, 100)]
    [InlineData(1.5f, 70)]
    [InlineData(2.5f, 40)]
    [InlineData(3.5f, 40)]
    public void ABlastWeakensInBands(float distance, int expected)
    {
        // The span of 90 is divided into thirds, so damage falls by 30 per band: 100, 70, 40.
        // Distances beyond the last band stay at 40, and exactly 1 still belongs to the first.
        var blast = new ExplosionDamageController { minDamage = 10, maxDamage = 100 };
        Assert.Equal(expected, blast.GetDamageToDeal(blast.GetDistanceIndexFromCenter(distance * distance), null));
    }

    [Fact]
    public void ACanPoursWhileTippedOverATankAndStopsWhenCarriedOff()
    {
        var tank = new SceneObject("Tank");
        tank.AddTrigger(radius: 1);
        var fillable = tank.Add(new Tank());
        var can = new SceneObject("Can");
        ItemParts.Show(can, ToolModels.FuelCan);
        // A kinematic body stays where the test puts it instead of falling.
        can.Add(new Body { IsKinematic = true });
        can.AddTrigger(radius: 1);
        ItemTemplates.Pours(can);

        Assert.False(IsFillingAt(new Pose(Vector3.Up)));
        Assert.True(IsFillingAt(new Pose(Vector3.Up, Quaternion.FromEuler(0, 0, -90))));
        // The can is still tipped but far out of reach, so the filling begun above has to be ended
        // by leaving the trigger.
        Assert.False(IsFillingAt(new Pose(Vector3.Up * 9, Quaternion.FromEuler(0, 0, -90))));

        bool IsFillingAt(Pose pose)
        {
            can.Transform.Pose = pose;
            Step(10);
            return fillable.IsFilling;
        }
    }

    [Fact]
    public void RecoilLoopsOverItsTail()
    {
        var recoil = new FirearmRecoilData
        {
            startRepeatIndex = 2, recoilPattern = [.. Enumerable.Range(0, 4).Select(shot => new SingleShotRecoilData(new(shot), default))],
        };
        // After the last entry the index returns to 2 and not to 0, so entries 2 and 3 alternate
        // from then on.
        Assert.Equal([0, 1, 2, 3, 2, 3, 2], Enumerable.Range(0, 7).Select(_ => recoil.GetNextRecoilData().Position.X));
    }

    private sealed class Tank : Component, IFillable
    {
        public event Action? OnRefill;

        /// <summary>
        /// Never full, so that filling can stop here only because of the can.
        /// </summary>
        public bool IsFull => false;

        public bool IsFilling { get; private set; }

        public void Fill(bool shouldFill) => IsFilling = shouldFill;

        public void ForceRefill() => OnRefill?.Invoke();
    }
}
