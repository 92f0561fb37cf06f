/*
 * Mirrors the local player's state in bars, texts and a portrait, from two sources. Setup binds to
 * the events of the player object for health, regeneration, stamina and outfits, and then draws
 * everything once. Experience and level come from the character's save through a
 * CharacterSubscription instead, since they belong to the save and not to the player object.
 * OnFrame only watches whether sprinting is held back, which changes how the stamina bar looks.
 */
namespace Verdane.Game.Hud;

/// <summary>The local player's portrait, health, stamina, level and experience.</summary>
public sealed class PlayerStatusUI : Component
{
    private const string MaxLocalizationKey = "Max";
    private const string CannotRunKey = "Hud_CannotRun";

    /// <summary>Of the stamina bar while it is of no use.</summary>
    private const float FaintBar = 0.4f;

    [Wired] internal ColorPalette colorPalette;
    [Wired] internal Gauge hpSlider;
    [Wired] internal Image hpSliderBackground;
    [Wired] internal Gauge staminaSlider;
    internal Image? playerAvatar;
    internal LocalizedLabelFormatted? levelText;
    internal Image? pvpPlayerIcon;
    internal Label? levelNumberText;
    internal Label? hpText;
    internal Color hpDebuffColor;
    internal Label? staminaText;
    internal Gauge? expSlider;
    internal Image? expFill;
    internal Gradient? expGradient;
    internal Label? expText;
    internal NumberChangeAnimation? numberChangerAnimation;

    private CharacterSubscription? experience;
    private PlayerController? player;
    private OutfitEquipper? outfits;
    /// <summary>
    /// The whole numbers last written to the stamina text. The pair (-1, -1) matches no real
    /// stamina and so forces a rewrite.
    /// </summary>
    private (int Value, int Max) shownStamina = (-1, -1);
    private bool isHeldBack;

    private static bool IsPvP => PlayerSaveController.CurrentPlayerSave.IsPvp;

    public void Setup(PlayerController newPlayer)
    {
        // Handlers come off the previous player before the field is overwritten, since Unbind
        // reaches them only through it.
        Unbind();
        player = newPlayer;
        player.Health.OnHealthChange += UpdatePlayerHp;
        player.Health.OnMaxHealthChange += OnMaxHealthChange;
        player.Health.OnRegenStateChanged += UpdateRegenView;
        player.PlayerStaminaController.OnStaminaUpdate += UpdatePlayerStamina;
        outfits = player.ModelData.Require<OutfitEquipper>();
        outfits.OnEquipOutfit += OnOutfitChanged;
        outfits.OnUnequipOutfit += OnOutfitChanged;

        // The update methods read the player field without a null check, so they may run only once
        // it is set.
        UpdateAvatar();
        pvpPlayerIcon?.Object.SetActive(IsPvP);
        levelNumberText?.Object.SetActive(!IsPvP);
        UpdatePlayerExpAndLvl();
        UpdatePlayerHp(player.Health.Hp);
        UpdateRegenView(player.Health.IsRegeneratingHp);
        UpdatePlayerStamina(player.PlayerStaminaController.Value);
    }

    public void ShowDebuffEffect() => ChangeHpBarColor(hpDebuffColor);

    public void ResetHpBarColor() => ChangeHpBarColor(colorPalette.Red);

    public void ChangeHpBarColor(Color newColor) => hpSlider.Filling?.Color = newColor;

    protected override void OnStart()
    {
        experience = new CharacterSubscription(FollowExperience, save => save.OnExpChangedEvent -= OnExperienceGained);
        PlayerIdentity.OnLocalPlayerInstanceChange += SetNewLocalPlayer;
        SetNewLocalPlayer();
    }

    protected override void OnFrame()
    {
        // Goes on only when the state differs from the one shown. A player without Sprint counts
        // as not held back.
        if (player.OrNull() is not { } runner || (runner.Sprint?.IsHeldBack ?? false) == isHeldBack)
            return;
        isHeldBack = !isHeldBack;
        staminaSlider.Filling?.Alpha = isHeldBack ? FaintBar : 1;
        // The text depends on isHeldBack as well as on the numbers. Without this reset, unchanged
        // stamina would leave the old wording in place.
        shownStamina = (-1, -1);
        UpdatePlayerStamina(runner.PlayerStaminaController.Value);
    }

