namespace Verdane.Game.TopDown;

/// <summary>One way of holding an item.</summary>
public interface IInHandAligner
{
    bool IsActive { get; }

    void Initialize(TopDownItemGrabPoints? grabPoints);

    void AlignToHands();

    void AnimatorIK(LimbGoals goals);
}
