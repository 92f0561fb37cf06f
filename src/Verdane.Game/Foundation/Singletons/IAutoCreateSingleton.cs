namespace Verdane.Game.Foundation;

/// <summary>Marks a <see cref="SceneSingleton{T}"/> that is made on a new object when there is none.</summary>
public interface IAutoCreateSingleton;
