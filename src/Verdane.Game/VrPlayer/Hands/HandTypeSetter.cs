using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Tells whatever belongs to one hand whether that is the player's better one.</summary>
public sealed class HandTypeSetter : Component
{
    internal List<IHandType> handTypesCompontents = [];

    public void UpdateHandType()
    {
        foreach (var part in handTypesCompontents)
            part.SetHandType(UserGameSettings.Settings.isRightHandDominant);
    }

    protected override void OnEnable()
    {
        UserGameSettings.OnUserSettingsSave += UpdateHandType;
        UpdateHandType();
    }

    protected override void OnDisable() => UserGameSettings.OnUserSettingsSave -= UpdateHandType;
}
