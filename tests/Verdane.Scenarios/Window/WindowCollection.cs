namespace Verdane.Scenarios;

/// <summary>A process has one host and one OpenGL context at a time, so window tests run alone.</summary>
[CollectionDefinition(nameof(WindowTest), DisableParallelization = true)]
public sealed class WindowCollection;
