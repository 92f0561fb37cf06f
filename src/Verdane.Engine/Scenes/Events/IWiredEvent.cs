namespace Verdane.Engine.Scenes;

/// <summary>A wired event, whatever its argument.</summary>
internal interface IWiredEvent;
