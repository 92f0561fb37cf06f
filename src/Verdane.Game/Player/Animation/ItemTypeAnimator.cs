namespace Verdane.Game.Player;

/// <summary>The motion graph of a body that holds one type of weapon.</summary>
public readonly record struct ItemTypeAnimator(WeaponTypes WeaponType, MotionGraph Animator)
{
    public static MotionGraph? Find(List<ItemTypeAnimator> animators, WeaponTypes weaponType)
    {
        foreach (var entry in animators)
        {
            if (entry.WeaponType == weaponType)
                return entry.Animator;
        }

        return null;
    }
}
