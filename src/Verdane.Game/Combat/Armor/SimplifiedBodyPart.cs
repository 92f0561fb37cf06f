namespace Verdane.Game.Combat;

/// <summary>The part of a body that a hit box stands for.</summary>
public enum SimplifiedBodyPart
{
    Undefined = 0,
    LeftFoot = 1,
    RightFoot = 2,
    LeftLeg = 3,
    RightLeg = 4,
    Stomach = 5,
    Chest = 6,
    LeftArm = 7,
    RightArm = 8,
    Neck = 9,
    Head = 10,
    Other = 11,
}
