/*
 * Carries the grabbable that PLMGrabbableBag reports when RemoveGrabbable drops it.
 */
namespace Verdane.Game.Pellam;

public sealed class VRGrabbableEvent : WiredEvent<PLMGrabbable>;
