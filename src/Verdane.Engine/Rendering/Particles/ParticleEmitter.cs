using System.Buffers;
using System.Runtime.InteropServices;

namespace Verdane.Engine.Rendering;

/// <summary>
/// Emits and moves particles. Playing, stopping and clearing reach the emitters on this object and below it too, so a layered
/// effect is driven through its first emitter. It runs the same headless, since the game waits for effects to end.
/// Every creature carries a score of idle emitters, so the world knows of one only while it has something to do.
/// </summary>
public sealed class ParticleEmitter : Visual
{
    private const float Bounciness = 0.35f;
    private const float StreakMargin = 1;

    /// <summary>Not the game's generator: how many sparks fly must not change what a chest holds.</summary>
    private static readonly RandomStream Random = new(1);

    private Particle[] particles = [];
    private List<ParticleEmitter>? layers;
    private float emittingLeft;
    private float secondsEmitted;
    private float owed;
    private Bounds? cloud;
    private bool isAwaited;
    private bool isAwake;

    public ParticleEmitter(ParticleStyle style)
    {
        Style = style;
        Material = style.Material;
        Rate = style.Rate;
        CastsShadows = false;
    }

    /// <summary>Raised when the emitter begins to emit after lying idle.</summary>
    public event Action? Woke;

    public ParticleStyle Style { get; }

    public bool PlaysOnEnable { get; set; }

    /// <summary>Particles a second while playing; it starts as the style's.</summary>
    public float Rate { get; set; }

    public int ParticleCount { get; private set; }

    public bool IsEmitting => emittingLeft > 0;

    /// <summary>True while any layer emits or still has particles.</summary>
    public bool IsPlaying => Layers.Exists(static layer => layer.IsEmitting || layer.ParticleCount > 0);

    public override Bounds Bounds
    {
        get
        {
            if (ParticleCount == 0)
                return Bounds.Around(Transform.Position, Vector3.Zero);

            var box = cloud ??= MeasureCloud();
            return Style.FollowsEmitter
                ? Bounds.Around(Transform.Pose * box.Center, new Vector3(box.Size.Length()))
                : box.Including(Transform.Position);
        }
    }

    /// <summary>A fire that has burnt long enough to look as it always will may stand still while nobody sees it.</summary>
    private bool IsSteadyAndUnseen =>
        float.IsPositiveInfinity(emittingLeft) && secondsEmitted > Style.Life.Max && ParticleCount > 0
        && LastSeenFrame < RenderWorld.Current.LastLookFrame && RenderWorld.Current.LastLookFrame >= Time.Frame - 1;

    private float GreatestGrowth =>
        field > 0 ? field : field = Enumerable.Range(0, 11).Max(step => Style.SizeOverLife.Evaluate(step / 10f));

    private List<ParticleEmitter> Layers => layers ??= Object.GetAllInChildren<ParticleEmitter>(includeInactive: true);

    public void Play() => Layers.ForEach(static layer => layer.Begin());

    /// <summary>Ends the emission; the particles live out their lives.</summary>
    public void Stop() => Layers.ForEach(static layer => layer.emittingLeft = 0);

    public void StopAndClear() => Layers.ForEach(static layer => layer.Reset());

    /// <summary>Emits from this layer alone.</summary>
    public void Emit(int count) => Emit(count, Transform.Position);

    public void Emit(int count, Vector3 position)
    {
        count = IsLive ? Math.Min(count, Style.Capacity - ParticleCount) : 0;
        if (ParticleCount + count > particles.Length)
            SwapParticles(ArrayPool<Particle>.Shared.Rent(ParticleCount + count));

        var frame = Style.FollowsEmitter ? new Pose(Transform.Pose.Inverted * position) : new Pose(position, Transform.Rotation);
        for (; count > 0; count--)
            particles[ParticleCount++] = NewParticle(frame);
        ForgetCloud();
        Wake();
    }

    internal void Advance()
    {
        if (IsSteadyAndUnseen)
            return;
        if (ParticleCount > 0)
            MoveParticles(Time.Delta);
        if (IsEmitting)
            EmitSteadily();
        if (Style.StaysOutdoors)
            KeepOutdoors();
    }

    internal bool FallAsleepIfIdle()
    {
        isAwake = IsLive && (IsEmitting || ParticleCount > 0);
        if (isAwake)
            return false;

        RenderWorld.Current.Visuals.Remove(this);
        SwapParticles([]);
        return true;
    }

    internal override void Collect(CameraView view)
    {
        var box = Bounds;
        if (ParticleCount == 0 || view.Test(this, box) is var passes && passes == DrawPasses.None)
        {
            Rest(box);
            return;
        }

        var shapes = new ParticleShapes(Style, Style.FollowsEmitter ? Transform.Pose : Pose.Identity, view.Camera.Transform);
        using var copies = ListLease<DrawInstance>.Take();
        foreach (ref readonly var particle in particles.AsSpan(0, ParticleCount))
            copies.List.Add(shapes.Of(particle, this));
        view.Add(shapes.Mesh, 0, Material, CollectionsMarshal.AsSpan(copies.List), box, passes);
    }

