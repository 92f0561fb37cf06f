using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>A way of turning that the settings offer.</summary>
/// <param name="value">The degrees of a snap.</param>
public readonly record struct VRRotationOption(RotationType type, float value, string localizationKey);
