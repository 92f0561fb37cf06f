namespace Verdane.Game.Foundation;

/// <summary>Marks a <see cref="SceneSingleton{T}"/> that is looked for in the loaded scenes when none has registered.</summary>
public interface IAutoFindSingleton;
