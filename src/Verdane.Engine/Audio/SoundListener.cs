namespace Verdane.Engine.Audio;

/// <summary>The ears. Of several enabled listeners, the one enabled last hears.</summary>
public sealed class SoundListener : Component
{
    private static readonly List<SoundListener> Candidates = [];

    /// <summary>Null when none is enabled; positional sound is then silent.</summary>
    public static SoundListener? Current => Candidates.Count > 0 ? Candidates[^1] : null;

    internal static void Reset() => Candidates.Clear();

    protected override void OnEnable() => Candidates.Add(this);

    protected override void OnDisable() => Candidates.Remove(this);
}
