namespace Verdane.Content.Templates;

/// <summary>What every fishing rod has, for a front-end to complete.</summary>
internal sealed record TackleParts(
    SceneObject Rod, FishingHook Hook, FishingRodCast Cast, SceneObject Crank, Transform Tip, LineVisual LineOnRod, LineVisual LineToHook);
