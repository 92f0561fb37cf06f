namespace Verdane.Engine.Animation;

/// <summary>Sets something other than a pose, such as an image's alpha, from a clip's progress.</summary>
internal readonly record struct PropertyTrack(BoneName Target, Action<SceneObject, float> Apply);
