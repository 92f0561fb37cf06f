namespace Verdane.Game.Combat;

/// <summary>What a health bar or an attacker needs to know of something that has hit points.</summary>
public interface IHealthStats
{
    event Action<DamageInfo>? OnReceiveDamage;

    event Action<int>? OnHealthChange;

    int Hp { get; }

    int MaxHp { get; }

    bool IsAlive { get; }

    SceneObject Object { get; }
}
