/*
 * Three values that VRIKSettingsChanger copies together onto a TrackedBody.
 */
namespace Verdane.Game.VrPlayer;

public sealed record VRIKSettings(float NeckStiffness, float MaxRootAngle, float HeadClampWeight);
