namespace Verdane.Game.Application;

/// <summary>A way into another game scene.</summary>
/// <param name="LoadTrigger">The zone within which the scene is kept loaded.</param>
/// <param name="ActivationTrigger">The doorway.</param>
public sealed record PassagewayData(
    SceneName SceneToLoad, TriggerEvents LoadTrigger, TriggerEvents ActivationTrigger, Vector3 DirectionToScene);