    protected override void OnEnable()
    {
        if (PlaysOnEnable || isAwaited)
            Begin();
        Wake();
    }

    protected override void OnDisable()
    {
        Reset();
        base.OnDisable();
    }

    /// <summary>A steady stream is born all through a frame. Born together, it would rise in puffs where frames are slow.</summary>
    private static void SpreadOverFrame(Span<Particle> newborn)
    {
        for (var index = 1; index < newborn.Length; index++)
        {
            ref var particle = ref newborn[index];
            particle.Age = MathF.Min(Time.Delta, particle.Life / 2) * index / newborn.Length;
            particle.Position += particle.Velocity * particle.Age;
        }
    }

    private void EmitSteadily()
    {
        owed += Rate * MathF.Min(Time.Delta, emittingLeft);
        emittingLeft -= Time.Delta;
        secondsEmitted += Time.Delta;
        var older = ParticleCount;
        Emit((int)owed);
        owed %= 1;
        SpreadOverFrame(particles.AsSpan(older..ParticleCount));
    }

    private void KeepOutdoors()
    {
        foreach (var shelter in RenderWorld.Current.Shelters)
        {
            for (var index = shelter.Touches(Bounds) ? ParticleCount - 1 : -1; index >= 0; index--)
            {
                if (shelter.Covers(particles[index].Position))
                    particles[index] = particles[--ParticleCount];
            }
        }
    }

    private void Wake()
    {
        if (!IsLive || IndexInWorld >= 0 || !(IsEmitting || ParticleCount > 0))
            return;

        RenderWorld.Current.Visuals.Add(this);
        if (!isAwake)
            RenderWorld.Current.Emitters.Add(this);
        isAwake = true;
        Woke?.Invoke();
    }

    private void Begin()
    {
        // A parent that plays the effect as it wakes comes before this layer has woken, and the burst must wait for that.
        isAwaited = !IsLive && Enabled && Object.IsActiveInHierarchy;
        if (IsEmitting || isAwaited)
            return;
        (emittingLeft, secondsEmitted) = (Style.Duration, 0);
        Emit(Style.Burst);
    }

    private void Reset()
    {
        emittingLeft = 0;
        ParticleCount = 0;
    }

    private Particle NewParticle(Pose frame)
    {
        var height = Random.Range(MathF.Cos(Style.Cone * Scalar.ToRadians), 1);
        var around = new Vector2(MathF.Sqrt(1 - MathF.Min(1, height * height)), 0).Rotated(Random.Range(0f, 360f));
        var heading = Quaternion.Between(Vector3.UnitY, Style.Direction) * around.OnGround(height);
        return new Particle
        {
            Position = frame * (Random.InSphere() * Style.Area),
            Velocity = frame.Rotation * heading * Style.Speed.Draw(Random),
            SpinAxis = Random.Direction(),
            Color = Style.Colors.Evaluate(Random.Value()),
            Angle = Random.Range(0f, 360f),
            Spin = Style.Spin.Draw(Random),
            Size = Style.Size.Draw(Random),
            Life = MathF.Max(Style.Life.Draw(Random), 1e-3f),
            FloorHeight = frame.Position.Y - Style.FloorBelow,
        };
    }

    /// <summary>The room for particles is borrowed, so that a horde needs only as much as is bleeding at one time.</summary>
    private void SwapParticles(Particle[] room)
    {
        particles.AsSpan(0, ParticleCount).CopyTo(room);
        ArrayPool<Particle>.Shared.Return(particles);
        particles = room;
    }

    private void ForgetCloud()
    {
        cloud = null;
        Stir();
    }

    private Bounds MeasureCloud()
    {
        var (box, size) = (Bounds.Empty, 0f);
        foreach (ref readonly var particle in particles.AsSpan(0, ParticleCount))
            (box, size) = (box.Including(particle.Position), MathF.Max(size, particle.Size));
        return box.Grown(size * GreatestGrowth + StreakMargin);
    }

    private void MoveParticles(float elapsed)
    {
        ForgetCloud();
        var kept = MathF.Exp(-Style.Drag * elapsed);
        var fall = new Vector3(0, -Style.Gravity * elapsed, 0);
        var drift = Atmosphere.Current.Wind.OnGround() * (Style.Drift * elapsed);
        for (var index = ParticleCount - 1; index >= 0; index--)
        {
            ref var particle = ref particles[index];

            // A particle shorter-lived than a slow frame is still seen once.
            var isNew = particle.Age == 0;
            particle.Age += isNew ? MathF.Min(elapsed, particle.Life / 4) : elapsed;
            if (particle.Age >= particle.Life)
            {
                particle = particles[--ParticleCount];
                continue;
            }

            particle.Velocity = particle.Velocity * kept + fall;
            particle.Position += particle.Velocity * elapsed + drift;
            particle.Angle += particle.Spin * elapsed;
            if (particle.Position.Y < particle.FloorHeight)
            {
                particle.Position.Y = particle.FloorHeight;
                particle.Velocity *= new Vector3(Bounciness, -Bounciness, Bounciness);
                particle.Spin *= Bounciness;
            }
        }
    }
}
