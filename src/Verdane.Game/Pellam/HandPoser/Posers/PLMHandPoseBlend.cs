namespace Verdane.Game.Pellam;

/// <summary>A pose that a hand moves towards, and what decides how far and how fast.</summary>
public sealed class PLMHandPoseBlend
{
    private const string NoParameter = "None";

    public PLMHandPose? Pose { get; set; }

    /// <summary>Multiplies what the blend amounts to.</summary>
    public float Weight { get; set; } = 1;

    public PLMHandPoseMask Mask { get; set; }

    public BlendType Type { get; set; }

    /// <summary>
    /// How fast the hand moves to the pose, in blends that take time. At 16, most of the way is gone in a tenth of a second.
    /// </summary>
    public float Speed { get; set; } = 16;

    /// <summary>A name in <see cref="PLMAnimationParameters"/>.</summary>
    public string AnimationParameter { get; set; } = "";

    /// <summary>Follows a button of the hand's controller rather than a named parameter.</summary>
    public bool ButtonParameter { get; set; }

    public PLMButtons Button { get; set; }

    public bool Disabled { get; set; }

    public PLMFingerType ThumbType { get; set; }

    public PLMFingerType IndexType { get; set; }

    public PLMFingerType MiddleType { get; set; }

    public PLMFingerType RingType { get; set; }

    public PLMFingerType PinkyType { get; set; }

    /// <summary>How far a closing finger is closed when the controller reports it stretched.</summary>
    public float ThumbStart { get; set; } = 0.75f;

    /// <inheritdoc cref="ThumbStart"/>
    public float IndexStart { get; set; } = 1;

    /// <inheritdoc cref="ThumbStart"/>
    public float MiddleStart { get; set; }

    /// <inheritdoc cref="ThumbStart"/>
    public float RingStart { get; set; }

    /// <inheritdoc cref="ThumbStart"/>
    public float PinkyStart { get; set; }

    public float Value { get; set; }

    /// <summary>Fingers count from the thumb.</summary>
    public PLMFingerType GetFingerType(int index) => index switch
    {
        0 => ThumbType,
        1 => IndexType,
        2 => MiddleType,
        3 => RingType,
        4 => PinkyType,
        _ => PLMFingerType.Static,
    };

    /// <inheritdoc cref="GetFingerType"/>
    public float GetFingerStart(int index) => index switch
    {
        0 => ThumbStart,
        1 => IndexStart,
        2 => MiddleStart,
        3 => RingStart,
        4 => PinkyStart,
        _ => 0,
    };

    public bool Moves(PLMHandPoseMask part) => Mask == PLMHandPoseMask.None || (Mask & part) != 0;

    /// <summary>Brings <see cref="Value"/> up to date and returns how far this frame moves the hand.</summary>
    /// <param name="isMine">Whether the buttons are those of the hand's own player.</param>
    public float Update(PLMHandSide side, bool isMine)
    {
        if (Type == BlendType.Immediate)
            Value = 1;
        else if (ButtonParameter)
            Follow(isMine ? PLMController.GetButtonState(side, Button) : default);
        else if (!string.IsNullOrWhiteSpace(AnimationParameter) && AnimationParameter != NoParameter)
            FollowParameter(side);
        else
            return Time.Delta * Value * Speed * Weight;

        return Type == BlendType.FloatParameter ? Value * Weight : Time.Delta * Value * Speed * Weight;
    }

    private void Follow(PLMButtonState button) => Value = Type switch
    {
        BlendType.FloatParameter => button.Value,
        BlendType.BooleanParameter => button.Active ? 1 : 0,
        _ => Value,
    };

    private void FollowParameter(PLMHandSide side) => Value = Type switch
    {
        BlendType.FloatParameter => PLMAnimationParameters.GetFloatParameter(side, AnimationParameter),
        BlendType.BooleanParameter => PLMAnimationParameters.GetBoolParameter(side, AnimationParameter) ? 1 : 0,
        _ => Value,
    };
}
