namespace Verdane.Development;

/// <summary>Gives a player more health than anything can take, and fills it up at every change.</summary>
internal sealed class GodMode
{
    private const int ExtraHealth = 99999;

    private PlayerHealth? health;
    private CharacterSubscription? levelUps;
    private bool isHealing;

    public bool IsOn => health is not null;

    public void Begin(PlayerHealth ofPlayer)
    {
        health = ofPlayer;
        AddMuchosHp();
        health.OnHealthChange += FullHeal;
        levelUps = CharacterSubscription.ToLevelUps(AddMuchosHp);
    }

    /// <summary>Levels gained meanwhile have raised the maximum several times, so it is worked out anew.</summary>
    public void End()
    {
        if (health is null)
            return;

        levelUps?.Dispose();
        health.OnHealthChange -= FullHeal;
        if (!health.IsDestroyed)
        {
            health.UpdateFromSaveMaxHp();
            health.Heal();
        }

        health = null;
    }

    private void AddMuchosHp()
    {
        health?.ChangeMaxHpByValue(ExtraHealth);
        health?.Heal();
    }

    /// <summary>Healing changes the health too.</summary>
    private void FullHeal(int currentHealth)
    {
        if (isHealing)
            return;

        isHealing = true;
        health?.Heal();
        isHealing = false;
    }
}
