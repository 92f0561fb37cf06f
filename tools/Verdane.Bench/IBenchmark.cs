namespace Verdane.Bench;

/// <summary>A set of measurements. All that share a name run together.</summary>
internal interface IBenchmark
{
    string Name { get; }

    void Run();
}
