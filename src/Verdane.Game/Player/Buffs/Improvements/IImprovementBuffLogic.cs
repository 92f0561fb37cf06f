namespace Verdane.Game.Player;

/// <summary>A lasting effect on the player, which an improvement or a training puts on and takes off.</summary>
public interface IImprovementBuffLogic
{
    BuffType Type { get; }

    DisplayValueType DisplayValueType { get; }

    void Apply(float value, SceneObject target);

    void Remove(float value, SceneObject target);
}
