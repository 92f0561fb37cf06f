/*
 * Flattens a DamageInfo into fixed offsets for the network, where references cannot go. The
 * attacker becomes a network id, which GetFromNetworkObject looks up again on the receiving peer.
 * The DamageInfo constructor that takes this struct does the reverse, so a field added or moved
 * here must be matched there.
 */
using System.Runtime.InteropServices;

namespace Verdane.Game.Combat;

/// <summary>The 72 bytes in which a hit travels.</summary>
[StructLayout(LayoutKind.Explicit, Size = 72)]
public struct DamageInfoRpc
{
    /// <summary>What is left of the -1 of a blast.</summary>
    public const byte NoWeapon = 255;

    /// <summary>
    /// Every field starts on a multiple of four, so a single byte takes up four. The last vector
    /// fills bytes 60 to 71.
    /// </summary>
    [FieldOffset(0)] public int damage;
    [FieldOffset(4)] public byte headShot;
    [FieldOffset(8)] public byte isKnockback;
    [FieldOffset(12)] public byte isCritical;
    [FieldOffset(16)] public byte idWeapon;
    [FieldOffset(20)] public byte damageType;
    [FieldOffset(24)] public byte surfaceImpactType;
    [FieldOffset(28)] public NetId from;
    [FieldOffset(32)] public Vector3 hitPosition;
    [FieldOffset(44)] public Vector3 direction;
    [FieldOffset(56)] public float forceValue;
    [FieldOffset(60)] public Vector3 hitNormal;

    /// <summary>
    /// The weak spot factor is not carried, and is 1 again on arrival.
    /// </summary>
    public DamageInfoRpc(DamageInfo info)
    {
        // The padding is sent too.
        this = default;
        damage = info.damage;
        headShot = Convert.ToByte(info.headshot);
        isKnockback = Convert.ToByte(info.isKnockback);
        isCritical = Convert.ToByte(info.isCritical);
        idWeapon = (byte)info.byItemId;
        damageType = (byte)info.damageType;
        surfaceImpactType = (byte)info.impactType;
        // The id may sit on a parent of the attacker's transform. An attacker that is not spawned
        // is sent as none.
        from = info.from.OrNull()?.Object.GetInParents<NetObject>() is { IsSpawned: true } attacker ? attacker.Id : NetId.None;
        hitPosition = info.hitPosition;
        // A missing direction arrives as a zero vector, no longer as null.
        direction = info.direction.GetValueOrDefault();
        forceValue = info.forceValue;
        hitNormal = info.hit?.Normal ?? Vector3.Zero;
    }

    /// <summary>The attacker, if there is one and this peer still knows it.</summary>
    public readonly NetObject? GetFromNetworkObject() => from.IsNone ? null : RelayNetworkConnection.Runner.OrNull()?.Find(from);
}
