namespace Verdane.Game.Appearance;

/// <summary>Rolls a parameter whenever its state ends, so that what plays next varies. Derive from it for other settings.</summary>
public class RandomAnimationState : StateWatcher
{
    public enum ParameterType
    {
        Int = 0,
        Float = 1,
    }

    protected virtual float MaxRange => 1;

    protected virtual string ParameterName => "randomize";

    protected virtual ParameterType Type => ParameterType.Int;

    public override void OnExit(MotionPlayer player, in StateStatus status)
    {
        if (Type == ParameterType.Int)
            player.Set(new IntParameter(ParameterName), Rng.Range(0, (int)MaxRange + 1));
        else
            player.Set(new FloatParameter(ParameterName), Rng.Range(0f, MaxRange));
    }
}
