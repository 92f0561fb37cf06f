namespace Verdane.Game.Enemies;

/// <summary>How far from its spawner's centre, and from itself, an enemy takes and keeps a target. All values are squared.</summary>
internal sealed class AggroLeash
{
    private const float AggroOnSightRangeMultiplierWhenOnBorder = 0.7f;

    private float noticeFromCentre;
    private float keepFromCentre;
    private float keepFromEnemy;
    private float leastSlack;
    private float slack;

    public void Measure(float spawnerRadius, float sightRange, float weaponRange, bool ignoresCentre)
    {
        var borderSight = AggroOnSightRangeMultiplierWhenOnBorder * sightRange;
        keepFromEnemy = slack = Square(weaponRange + sightRange + spawnerRadius);
        keepFromCentre = ignoresCentre ? float.MaxValue : keepFromEnemy;
        noticeFromCentre = ignoresCentre ? float.MaxValue : Square(weaponRange + borderSight + spawnerRadius);
        leastSlack = Square(borderSight);
    }

    public bool Notices(float fromCentre) => fromCentre < noticeFromCentre;

    public bool IsTooFarFromCentre(float fromCentre) => fromCentre > keepFromCentre;

    public bool IsTooFarFromEnemy(float fromEnemy) => fromEnemy > keepFromEnemy + slack;

    /// <summary>A shot from beyond the leash lets out enough of it to reach the shooter.</summary>
    public void UpdateAggroStaleFromPlayerRadiusSqrt(float fromEnemy)
    {
        if (fromEnemy >= keepFromEnemy)
            slack = MathF.Max(fromEnemy - keepFromEnemy, leastSlack);
    }

    public void Tighten() => slack = 0;

    private static float Square(float value) => value * value;
}
