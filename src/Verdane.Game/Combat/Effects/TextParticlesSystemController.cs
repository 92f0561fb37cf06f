namespace Verdane.Game.Combat;

/// <summary>Lets texts, such as damage numbers, pop out of its position, rise and fade. The oldest is reused.</summary>
public sealed class TextParticlesSystemController : Component
{
    private const float PopScale = 1.6f;
    private const float PopShare = 0.15f;
    private const float FadeStart = 0.65f;

    /// <summary>An object with a <see cref="WorldText"/> and a <see cref="PoolObject"/>.</summary>
    [Wired] internal Template particle;

    internal TextParticlePositionRandomizer? randomizer;
    internal int capacity = 8;
    internal float lifetime = 0.9f;
    internal float rise = 1.1f;
    internal string prefix = "";

    private readonly List<Particle> particles = [];
    private int shownCount;

    /// <summary>Pops a text out, and gives it a number.</summary>
    public int Show(string text)
    {
        var shown = SetMesh(text);
        shown.Origin = Transform.Position + (randomizer?.Offset ?? Vector3.Zero);
        shown.Age = 0;
        shown.Show(true);
        Animate(shown);
        ResetParticle();
        return shown.Number;
    }

    /// <summary>Has a text that is still on its way say something else, and pop once more where it is.</summary>
    public bool Renew(int number, string text)
    {
        if (Find(number) is not { } shown)
            return false;

        shown.Label.Text = prefix + text;
        shown.Age = MathF.Min(shown.Age, lifetime * 0.05f);
        return true;
    }

    /// <summary>Takes a text away, and tells whether it was still on its way.</summary>
    public bool Withdraw(int number)
    {
        var shown = Find(number);
        shown?.Show(false);
        return shown is not null;
    }

    protected override void OnLateFrame()
    {
        foreach (var shown in particles)
        {
            if (!shown.IsShown)
                continue;
            shown.Age += Time.Delta;
            Animate(shown);
        }
    }

    protected override void OnDisable()
    {
        foreach (var shown in particles)
            shown.Age = lifetime;
    }

    private Particle? Find(int number) =>
        particles.Count > 0 && particles[number % capacity] is { IsShown: true } shown && shown.Number == number ? shown : null;

    /// <summary>Gives a text to the oldest particle, or to a new one while there are too few.</summary>
    private Particle SetMesh(string text)
    {
        randomizer?.SetRandomizedPosition();
        var place = shownCount % capacity;
        if (place == particles.Count)
            particles.Add(new Particle(particle.Instantiate(Object).Require<WorldText>()));
        var taken = particles[place];
        taken.Number = shownCount++;
        taken.Label.Text = prefix + text;
        return taken;
    }

    private void ResetParticle() => randomizer?.ResetPosition();

    private void Animate(Particle shown)
    {
        var progress = shown.Age / lifetime;
        var label = shown.Label;
        label.Transform.Position = shown.Origin + Vector3.Up * (rise * Transform.WorldScale.Y * progress * (2 - progress));
        label.Transform.LocalScale = new Vector3(Scalar.Mix(PopScale, 1, progress / PopShare));
        label.Alpha = 1 - Scalar.Share(FadeStart, 1, progress);
        if (progress >= 1)
            shown.Show(false);
    }

    private sealed class Particle(WorldText label)
    {
        private readonly PoolObject pooled = label.Require<PoolObject>();

        public WorldText Label => label;

        public bool IsShown { get; private set; }

        public int Number { get; set; }

        public Vector3 Origin { get; set; }

        public float Age { get; set; }

        public void Show(bool isShown)
        {
            IsShown = isShown;
            if (isShown)
                pooled.Activate();
            else
                pooled.Deactivate(null);
        }
    }
}
