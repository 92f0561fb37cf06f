namespace Verdane.Game.VrPlayer;

/// <summary>A place on the body that was laid out for the right-handed, and changes sides for the others.</summary>
public sealed class HandedPlace : Component
{
    /// <summary>What has to be turned inside out for that.</summary>
    internal Transform? mirrored;

    private bool isMirrored;

    protected override void OnEnable()
    {
        UserGameSettings.OnUserSettingsSave += ChooseSide;
        ChooseSide();
    }

    protected override void OnDisable() => UserGameSettings.OnUserSettingsSave -= ChooseSide;

    private void ChooseSide()
    {
        if (isMirrored != UserGameSettings.Settings.isRightHandDominant)
            return;
        isMirrored = !isMirrored;
        var turn = Transform.LocalRotation;
        Transform.SetLocal(Transform.LocalPosition * new Vector3(-1, 1, 1), new Quaternion(turn.X, -turn.Y, -turn.Z, turn.W));
        mirrored?.LocalScale *= new Vector3(-1, 1, 1);
    }
}
