/*
 * Puts a weapon's skins on the renderers of its model and steps through them in both directions,
 * wrapping at the ends. The renderers and the material list are set up once, on start or at the
 * first real change of skin. Each change goes through EqiupSkin, which paints the renderers,
 * stores the id and raises OnSkinChanged. A skin's id is its index in the material list, and
 * entries without a material are passed over.
 */
namespace Verdane.Game.Appearance;

/// <summary>Steps through a weapon's skins and puts one on its model.</summary>
public sealed class WeaponSkinsEquipper : Component
{
    private const int NoSkin = -1;

    [Wired] internal SceneObject modelRoot;
    [Wired] internal ItemBehavior weapon;
    [Wired] internal WeaponSkinsController weaponSkinsController;

    private readonly List<MeshVisual> renderers = [];
    private List<Material?> skins = [];
    private bool wasDataInstantiated;

    public event Action<int>? OnSkinChanged;

    public Transform ModelRoot => modelRoot.Transform;

    public ItemBehavior GetWeapon => weapon;

    public WeaponSkinsController WeaponSkinsController => weaponSkinsController;

    /// <summary>
    /// Read only when SetSkinsList runs. After a later change that method has to be called again,
    /// and the new materials show at the next change of skin.
    /// </summary>
    public bool AreHighQualityMaterials { get; set; }

    public int CurrentEquippedSkinId { get; private set; }

    public void InstantiateDataIfNeeded()
    {
        if (wasDataInstantiated)
            return;

        wasDataInstantiated = true;
        CollectRenderers();
        SetSkinsList();
    }

    public void SetSkinsList() =>
        skins = AreHighQualityMaterials ? weaponSkinsController.GetMaterialsHighQuality() : weaponSkinsController.GetMaterialsLowQuality();

    public void EquipSkinFromSaveOrDefault()
    {
        var saved = weapon.ItemSaveData is { } record ? PlayerSaveController.GetItemByPointer(record.Pointer) : null;
        // A weapon without a save record gets skin 0, and so does one whose saved id is negative:
        // -1 is raised to 0.
        EqiupSkin(Math.Max(saved?.SkinId ?? 0, WeaponSkinsController.DefaultSkinId));
    }

    public void EquipNextSkin() => EqiupSkin(GetNextSkinId(CurrentEquippedSkinId));

    public void EquipSkinBeforePresent() => EqiupSkin(GetPreviousSkinId(CurrentEquippedSkinId));

    /// <summary>An id without a material, such as another player might send, is ignored.</summary>
    public void EqiupSkin(int id)
    {
        // The id starts at 0, so asking for skin 0 on a fresh weapon ends here: the model keeps
        // its own material and no event is raised.
        if (id == CurrentEquippedSkinId)
            return;

        InstantiateDataIfNeeded();
        // A negative id, one past the end and one whose material is null all end here with nothing
        // changed.
        if (skins.ElementAtOrDefault(id) is not { } material)
            return;

        foreach (var renderer in renderers)
            renderer.Material = material;

        // Stored before the event, so that handlers reading CurrentEquippedSkinId see the new
        // skin.
        CurrentEquippedSkinId = id;
        OnSkinChanged?.Invoke(id);
    }

    /// <summary>
    /// With four skins of which 2 has no material, 1 leads to 3. From 3 the first range is empty,
    /// so the search restarts at 0 and gives 0. If no other skin has a material the result is -1,
    /// which EqiupSkin ignores.
    /// </summary>
    public int GetNextSkinId(int id) =>
        GetFirstSkinIdInRange(id + 1, skins.Count) is var next and not NoSkin ? next : GetFirstSkinIdInRange(0, id);

    /// <summary>
    /// With the same four skins, 3 leads to 1, and 0 wraps round to 3. The second range includes
    /// the id itself, so a lone skin returns its own id and EqiupSkin does nothing.
    /// </summary>
    public int GetPreviousSkinId(int id) =>
        GetLastSkinIdInRange(0, id - 1) is var previous and not NoSkin ? previous : GetLastSkinIdInRange(id, skins.Count - 1);

    protected override void OnStart() => InstantiateDataIfNeeded();

    /// <summary>Only what shows now, as the flash at the muzzle is no part of the finish.</summary>
    private void CollectRenderers() => modelRoot.GetAllInChildren(renderers);

    /// <summary>Stops short of <paramref name="maxId"/>.</summary>
    private int GetFirstSkinIdInRange(int minId, int maxId) =>
        minId < maxId ? skins.FindIndex(minId, maxId - minId, material => material is not null) : NoSkin;

    /// <summary>Includes <paramref name="maxId"/>.</summary>
    private int GetLastSkinIdInRange(int minId, int maxId) =>
        minId <= maxId ? skins.FindLastIndex(maxId, maxId - minId + 1, material => material is not null) : NoSkin;
}