    protected override void OnDestroy()
    {
        experience?.Dispose();
        PlayerIdentity.OnLocalPlayerInstanceChange -= SetNewLocalPlayer;
        Unbind();
    }

    private void SetNewLocalPlayer()
    {
        // When the local player is gone, the panel stays bound to the last one and keeps its last
        // figures.
        if (PlayerIdentity.LocalPlayerInstance is { } local)
            Setup(local);
    }

    private void Unbind()
    {
        if (player is null)
            return;
        player.Health.OnHealthChange -= UpdatePlayerHp;
        player.Health.OnMaxHealthChange -= OnMaxHealthChange;
        player.Health.OnRegenStateChanged -= UpdateRegenView;
        player.PlayerStaminaController.OnStaminaUpdate -= UpdatePlayerStamina;
        outfits?.OnEquipOutfit -= OnOutfitChanged;
        outfits?.OnUnequipOutfit -= OnOutfitChanged;
    }

    private void OnOutfitChanged(int outfitId) => UpdateAvatar();

    private void UpdateAvatar() => playerAvatar?.Sprite = player!.ModelData.Icon;

    /// <summary>
    /// A new maximum changes the proportion though health stays the same: 50 of 100 fills half the
    /// bar, 50 of 200 a quarter.
    /// </summary>
    private void OnMaxHealthChange(int maxHp) => UpdatePlayerHp(player!.Health.Hp);

    private void UpdatePlayerHp(int health)
    {
        var maxHp = player!.Health.MaxHp;
        hpText?.Text = $"{health}/{maxHp}";
        // The cast avoids integer division, which would give 0 for 45 of 60 instead of 0.75.
        hpSlider.Value = Scalar.Clamp01((float)health / maxHp);
    }

    private void UpdateRegenView(bool isRegenerating) =>
        hpSliderBackground.Color = isRegenerating ? colorPalette.RedDarker : colorPalette.GrayLighter;

    private void UpdatePlayerStamina(float value)
    {
        var max = player!.PlayerStaminaController.MaxValue;
        staminaSlider.Value = Scalar.Clamp01(value / max);
        // The bar moves with each update, but the text is rewritten only when a rounded number
        // changes. Values of 0.503 and 0.504 against a maximum of 1.2 both read 50/120.
        var stamina = (Value: Scalar.Round(value * 100), Max: Scalar.Round(max * 100));
        if (stamina != shownStamina)
            staminaText?.Text = isHeldBack ? LocalizationController.Text(CannotRunKey) : $"{stamina.Value}/{stamina.Max}";
        shownStamina = stamina;
    }

    private void FollowExperience(PlayerCharacterSave save)
    {
        // Draws at once after subscribing, as the event tells only of later gains.
        save.OnExpChangedEvent += OnExperienceGained;
        UpdatePlayerExpAndLvl();
    }

    private void OnExperienceGained()
    {
        UpdatePlayerExpAndLvl();
        // The gain is not part of the event and is read from PlayerSaveController.
        numberChangerAnimation?.AddChangeToValue(PlayerSaveController.ExperienceLastGainValue);
    }

    private void UpdatePlayerExpAndLvl()
    {
        var character = PlayerSaveController.CurrentPlayerSave;
        // The level is left alone for a PVP character, whose level number Setup hides in favour of
        // an icon.
        if (!IsPvP)
            UpdateLevel(character.Level);
        if (expSlider is not null)
            UpdateExp(character, expSlider);
    }

    private void UpdateLevel(int level)
    {
        levelText?.SetInTextValues(level);
        levelNumberText?.Text = level.ToString();
    }

    private void UpdateExp(PlayerCharacterSave character, Gauge bar)
    {
        var progress = LevelFunction.GetCurrentCharacterLevelPercentage();
        bar.Value = progress;
        // The fill is tinted only where a gradient is given; otherwise it keeps its own colour.
        if (expGradient is not null)
            expFill?.Color = expGradient.Evaluate(progress);
        // At the top level with full experience there is no next goal, so a localized word
        // replaces the fraction.
        expText?.Text = LevelFunction.IsMaxLevelAndExp()
            ? LocalizationController.Text(MaxLocalizationKey)
            : $"{character.Experience}/{LevelFunction.GetExpForLevel(character.Level)}";
    }
}
