namespace Verdane.Engine.Rendering;

/// <summary>Shows a <see cref="Rendering.Film"/> below its object, in unscaled time, and takes it down when it ends.</summary>
public sealed class FilmPlayer : Component
{
    private SceneObject? set;
    private Action<float>? pose;

    public event Action? Ended;

    public Film? Film
    {
        get;
        set
        {
            Stop();
            field = value;
        }
    }

    /// <summary>Plays the film's sound, if it has one.</summary>
    public SoundSource? Speaker { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>Seconds into the film. Setting it seeks.</summary>
    public float Position
    {
        get;
        set
        {
            field = Scalar.Clamp(value, 0, Film?.Seconds ?? 0);
            pose?.Invoke(field);
        }
    }

    public void Prepare()
    {
        if (set is not null || Film is not { } film)
            return;
        set = new Template(film.Name, root => pose = film.Build(root)).Instantiate(Object);
        Position = 0;
    }

    public void Play()
    {
        Prepare();
        IsPlaying = set is not null;
        if (Speaker is null || Film?.Sound is not { } sound)
            return;
        Speaker.Clip = sound;
        Speaker.Play();
    }

    public void Stop()
    {
        IsPlaying = false;
        Speaker?.Stop();
        set?.DestroyNow();
        (set, pose) = (null, null);
    }

    protected override void OnFrame()
    {
        if (!IsPlaying)
            return;
        Position += Time.SteadyDelta;
        if (Position < Film!.Seconds)
            return;
        Stop();
        Ended?.Invoke();
    }

    protected override void OnDisable() => Stop();
}
