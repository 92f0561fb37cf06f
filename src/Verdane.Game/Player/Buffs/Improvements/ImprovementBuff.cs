/*
 * Finds the component T on the target and passes it to the typed overloads that subclasses fill
 * in. No applied amount is remembered, so the caller must give Remove the value it gave Apply.
 */
namespace Verdane.Game.Player;

/// <summary>An improvement effect that works on one component of the player.</summary>
public abstract class ImprovementBuff<T>(BuffType type, DisplayValueType display) : IImprovementBuffLogic where T : Component
{
    public BuffType Type => type;

    public DisplayValueType DisplayValueType => display;

    public void Apply(float value, SceneObject target) => Apply(value, target.Require<T>());

    public void Remove(float value, SceneObject target) => Remove(value, target.Require<T>());

    protected abstract void Apply(float value, T part);

    protected abstract void Remove(float value, T part);
}
