namespace Verdane.Engine.Audio;

/// <summary>One number of a mixer. Snapshots blend it, and a value that is set overrides them until it is cleared.</summary>
public sealed class MixerParameter
{
    private float blended;
    private bool isOverridden;

    internal MixerParameter(float standard)
    {
        Standard = standard;
        Value = blended = standard;
    }

    /// <summary>Its value in every snapshot that does not mention it.</summary>
    public float Standard { get; }

    public float Value { get; private set; }

    public void Set(float value)
    {
        isOverridden = true;
        Value = value;
    }

    public void Clear()
    {
        isOverridden = false;
        Value = blended;
    }

    internal void Blend(float value)
    {
        blended = value;
        if (!isOverridden)
            Value = value;
    }
}
