/*
 * Carries a body's animation state as one value, which BodyAnimator keeps, applies and shares
 * whole. Flags are stored as ints and read as bools, and the setters chain, since each returns a
 * new block and leaves the one it was called on as it was.
 */
namespace Verdane.Game.Player;

/// <summary>The parameters of a player's animator as they travel: nineteen words of 32 bits. A setter gives a changed copy.</summary>
public struct PlayerAnimationsData
{
    /// <summary>
    /// A C# struct lays out such fields in the order they are declared, so moving, adding or
    /// resizing one changes the layout of the block.
    /// </summary>
    public float MoveMagnitude;
    public float MoveAngle;
    public float StopDir;
    public float HorAimAngle;
    public float VerAimAngle;
    public int ItemType;
    public int ItemAction;
    public float SpeedPercentage;
    /// <summary>
    /// An int because a bool would not fill a word. It is private, so that outside code goes
    /// through Word and stores only 0 or 1.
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

    public readonly bool IsZoom => isZoom != 0;
    /// <summary>
    /// The only flag without a Set method. It is given in an initializer or a with expression: data
    /// with { IsGrounded = true } stores 1.
    /// </summary>
    public bool IsGrounded { readonly get => isGrounded != 0; init => isGrounded = Word(value); }
    public readonly bool IsDead => isDead != 0;
    public readonly bool IsSprinting => isSprinting != 0;
    public readonly bool IsCampfireRest => isCampfireRest != 0;
    public readonly bool IsBaking => isBaking != 0;
    public readonly bool IsSitting => isSitting != 0;

    /// <summary>
    /// The result must be kept: calling data.SetMoveMagnitude(1) alone changes nothing, while data
    /// = data.SetMoveMagnitude(1) does.
    /// </summary>
    public readonly PlayerAnimationsData SetMoveMagnitude(float value) => this with { MoveMagnitude = value };
    public readonly PlayerAnimationsData SetMoveAngle(float value) => this with { MoveAngle = value };
    public readonly PlayerAnimationsData SetStopDir(float value) => this with { StopDir = value };
    public readonly PlayerAnimationsData SetHorAimAngle(float value) => this with { HorAimAngle = value };
    public readonly PlayerAnimationsData SetVerAimAngle(float value) => this with { VerAimAngle = value };
    public readonly PlayerAnimationsData SetItemType(int value) => this with { ItemType = value };
    /// <summary>
    /// Enums are stored as their number, so renumbering ItemAction changes what the animator
    /// receives.
    /// </summary>
    public readonly PlayerAnimationsData SetItemAction(ItemAction value) => this with { ItemAction = (int)value };
    public readonly PlayerAnimationsData SetSpeedPercentage(float value) => this with { SpeedPercentage = value };
    public readonly PlayerAnimationsData SetIsZoom(bool value) => this with { isZoom = Word(value) };
    public readonly PlayerAnimationsData SetIsDead(bool value) => this with { isDead = Word(value) };
    public readonly PlayerAnimationsData SetIsSprinting(bool value) => this with { isSprinting = Word(value) };
    public readonly PlayerAnimationsData SetIsCampfireRest(bool value) => this with { isCampfireRest = Word(value) };
    public readonly PlayerAnimationsData SetIsBaking(bool value) => this with { isBaking = Word(value) };
    public readonly PlayerAnimationsData SetIsSitting(bool value) => this with { isSitting = Word(value) };
    public readonly PlayerAnimationsData SetWeaponType(WeaponTypes value) => this with { WeaponType = (int)value };
    public readonly PlayerAnimationsData SetAnimationUseType(AnimationUseType value) => this with { AnimationUseType = (int)value };
    public readonly PlayerAnimationsData SetFishingState(int value) => this with { FishingState = value };

    private static int Word(bool flag) => flag ? 1 : 0;
}
