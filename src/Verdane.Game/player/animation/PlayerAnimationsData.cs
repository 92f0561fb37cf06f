/*
 * Packs animator state into a flat struct of 76 bytes, 19 fields of four bytes each. Flags are
 * kept as private integers and shown as booleans, so callers never handle the raw words. Sender
 * and receiver must agree on the order of the fields.
 */
namespace Verdane.Game.Player;

/// <summary>The parameters of a player's animator as they travel: nineteen words of 32 bits.</summary>
public struct PlayerAnimationsData
{
    public float MoveMagnitude;
    public float MoveAngle;
    public float StopDir;
    public float HorAimAngle;
    public float VerAimAngle;
    public int ItemType;
    public int ItemAction;
    public float SpeedPercentage;
    /// <summary>
    /// An int and not a bool, so that this flag fills a whole word like its neighbours.
    /// </summary>
    private int isZoom;
    private int isGrounded;
    private int isDead;
    private int isSprinting;
    private int isCampfireRest;
    private int isBaking;
    private int isSitting;
    public float ReloadSpeed;
    public int WeaponType;
    public int AnimationUseType;
    public int FishingState;

    public bool IsZoom { readonly get => isZoom != 0; set => isZoom = Word(value); }

    public bool IsGrounded { readonly get => isGrounded != 0; set => isGrounded = Word(value); }

    public bool IsDead { readonly get => isDead != 0; set => isDead = Word(value); }

    public bool IsSprinting { readonly get => isSprinting != 0; set => isSprinting = Word(value); }

    public bool IsCampfireRest { readonly get => isCampfireRest != 0; set => isCampfireRest = Word(value); }

    public bool IsBaking { readonly get => isBaking != 0; set => isBaking = Word(value); }

    public bool IsSitting { readonly get => isSitting != 0; set => isSitting = Word(value); }

    /// <summary>
    /// Writes 1 for true, while the getters accept any value other than 0.
    /// </summary>
    private static int Word(bool flag) => flag ? 1 : 0;
}
