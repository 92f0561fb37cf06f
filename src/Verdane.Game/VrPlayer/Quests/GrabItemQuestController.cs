using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Advances its step whenever a hand takes hold of something.</summary>
public sealed class GrabItemQuestController : QuestStepController
{
    [Wired] internal PLMGrabbable plmGrabbable;

    protected override void OnEnable() => plmGrabbable.HandGrabbed.Add(OnGrabbed);

    protected override void OnDisable() => plmGrabbable.HandGrabbed.Remove(OnGrabbed);

    private void OnGrabbed(PLMHandGrabber hand, PLMGrabbable thing) => UpdateQuestStep();
}
