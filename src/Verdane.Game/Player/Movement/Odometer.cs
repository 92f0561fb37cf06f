namespace Verdane.Game.Player;

/// <summary>Reports the whole metres that the local player covers to the daily quests.</summary>
public sealed class Odometer
{
    private float distanceTravelledDecimalPart;

    public void Add(float metres)
    {
        distanceTravelledDecimalPart += metres;
        if (distanceTravelledDecimalPart >= 1)
            DailyQuestsController.Current?.QuestProgressUpdate(DailyQuestType.TravelDistance, (int)distanceTravelledDecimalPart);
        distanceTravelledDecimalPart %= 1;
    }
}
