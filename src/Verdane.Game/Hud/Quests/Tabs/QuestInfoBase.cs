/*
 * Copies four ready values onto the card's controls; StoryQuestTab passes the open steps, one to a
 * line, as the location name.
 */
namespace Verdane.Game.Hud;

/// <summary>A quest on a plain card.</summary>
public sealed class QuestInfoBase : Component
{
    [Wired] internal Image avatar;
    [Wired] internal Label title;
    [Wired] internal Label backgroundStory;
    [Wired] internal Label location;

    public void DisplayQuestInfo(Sprite? icon, string infoTitle, string story, string locationName)
    {
        avatar.Sprite = icon;
        title.Text = infoTitle;
        backgroundStory.Text = story;
        location.Text = locationName;
    }
}
