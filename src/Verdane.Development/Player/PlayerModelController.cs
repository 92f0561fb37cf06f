namespace Verdane.Development;

/// <summary>Changes the character between man and woman, in the save and on every copy that this peer owns.</summary>
public sealed class PlayerModelController : Component
{
    public void ChangePlayerModel()
    {
        var slot = UserSaveManager.CurrentPlayerSaveSlot;
        slot.ModelType = slot.ModelType == PlayerModelType.Female ? PlayerModelType.Male : PlayerModelType.Female;
        UserSaveManager.Save();
        PlayerIdentity.LocalPlayerInstance?.playerIdentity.CurrentModel = slot.ModelType;
        foreach (var models in Stage.FindAll<PlayerModelsController>())
        {
            if (models.Object.Root.CompareTag(GameTags.Player) && models.GetInParents<NetObject>() is { HasAuthority: true })
                models.EnableModelFromSave();
        }

        if (PlayerIdentity.LocalPlayerInstance is { } local)
            Stage.Find<PlayerStatusUI>()?.Setup(local);
        DevReport.Say($"The character is {slot.ModelType}.");
    }
}
