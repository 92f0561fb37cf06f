/*
 * Shows the bar only while health lies strictly between zero and maxHp, so an untouched or
 * destroyed nest hides it and no division by zero arises.
 */
namespace Verdane.Game.Enemies;

/// <summary>The bar above a nest, shown while it burns.</summary>
public sealed class EnemyNestUIController : Component
{
    [Wired] internal Gauge healthSlider;
    [Wired] internal UiGroup enemyNestCanvasGroup;

    public void UpdateHealthBar(float health, float maxHp)
    {
        var isBurning = health > 0 && health < maxHp;
        enemyNestCanvasGroup.Alpha = isBurning ? 1 : 0;
        if (isBurning)
            healthSlider.Value = health / maxHp;
    }
}
