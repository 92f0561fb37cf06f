namespace Verdane.Game.Combat;

/// <summary>What a training is worth at the level the current character has reached in it.</summary>
public readonly record struct TrainingStat(TrainingCategory category, TrainingTabData? trainingData)
{
    public float Value
    {
        get
        {
            if (trainingData is null || !PlayerSaveController.HasPlayerCharacterLoaded)
                return 0;
            var level = PlayerSaveController.CurrentPlayerSave.TrainingLevels[(int)category];
            return trainingData[level]?.ValueIncrease ?? 0;
        }
    }
}
