/*
 * Decides whether an ammunition loader also works outside its own reload step.
 */
namespace Verdane.Game.VrWeapons;

public enum ActivationType
{
    OnlyDuringStep = 0,
    AlwaysActive = 1,
}
