namespace Verdane.Game.Save;

/// <summary>A value for each kind of character. A row may serve both; the first that fits wins.</summary>
public sealed class CharacterSaveDependant<T>
{
    internal List<EnumToData<CharacterSaveType, T>> valuePerCharacterSave = [];

    public CharacterSaveDependant()
    {
    }

    public CharacterSaveDependant(T story, T pvp) =>
        valuePerCharacterSave = [new(CharacterSaveType.Story, story), new(CharacterSaveType.PVP, pvp)];

    /// <summary>The type's default when no row fits.</summary>
    public T GetValue(CharacterSaveType characterSaveType) => valuePerCharacterSave.ValueFor(characterSaveType);
}
