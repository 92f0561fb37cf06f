namespace Verdane.Engine.Audio;

/// <summary>A tree of buses, with the parameters that the game may turn by name.</summary>
public sealed class Mixer
{
    private readonly List<MixerParameter> parameters = [];
    private readonly Dictionary<string, MixerParameter> named = [];

    public Mixer() => Master = new MixerBus(this, null, "Master", 0);

    public MixerBus Master { get; }

    /// <summary>The parameter that was given this name.</summary>
    public MixerParameter this[string name] =>
        named.TryGetValue(name, out var parameter) ? parameter : throw new KeyNotFoundException($"The mixer has no parameter '{name}'.");

    public void Name(MixerParameter parameter, string name) => named.Add(name, parameter);

    /// <summary>Sets every parameter that is not overridden to the weighted mean of the snapshots.</summary>
    public void Blend(ReadOnlySpan<MixerSnapshot> snapshots, ReadOnlySpan<float> weights)
    {
        foreach (var parameter in parameters)
        {
            var (sum, totalWeight) = (0f, 0f);
            for (var index = 0; index < snapshots.Length; index++)
            {
                sum += snapshots[index].ValueOf(parameter) * weights[index];
                totalWeight += weights[index];
            }

            parameter.Blend(totalWeight > 0 ? sum / totalWeight : parameter.Standard);
        }
    }

    internal MixerParameter AddParameter(float standard)
    {
        parameters.Add(new MixerParameter(standard));
        return parameters[^1];
    }
}
