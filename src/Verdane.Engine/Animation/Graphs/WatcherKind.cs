namespace Verdane.Engine.Animation;

/// <summary>A type of <see cref="StateWatcher"/> and how a player makes its one instance.</summary>
internal readonly record struct WatcherKind(Type Type, Func<StateWatcher> Create);
