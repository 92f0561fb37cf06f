namespace Verdane.Game.Pellam;

/// <summary>A magazine and the rounds in it.</summary>
public class PLMAmmo : PLMDamageProvider
{
    public int StartingCount { get; set; } = 15;

    public int MaxCount { get; set; }

    public float MaxRange { get; set; } = 40;

    /// <summary>Whether it vanishes a while after it has left a gun empty.</summary>
    public bool DestroyIfEmpty { get; set; } = true;

    public float EmptyDestroyTimer { get; set; } = 3;

    public int CurrentCount { get; set; }

    public bool HasAmmo => CurrentCount > 0;

    public bool IsEmpty => !HasAmmo;

    /// <summary>Adds a round, even beyond the capacity.</summary>
    public void AddBullet() => CurrentCount++;

    public bool CanAddBullet() => CurrentCount < MaxCount;

    public bool TryAddBullet()
    {
        if (!CanAddBullet())
            return false;
        AddBullet();
        return true;
    }

    public void RemoveBullet() => CurrentCount = Math.Max(0, CurrentCount - 1);

    public void StartDestroy() => Object.Destroy(EmptyDestroyTimer);

    protected override void OnCreate() => CurrentCount = StartingCount;
}
