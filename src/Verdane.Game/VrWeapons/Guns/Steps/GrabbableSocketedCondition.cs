/*
 * Reports a condition as met while the wired grabbable is socketed.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

public sealed class GrabbableSocketedCondition : Component, IConditional
{
    [Wired] internal PLMGrabbable plmGrabbable;

    public bool CheckCondition() => plmGrabbable.IsSocketed;
}
