namespace Verdane.Engine.Audio;

/// <summary>A named state of a mixer: the parameters in which it differs from the standard.</summary>
public sealed class MixerSnapshot(string name)
{
    private readonly Dictionary<MixerParameter, float> values = [];

    public string Name { get; } = name;

    public MixerSnapshot With(MixerParameter parameter, float value)
    {
        values[parameter] = value;
        return this;
    }

    internal float ValueOf(MixerParameter parameter) => values.GetValueOrDefault(parameter, parameter.Standard);
}
