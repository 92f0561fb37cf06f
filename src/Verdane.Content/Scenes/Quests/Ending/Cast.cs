namespace Verdane.Content.Scenes;

/// <summary>Who appears in the films besides the islanders.</summary>
internal static class Cast
{
    /// <summary>The player's own character, in what they wear.</summary>
    public static void AddPlayer(SceneObject body)
    {
        var models = PlayerModels.Add(body, isMenuModel: true).Controller;
        body.Add(new ComponentLifecycleEvents()).OnStartEvent += () =>
        {
            if (PlayerSaveController.HasPlayerCharacterLoaded)
                models.EnableModelFromSave();
            else
                models.EnableModel(PlayerModelType.Female);
        };
    }
}
