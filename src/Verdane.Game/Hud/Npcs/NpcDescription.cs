namespace Verdane.Game.Hud;

/// <summary>How an NPC is introduced on the badge, and which side activity they hand out.</summary>
public sealed class NpcDescription : DataAsset
{
    [Wired] internal Sprite icon;
    [Wired] internal Sprite questIcon;
    [Wired] internal ColorPalette colorPalette;
    internal NPCName name;
    internal SideActivityType sideActivity;

    /// <summary>A text key.</summary>
    internal string profession = "";

    public NPCName Name => name;
    public SideActivityType SideActivity => sideActivity;
    public string Profession => profession;
    public Sprite Icon => icon;
    public Sprite QuestIcon => questIcon;
    public Color DefaultIconColor => colorPalette.White;
    public Color QuestIconColor => colorPalette.Yellow;
}
