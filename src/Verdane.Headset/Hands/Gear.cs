using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Headset;

/// <summary>What kind of thing a hand holds.</summary>
internal static class Gear
{
    private const float LongBlade = 0.55f;
    private const float LeastDrop = 0.08f;

    public static Transform? MuzzleOf(PLMGrabbable? held) =>
        held?.Object.Get<PLMFirearm>()?.BulletOrigin ?? held?.Object.Get<FirearmBehavior>()?.FirePoint;

    public static bool IsGun(PLMGrabbable? held) => MuzzleOf(held) is not null;

    /// <summary>One that the other hand has to be near.</summary>
    public static bool IsLongGun(PLMGrabbable? held) => IsGun(held) && IsLong(held!);

    public static bool HasScope(PLMGrabbable gun) => gun.Object.Get<ItemBehavior>()?.AdditionalType == WeaponTypes.SniperRifle;

    public static bool IsRevolver(PLMGrabbable? held) => held?.Object.Get<PLMRevolverChamberController>() is not null;

    public static bool IsBlade(PLMGrabbable? held) =>
        (held is { Stabbers.Count: > 0 } && !IsArrow(held)) || held?.Object.Get<ItemBehavior>()?.AdditionalType == WeaponTypes.Melee;

    public static bool IsBow(PLMGrabbable? held) => held?.Object.Get<PLMPhysicsBow>() is not null;

    public static bool IsAmmunition(PLMGrabbable? held) => held?.Get<PLMMagazineController>() is not null;

    public static bool IsArrow(PLMGrabbable? held) => held?.Object.Get<PLMArrow>() is not null;

    /// <summary>One that is kept, and used again and again.</summary>
    public static bool IsWeapon(PLMGrabbable held) => IsGun(held) || IsBow(held) || IsBlade(held);

    public static bool IsThrowable(PLMGrabbable? held) => held?.Object.Get<ItemBehavior>()?.AdditionalType == WeaponTypes.Throwable;

    public static bool IsFood(PLMGrabbable? held) => held?.Object.Get<EdibleItem>() is not null;

    public static bool IsTorch(PLMGrabbable? held) => held?.Object.Get<LightableObject>() is not null;

    public static bool IsNote(PLMGrabbable? held) => held?.Object.Get<TreasureHintItem>() is not null;

    public static bool IsLoot(PLMGrabbable? held) => held?.Object.Get<ICollectable>() is not null;

    /// <summary>Loot, and a tool that has no place of its own on the body.</summary>
    public static bool GoesInBackpack(PLMGrabbable? held) =>
        IsLoot(held) || (held is not null && BackpackStash.Takes(held) && BodyPlaces.FindNumberOf(held) is null);

    /// <summary>Whether a thing that is held at this place of its own hangs from a handle on top.</summary>
    public static bool Hangs(PLMGrabbable held, Pose place) =>
        place.Forward.Y < -0.8f && place.Position.Y - held.Transform.ToLocalPoint(held.ModelBounds.Center).Y > LeastDrop;

    /// <summary>A bat or an axe, rather than a knife.</summary>
    public static bool IsLong(PLMGrabbable held) => held.ModelBounds.Size.Length() > LongBlade;
}
