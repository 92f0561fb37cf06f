namespace Verdane.Game.World;

/// <summary>A player's arrow, which shows their heading.</summary>
public sealed class PlayerMarker : MapMarker
{
    [Wired] internal UiRect thisMarker;
    [Wired] internal Image marker;
    [Wired] internal ColorPaletteController colors;
    internal Label? nickText;

    private PlayerController? playerController;
    private float? angleOffsetZ;

    public void SetColor(PlayerController player) => marker.Color = colors.GetPlayerColor(player);

    public override void Setup(Transform obj)
    {
        playerController = obj.Object.GetInParents<PlayerController>();

        // Only the first reading is the template's: from then on the arrow has been turned.
        angleOffsetZ ??= thisMarker.Transform.LocalEuler.Z;
    }

    public override void Adjust(Transform target)
    {
        if (playerController is null)
            return;

        // A player's name arrives some time after the player.
        if (nickText is not null && nickText.Text != playerController.PlayerName)
        {
            nickText.Text = playerController.PlayerName;
            nickText.Enabled = !playerController.IsMine;
            SetColor(playerController);
        }

        var mapAngle = Transform.Parent?.Euler.Z ?? 0;
        var turn = new Vector3(0, 0, mapAngle - playerController.Forward.Yaw - angleOffsetZ.GetValueOrDefault());
        thisMarker.Transform.Rotation = Transform.Rotation * Quaternion.FromEuler(turn);
    }
}
