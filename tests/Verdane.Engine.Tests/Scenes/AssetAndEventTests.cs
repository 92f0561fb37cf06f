/*
 * Checks three promises of assets and events: how deep a copy of a data asset goes, that a failed
 * load still completes, and that clearing an event spares its wired handlers.
 */
namespace Verdane.Engine.Tests.Scenes;

public class AssetAndEventTests : EngineTest
{
    [Fact]
    public void ACopyOwnsItsListsAndSharesOtherAssets()
    {
        var original = new Recipe { Next = new Recipe(), Amounts = { ["wood"] = [1, 2] } };
        var copy = original.Copy();
        // The list sits inside a dictionary, so copying the dictionary alone would let this change
        // reach the original.
        copy.Amounts["wood"].Add(3);
        Assert.Equal([1, 2], original.Amounts["wood"]);
        Assert.Same(original.Next, copy.Next);
    }

    [Fact]
    public void NobodyWaitsForEverForAnAssetThatCannotBeMade()
    {
        var load = new AssetReference<string>("Broken", () => throw new InvalidOperationException("Out of clay")).Load();
        // Frames are stepped while waiting so that the load can complete; the time limit turns a
        // hang into a failed assertion.
        SpinWait.SpinUntil(() =>
        {
            Step();
            return load.IsDone;
        }, millisecondsTimeout: 10_000);

        // A failed load ends with a null result, and the exception is reported as an error instead
        // of being thrown here.
        Assert.Equal((true, null), (load.IsDone, load.Result));
        AssertError("Out of clay");
    }

    [Fact]
    public void ClearingAnEventKeepsWhatContentWired()
    {
        var calls = new List<string>();
        var opened = new WiredEvent<string>();
        opened.Add(who => calls.Add($"added {who}"));
        opened.Wire(who => calls.Add($"wired {who}"));
        opened.Raise("A");
        opened.Clear();
        opened.Raise("B");
        Assert.Equal(["added A", "wired A", "wired B"], calls);
    }

    private sealed class Recipe : DataAsset
    {
        public Recipe? Next { get; init; }

        public Dictionary<string, List<int>> Amounts { get; } = [];
    }
}
